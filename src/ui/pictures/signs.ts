/*
 * Builds the small signs that need more than one plain icon path: amber messages, check-in
 * symbols, labels for dangerous goods and seats. Each is a stack of shapes painted in order, and
 * what has a fill keeps it while the rest takes the caller's tint or the drawing's default colour.
 * The labels share one builder and a 100 × 100 canvas, so their outlines, symbols and numbers line
 * up.
 */
import { customColors } from '../styleUtils';
import { at, circle, type Drawing, iconBox, type Shape } from './drawing';
import * as icons from './icons.generated';
import { classNumbers } from './outlines';

const amber = customColors.mainOrange;
const dark = customColors.darkBlue;
/**
 * Reaches from 2 to 22, the margin of the icon family. Its own fill means that a tint recolours
 * only the symbol on top.
 */
const amberDisc: Shape = { path: circle(12, 12, 10), fill: amber };

export const amberInfo: Drawing = {
  shapes: [amberDisc, { path: `${circle(12, 8.2, 1.4)}M10.75 10.35h2.5v6.5h-2.5z` }],
  color: dark,
  viewBox: iconBox,
};

/**
 * The cross has no area to fill, so it's drawn as two lines of width 2; the tint then colours the
 * stroke.
 */
export const amberClose: Drawing = {
  shapes: [amberDisc, { path: 'M8.5 8.5l7 7M15.5 8.5l-7 7', line: 2 }],
  color: dark,
  viewBox: iconBox,
};

export const amberWarning: Drawing = {
  shapes: [
    { path: 'M13.3 3.2l9 15.6a1.5 1.5 0 0 1-1.3 2.2H3a1.5 1.5 0 0 1-1.3-2.2l9-15.6a1.5 1.5 0 0 1 2.6 0z', fill: amber },
    { path: `M10.8 8.6h2.4l-.3 6h-1.8z${circle(12, 17.1, 1.3)}` },
  ],
  color: dark,
  viewBox: iconBox,
};

/** Someone behind the check-in desk */
export const desk: Drawing = {
  shapes: [
    {
      path: `${circle(12, 5.4, 2.9)}M6 13.2c0-2.6 2.7-4 6-4s6 1.4 6 4zM2 14.2h20v2.2H2zM3.6 17.4h16.8V22H3.6z`,
    },
  ],
  color: customColors.mainBlue,
  viewBox: iconBox,
};

/** A passport between the corners of a viewfinder */
export const documentScan: Drawing = {
  shapes: [
    { path: 'M2 7V2h5v2H4v3zM17 2h5v5h-2V4h-3zM22 17v5h-5v-2h3v-3zM7 22H2v-5h2v3h3z' },
    { path: icons.mdiPassport, at: at(4.2, 4.2, 0.65) },
  ],
  color: customColors.mainBlue,
  viewBox: iconBox,
};

// Signs for dangerous goods, as they stand on parcels
const signFace =
  'M52.5 3.5L96.5 47.5A3.5 3.5 0 0 1 96.5 52.5L52.5 96.5A3.5 3.5 0 0 1 47.5 96.5L3.5 52.5A3.5 3.5 0 0 1 3.5 47.5L47.5 3.5A3.5 3.5 0 0 1 52.5 3.5Z';
/**
 * Runs parallel to signFace, about 3.6 units inside it. Stroked 1.6 wide, it leaves some 2.8 units
 * of the face visible around it.
 */
const signLine =
  'M51.1 7.2L92.8 48.9A1.5 1.5 0 0 1 92.8 51.1L51.1 92.8A1.5 1.5 0 0 1 48.9 92.8L7.2 51.1A1.5 1.5 0 0 1 7.2 48.9L48.9 7.2A1.5 1.5 0 0 1 51.1 7.2Z';
/**
 * Six upright bars, mirrored around x = 50. Their slanted ends lie just under signLine, which
 * covers them because it's painted later.
 */
const stripes =
  'M13.3 43.3L20 36.6L20 63.4L13.3 56.7ZM26.6 30L33.3 23.3L33.3 76.7L26.6 70ZM40 16.6L46.7 9.9L46.7 90.1L40 83.4ZM53.3 9.9L60 16.6L60 83.4L53.3 90.1ZM66.7 23.3L73.4 30L73.4 70L66.7 76.7ZM80 36.6L86.7 43.3L86.7 56.7L80 63.4Z';
/** Two test tubes that drip on two bars */
const drippingAcid =
  'M35.1 32.3L32.2 27.2L45.6 19.5A2.9 2.9 0 0 1 48.5 24.5ZM33.9 34.4L29.7 27.2L31.6 26.1L35.8 33.3ZM31.6 33C32.9 35 33.5 36 33.5 36.9A1.9 1.9 0 0 1 29.7 36.9C29.7 36 30.3 35 31.6 33ZM31.6 38.8C32.6 40.4 33.1 41.2 33.1 42A1.5 1.5 0 0 1 30.1 42C30.1 41.2 30.6 40.4 31.6 38.8ZM22.1 44.1L28.6 44.1A3 3 0 0 0 34.6 44.1L41.1 44.1L41.1 47.6L22.1 47.6ZM67.8 27.2L64.9 32.3L51.5 24.5A2.9 2.9 0 0 1 54.4 19.5ZM70.3 27.2L66.1 34.4L64.2 33.3L68.4 26.1ZM68.4 33C69.7 35 70.3 36 70.3 36.9A1.9 1.9 0 0 1 66.5 36.9C66.5 36 67.1 35 68.4 33ZM68.4 38.8C69.4 40.4 69.9 41.2 69.9 42A1.5 1.5 0 0 1 66.9 42C66.9 41.2 67.4 40.4 68.4 38.8ZM58.9 44.1L65.4 44.1A3 3 0 0 0 71.4 44.1L77.9 44.1L77.9 47.6L58.9 47.6Z';
/**
 * The slanted edges also end beneath signLine's stroke, so no gap shows between the coloured half
 * and the line.
 */
const upperHalf = 'M50 7L93 50H7z';
const lowerHalf = 'M50 93L7 50h86z';

const black = '#1D1D1B';
const red = '#D6262B';
const yellow = '#FFD100';
const orange = '#F58220';

/**
 * The face is compared with the literal 'white', so '#FFFFFF' would lose the grey edge that sets a
 * white sign off from a white page. The line and the number come after `inside` and stay on top of
 * it. The number follows `ink` unless given its own: flammableLiquids passes 'white' once for
 * both, while corrosive needs a black line but a white number on its black lower half.
 */
function sign(face: string, number: keyof typeof classNumbers, inside: Shape[], ink = black, numberInk = ink): Drawing {
  return {
    shapes: [
      { path: signFace, fill: face },
      ...(face === 'white' ? [{ path: signFace, fill: customColors.grayishCyan, line: 0.8 }] : []),
      ...inside,
      { path: signLine, fill: ink, line: 1.6 },
      { path: classNumbers[number], fill: numberInk },
    ],
    viewBox: '0 0 100 100',
  };
}
/** An icon of the family in the sign's upper part */
const inSign = (path: string, fill = black, size = 44, y = 45): Shape => ({
  path,
  fill,
  at: at(50 - size / 2, y - size / 2, size / 24),
});

/**
 * inSign centres a 24-unit icon on x = 50: with the default size of 44 and y of 45 it's placed at
 * 28, 23 and scaled by 44 / 24, so it covers 28 to 72 across and 23 to 67 down. Backgrounds such
 * as stripes must precede the icon in the list.
 */
export const dangerousGoods = {
  explosives: sign(orange, '1', [inSign(icons.mdiBomb)]),
  flammableSolids: sign('white', '4', [{ path: stripes, fill: red }, inSign(icons.mdiFire, black, 50)]),
  radioactive: sign('white', '7', [{ path: upperHalf, fill: yellow }, inSign(icons.mdiRadioactive, black, 42, 38)]),
  corrosive: sign(
    'white',
    '8',
    [
      { path: lowerHalf, fill: black },
      { path: drippingAcid, fill: black },
    ],
    black,
    'white',
  ),
  flammableLiquids: sign(red, '3', [inSign(icons.mdiFire, 'white', 50)], 'white'),
  flammableGases: sign(red, '2', [inSign(icons.mdiGasCylinder, 'white', 50)], 'white'),
  poisons: sign('white', '6', [inSign(icons.mdiSkullCrossbones, black, 46)]),
  oxidizers: sign(yellow, '5.1', [inSign(icons.mdiFireCircle)]),
};

// One shape whose cushion is lighter, so that every tint stays soft
export const seat: Drawing = {
  shapes: [
    { path: 'M11 2h12a6 6 0 0 1 6 6v15a6 6 0 0 1-6 6H11a6 6 0 0 1-6-6V8a6 6 0 0 1 6-6z', opacity: 0.42 },
    {
      path: 'M3.2 12a2.2 2.2 0 0 1 2.2 2.2v12.6a2.2 2.2 0 1 1-4.4 0V14.2A2.2 2.2 0 0 1 3.2 12zM30.8 12a2.2 2.2 0 0 1 2.2 2.2v12.6a2.2 2.2 0 1 1-4.4 0V14.2a2.2 2.2 0 0 1 2.2-2.2zM7.5 28h19a2.5 2.5 0 0 1 0 5h-19a2.5 2.5 0 0 1 0-5z',
    },
  ],
  color: customColors.mainBlue,
  viewBox: '0 0 34 34',
};

/**
 * Fills the same extent as `seat`, x from 1 to 33 and y from 2 to 33, so swapping one for the
 * other doesn't shift the seat.
 */
export const chosenSeat: Drawing = {
  shapes: [
    {
      path: 'M11 2h12a6 6 0 0 1 6 6v4.2a2.5 2.5 0 0 1 4 2.3v12a2.5 2.5 0 0 1-4 2.3v.2a4 4 0 0 1-4 4H9a4 4 0 0 1-4-4v-.2a2.5 2.5 0 0 1-4-2.3v-12a2.5 2.5 0 0 1 4-2.3V8a6 6 0 0 1 6-6z',
    },
  ],
  color: '#1D5326',
  viewBox: '0 0 34 34',
};
