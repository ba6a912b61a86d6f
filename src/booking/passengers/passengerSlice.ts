import type { BookingPassenger } from '../../gateway/bookingRecord';
import { sliceReducer } from '../../store/sliceReducer';
import { type ContactPersonForm, contactPersonValidationForm } from '../../trip/travellers/contactPersonForm';
import {
  type AssistanceResult,
  adultValidation,
  childValidation,
  infantValidation,
  type PassengerModel,
} from './passengerModels';
import type { StoredPassenger, StoredPassengerCounter } from './storedPassengers';

/** Who flies on the booking in hand, and who is reached about it */
export type PassengerState = {
  // Empty forms, by age
  adultValidation: PassengerModel;
  childValidation: PassengerModel;
  infantValidation: PassengerModel;
  contactPersonValidationForm: ContactPersonForm;
  /** The passengers' forms, in the booking's order, like all that follows */
  passengerValidationModel: PassengerModel[];
  /** As the booking was created; once all forms are complete, as the airline is told */
  passengerList: BookingPassenger[];
  adultArray: BookingPassenger[];
  /** The booking's reference */
  bookingId: string;
  /** The passenger whose form is open */
  screenIndex: number;
  /** Every form was filled in once: from now on each leads back to the list */
  flowEnd: boolean;
  /** The list's marks */
  errorArray: { index: number; error: boolean }[];
  /** Wants to hear of offers */
  isCheckedMarket: boolean;
  isCheckedTermsPrivacy: boolean;
  /** Passengers and contact are on the booking */
  contactCreated: boolean;
  /** The contact person's place among the passengers, -1 while nobody was chosen */
  isPassengerContact: number;
  disabledPassengerList: AssistanceResult[];
  showDisabledModal: boolean;
  storedPassengerData: StoredPassenger[];
  currentStoredPassengers: StoredPassengerCounter;
  /** Whom this booking has added to the phone's passengers, by `personKey` */
  addedPassengers: string[];

  // Kept for what no screen shows yet
  selectedIndex: number;
  contactSelectedIndex: number;
  earnMilesSelectedIndex: number;
  contactPerson: object;
  infantArray: BookingPassenger[];
  freeSsrEnabled: boolean;
  wheelChair: boolean;
  passBlind: boolean;
  passDeaf: boolean;
  loading: boolean;
  isDatePickerModalOpen: boolean;
  isInfantParentModalOpen: boolean;
  isTitleSelectionModalOpen: boolean;
  visibleItsNotMe: boolean;
  disabledResponseSsr: unknown[];
};

export const passengerInitialState: PassengerState = {
  adultValidation,
  childValidation,
  infantValidation,
  contactPersonValidationForm,
  passengerValidationModel: [],
  passengerList: [],
  adultArray: [],
  bookingId: '',
  screenIndex: 0,
  flowEnd: false,
  errorArray: [],
  isCheckedMarket: false,
  isCheckedTermsPrivacy: false,
  contactCreated: false,
  isPassengerContact: -1,
  disabledPassengerList: [],
  showDisabledModal: false,
  storedPassengerData: [],
  currentStoredPassengers: { currentLength: 0 },
  addedPassengers: [],
  selectedIndex: 0,
  contactSelectedIndex: 0,
  earnMilesSelectedIndex: -1,
  contactPerson: {},
  infantArray: [],
  freeSsrEnabled: false,
  wheelChair: false,
  passBlind: false,
  passDeaf: false,
  loading: false,
  isDatePickerModalOpen: false,
  isInfantParentModalOpen: false,
  isTitleSelectionModalOpen: false,
  visibleItsNotMe: false,
  disabledResponseSsr: [],
};

type Created = { passengers: BookingPassenger[]; bookingId: string; adultArray: BookingPassenger[] };

export const passengerReducer = sliceReducer(passengerInitialState, {
  PASS_RESET_PASSENGER_PROPS: () => passengerInitialState,
  PASS_SET_PASSENGER_INIT: ({ passengers, bookingId, adultArray }: Created) => ({
    passengerList: passengers,
    bookingId,
    adultArray,
  }),

  // The forms
  PASS_SET_VALIDATION_MODEL: 'passengerValidationModel',
  PASS_SET_SCREEN_INDEX: 'screenIndex',
  PASS_FLOW_END: () => ({ flowEnd: true }),
  PASS_SET_ERROR_ARRAY: 'errorArray',
  PASS_SET_PASSENGER_INFO_TO_PROPS: ['passengerList'],
  PASS_SET_STORED_DATA: 'storedPassengerData',
  PASS_SET_STORED_PASSENGER_LENGTH: 'currentStoredPassengers',
  PASS_SET_ADDED_PASSENGERS: 'addedPassengers',

  // The contact
  PASS_SET_CONTACT_VALIDATION_MODEL: 'contactPersonValidationForm',
  PASS_IS_PASS_CONTACT_PERSON: 'isPassengerContact',
  PASS_SHARE_MARKET_IND: 'isCheckedMarket',
  IS_CHECKED_TERMS_PRIVACY: 'isCheckedTermsPrivacy',
  PASS_POST_PASSENGER_INFO_SUCCESS: () => ({ loading: false, contactCreated: true }),
  PASS_POST_PASSENGER_INFO_FAIL: () => ({ loading: false }),

  // What help passengers are given
  PASS_DISABLED_PASSENGER_LIST: 'disabledPassengerList',
  PASS_SHOW_DISABLED_MODAL: 'showDisabledModal',

  PASS_SET_SELECTED_INDEX: 'selectedIndex',
  PASS_SET_CONTACT_SELECTED_INDEX: 'contactSelectedIndex',
  PASS_SET_EARN_MILES_SELECTED_INDEX: 'earnMilesSelectedIndex',
  CONTACT_SET_CONTACT_INFO: 'contactPerson',
  PASS_WITH_WHEEL_CHAIR: 'wheelChair',
  PASS_BLIND: 'passBlind',
  PASS_DEAF: 'passDeaf',
  PASS_DISABLED_RESPONSE: 'disabledResponseSsr',
  PASS_SHOW_HIDE_TITLE_SELECTION_MODAL: 'isTitleSelectionModalOpen',
});
