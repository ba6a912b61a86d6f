/** A flight, and an item's place in its list */
export type Place = { value: number; position: number };

/** With which the slice of each group of services begins */
export const choiceFields = {
  isPassengerModalOpen: false,
  selectedFoodDataIndex: '' as number | '',
  selectedPassengerData: '',
  selectedIndex: -1,
  screenIndex: 0,
  /** The flight whose tab is shown */
  currentIndex: 0,
};
