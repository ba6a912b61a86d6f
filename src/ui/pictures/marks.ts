import { customColors } from '../styleUtils';
import { at, type Drawing, type Shape } from './drawing';
import { quilvaraWord, tierWords, tolvinWord } from './outlines';

/** The feather's two blades, on 100 × 100 */
export const lightBlade = 'M19.72 61A48.76 48.76 0 0 1 70.46 10.26Z';
export const darkBlade = 'M8.66 77.26A48.76 48.76 0 0 0 59.4 26.52Z';

/** The flower of four feathers, on 100 × 100 */
const lightPetals =
  'M56.08 41.94A25 25 0 0 1 86.49 11.53ZM58.06 56.08A25 25 0 0 1 88.47 86.49ZM43.92 58.06A25 25 0 0 1 13.51 88.47ZM41.94 43.92A25 25 0 0 1 11.53 13.51Z';
const darkPetals =
  'M53.82 48.16A25 25 0 0 0 84.22 17.76ZM51.84 53.82A25 25 0 0 0 82.24 84.22ZM46.18 51.84A25 25 0 0 0 15.78 82.24ZM48.16 46.18A25 25 0 0 0 17.76 15.78Z';

const lightBlue = customColors.firstBlueGradient;
const lightTeal = customColors.loyaltyGradientFirstColor;
const teal = customColors.loyaltyGradientSecondColor;

// The light blades keep their colour, the dark ones and the word take the tint: white on dark ground.
const feather: Shape[] = [{ path: lightBlade, fill: lightBlue }, { path: darkBlade }];
const flower: Shape[] = [{ path: lightPetals, fill: lightTeal }, { path: darkPetals }];

export const quilvaraMark: Drawing = {
  shapes: [...feather, { path: quilvaraWord }],
  color: customColors.mainBlue,
  viewBox: '0 0 410 100',
};

/** All in one colour, as the member card shows it */
export const quilvaraMarkPlain: Drawing = {
  shapes: [{ path: lightBlade + darkBlade }, { path: quilvaraWord }],
  color: customColors.mainBlue,
  viewBox: '0 0 410 100',
};

export const quilvaraFeather: Drawing = {
  shapes: feather,
  color: customColors.mainBlue,
  viewBox: '0 4.2 79.1 79.1',
};

export const tolvinMark: Drawing = {
  shapes: [...flower, { path: tolvinWord }],
  color: teal,
  viewBox: '0 0 322 100',
};

export const tolvinFlower: Drawing = { shapes: flower, color: teal, viewBox: '7.5 7.5 85 85' };

const tier = (word: string, color: string): Drawing => ({ shapes: [{ path: word }], color, viewBox: '0 0 80 30' });
export const whiteTier = tier(tierWords.white, '#2c7ca3');
export const silverTier = tier(tierWords.silver, customColors.darkGrey);
export const goldTier = tier(tierWords.gold, '#6B4E00');

/** The row of flowers at the foot of a member card, fading to both sides */
export function flowerRow(middle: number, y: number, scale: number): Shape[] {
  const sizes = [
    [0, 0.35, 0.9],
    [33.6, 0.265, 0.7],
    [60.5, 0.2, 0.5],
    [82.5, 0.14, 0.33],
  ];
  return sizes.flatMap(([away, size, opacity]) =>
    (away ? [-away, away] : [0]).flatMap((x) => {
      const place = at(middle + (x - 50 * size) * scale, y - 50 * size * scale, size * scale);
      return [
        { path: lightPetals, fill: lightBlue, opacity, at: place },
        { path: darkPetals, fill: customColors.mainBlue, opacity, at: place },
      ];
    }),
  );
}

export const cardFlowers: Drawing = { shapes: flowerRow(120, 20, 1), viewBox: '0 0 240 40' };
