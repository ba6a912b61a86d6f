/** Goes with the date pickers; the flight search's calendar takes its white from here. */
export const datePickerColors = {
  white: '#FFFFFF',
  gray: '#838281',
  darkGray: '#4A4A4A',
  darkBlue: '#0054A6',
  lightBlue: '#8cb2d5',
  orange: '#F58220',
  green: '#62AB12',
} as const;
