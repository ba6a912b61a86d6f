const tints = new Map<string | undefined, string>([
  ['WD', '#86CFF7'],
  ['MD', 'rgb(34, 167, 240)'],
  ['ST', '#FFCE54'],
  ['FT', '#E8573F'],
  ['EX', '#3A539B'],
  ['BL', 'rgb(148, 165, 166)'],
  ['XXBLOCKEDXX', 'rgb(148, 165, 166)'],
  ['AS', 'rgb(58, 83, 155)'],
  ['WN', 'rgb(134, 207, 247)'],
  ['PR', '#E8573F'],
  ['XXSELECTEDXX', '#1D5326'],
  ['XXEXPECTEDXX', '#1D5326'],
]);

/** A kind of seat has its colour on the map and in the legend. */
export const decideSeatColor = (sellCode?: string): string => tints.get(sellCode) ?? '#F58220';
