/*
 * Composes the larger pictures, such as screen grounds, boarding passes, member cards and the
 * plane, from layers of shapes. Picture paints the layers in array order, so a ground has to come
 * first and signs or words after it. Small builders produce blended grounds and rows of ornaments,
 * and others wrap these into drawings with a fixed viewBox. The builders are constants called
 * while the module loads, so each must stand above its first use. Shapes with a fill or blend
 * ignore the caller's tint; only the few without one take it.
 */
import { customColors } from '../styleUtils';
import { at, circle, type Drawing, type Shape } from './drawing';
import { mdiAirplaneLanding, mdiAirplaneTakeoff } from './icons.generated';
import { darkBlade, flowerRow, lightBlade } from './marks';
import { quilvaraWord } from './outlines';
import { worldMap } from './worldMap.generated';

const { mainBlue, firstDarkBlueGradient: nightBlue, firstBlueGradient: lightBlue, white } = customColors;
/**
 * Both blades start with an absolute M and end with Z, so they can be joined into one path that
 * takes a single fill and opacity.
 */
const blades = lightBlade + darkBlade;

/** Feathers side by side, hardly lighter than their ground */
const feathers = (x: number, y: number, scale: number, count: number, opacity = 0.08): Shape[] =>
  Array.from({ length: count }, (_, i) => ({
    path: blades,
    fill: white,
    opacity,
    at: at(x + i * 35.4 * scale, y, scale),
  }));

/**
 * The line is measured in the drawing's own units, not in fractions of the shape. Offsets run from
 * 0 to 1 and must differ within one ground, because Picture uses them as keys. A blend wins over
 * both fill and tint.
 */
const ground = (path: string, line: [number, number, number, number], colors: [number, string][]): Shape => ({
  path,
  blend: { line, stops: colors },
});

// Grounds that fill a screen; white text stays legible anywhere on them.
const screen = 'M0 0h390v844H0z';
/**
 * The blend runs from the bottom left corner to the top right, so the first colour belongs at the
 * bottom. The drawing covers its place and is cropped around the centre: a place of 390 × 390
 * shows only y from 227 to 617.
 */
const fullScreen = (colors: [number, string][], ornament: Shape[]): Drawing => ({
  shapes: [ground(screen, [0, 844, 390, 0], colors), ...ornament],
  viewBox: '0 0 390 844',
  fit: 'xMidYMid slice',
});
/**
 * At a scale of 4.4 the feathers begin near y = 600 + 10.26 × 4.4 = 645 and run past the lower
 * edge, which leaves the upper three quarters plain.
 */
export const blueGround = fullScreen(
  [
    [0, '#2468B2'],
    [0.4, mainBlue],
    [1, nightBlue],
  ],
  feathers(-60, 600, 4.4, 4, 0.035),
);
/**
 * Uses the same feathers as blueGround, so the two grounds differ in their blend alone.
 */
export const loyaltyGround = fullScreen(
  [
    [0, '#4A7A8B'],
    [0.5, '#3E6A7A'],
    [1, '#26495A'],
  ],
  feathers(-60, 600, 4.4, 4, 0.035),
);

/**
 * The path is stroked with round ends, 4.6 units wide. White is just the default here, while the
 * opacity stays with any tint.
 */
export const mapOfDots: Drawing = {
  shapes: [{ path: worldMap.dots, line: 4.6, opacity: 0.2 }],
  color: white,
  viewBox: `0 0 ${worldMap.width} ${worldMap.height}`,
};

// The face of a boarding pass; the passenger's name is written on it, right of the sign.
const passFace = 'M0 0h356v77H0z';
/**
 * Cropping spares the left edge, where the sign stands: a place of 300 × 77 loses the last 56
 * units on the right.
 */
const pass = (shapes: Shape[]): Drawing => ({ shapes, viewBox: '0 0 356 77', fit: 'xMinYMid slice' });
export const validPass = pass([
  ground(
    passFace,
    [0, 0, 356, 0],
    [
      [0, mainBlue],
      [0.25, '#002E75'],
      [0.65, '#001C60'],
      [1, '#001C60'],
    ],
  ),
  ...feathers(141, -2.5, 1.242, 5),
  { path: lightBlade, fill: lightBlue, at: at(18.3, 18.3, 0.453) },
  { path: darkBlade, fill: white, at: at(18.3, 18.3, 0.453) },
]);
/**
 * The stroke starts 8.9 left of and above the centre at 37, 38.5 and ends as far on the other
 * side. As 8.9 × √2 is about 12.6, the circle's radius, both ends meet the ring.
 */
export const refusedPass = pass([
  { path: passFace, fill: '#536070' },
  ...feathers(141, -2.5, 1.242, 5),
  { path: `${circle(37, 38.5, 12.6)}M28.1 29.6l17.8 17.8`, fill: white, line: 2.8 },
]);

/** A pass pulled out from the screen's right edge; its last quarter stays hidden. */
export const passTab: Drawing = {
  shapes: [
    ground(
      'M8 1h102v48H8a7 7 0 0 1-7-7V8a7 7 0 0 1 7-7z',
      [0, 50, 110, 0],
      [
        [0, '#2D71BA'],
        [0.4, mainBlue],
        [1, nightBlue],
      ],
    ),
    { path: lightBlade, fill: lightBlue, at: at(6.5, 7.5, 0.4) },
    { path: darkBlade, fill: white, at: at(6.5, 7.5, 0.4) },
    { path: 'M42 8v.1m0 5.6v.1m0 5.6v.1m0 5.6v.1m0 5.6v.1m0 5.6v.1', fill: white, line: 1.6, opacity: 0.6 },
    {
      path: 'M50 13h3v24h-3zM55 13h1.5v24H55zM59 13h4v24h-4zM65.5 13H67v24h-1.5zM69 13h2.5v24H69zM74 13h1.5v24H74zM78 13h4v24h-4z',
      fill: white,
    },
  ],
  viewBox: '0 0 110 50',
};

// The three member cards in small
const cardFace = 'M6 .5h100a5.5 5.5 0 0 1 5.5 5.5v58a5.5 5.5 0 0 1-5.5 5.5H6A5.5 5.5 0 0 1 .5 64V6A5.5 5.5 0 0 1 6 .5z';
/**
 * The face is inset by 0.5, so the rim of width 1 isn't cut off by the viewBox. Feather and word
 * share one placement because both are drawn on the mark's 410 × 100 canvas.
 */
const card = (edge: string, middle: string, rim: string, ink: string): Drawing => ({
  shapes: [
    ground(
      cardFace,
      [0, 49, 112, 0],
      [
        [0, edge],
        [0.5, middle],
        [1, edge],
      ],
    ),
    { path: cardFace, fill: rim, line: 1 },
    { path: blades, fill: ink, at: at(7, 6.5, 0.15) },
    { path: quilvaraWord, fill: ink, at: at(7, 6.5, 0.15) },
    ...flowerRow(56, 55, 0.5),
  ],
  viewBox: '0 0 112 70',
});
export const whiteCard = card('#FFFFFF', '#F9F9F9', customColors.placeholder, '#2c7ca3');
export const silverCard = card('#D4D6CF', '#AFB2B0', '#AFB2B0', white);
export const goldCard = card('#FEDF86', '#E9C75F', '#E9C75F', white);

/** The airline's plane from the side */
export const plane: Drawing = {
  shapes: [
    // Far wing, tail
    { path: 'M236 62L206 36a5 5 0 0 0-4-1h-8l14 27z', fill: '#8FB4DD' },
    ground(
      'M92 62C74 52 52 30 38 12c-2-2-4-3-7-3H14c-3 0-4 2-3 4l17 51z',
      [10, 10, 80, 70],
      [
        [0, lightBlue],
        [1, '#2D71BA'],
      ],
    ),
    { path: blades, fill: white, at: at(15.5, 17, 0.34) },
    // Body, its shaded belly
    {
      path: 'M14 66C40 61 70 60 110 60h220c24 0 44 8 54 20 3 4 0 7-6 9-12 4-28 5-48 5H140C100 94 60 84 14 70c-2-1-2-3 0-4z',
    },
    {
      path: 'M30 75c40 7 70 9 110 9h190c22 0 42-1 55-2 0 3-2 5-7 7-12 4-28 5-48 5H140C104 94 68 86 30 75z',
      fill: '#C9DCF1',
    },
    {
      path: `M116 69.5h.1${'m8.9 0h.1'.repeat(23)}`,
      fill: '#2D71BA',
      line: 3.4,
    },
    { path: 'M352 67l12 4c4 1 7 4 9 6l-17-1c-2 0-4-1-4-3z', fill: customColors.darkBlue },
    { path: 'M70 70L34 82c-5 1-12 0-16-2l26-13z', fill: '#8FB4DD' },
    { path: quilvaraWord, fill: mainBlue, at: at(256, 73.5, 0.17) },
    // Engine under the near wing
    { path: 'M190 103l38-3c6 0 10 4.5 10 10s-4 10-10 10l-30-2c-8-1-13-5-13-9 0-3 2-5 5-6z', fill: white },
    { path: 'M228 100c6 0 10 4.5 10 10s-4 10-10 10c-3-5-3-15 0-20z', fill: lightBlue },
    ground(
      'M252 84c-4 7-12 10-20 13l-98 37c-6 2-13 2-19 1l-6-1 76-50z',
      [110, 134, 250, 84],
      [
        [0, '#A9C6E6'],
        [1, '#EAF2FB'],
      ],
    ),
    { path: 'M109 134L96 117l8-1 22 19z', fill: lightBlue },
  ],
  color: white,
  viewBox: '0 0 396 146',
};

/** Stands in for a meal without a photo */
export const meal: Drawing = {
  shapes: [
    { path: 'M0 0h160v120H0z', fill: customColors.lightGrayish },
    { path: circle(80, 60, 40), fill: white },
    { path: circle(80, 60, 27), fill: customColors.disabledColor, line: 1.5 },
    {
      path: 'M22 28v18c0 4 2 7 5 8v38h5V54c3-1 5-4 5-8V28h-3v16h-3V28h-3v16h-3V28zM132 28c-6 2-9 10-9 20v14h5v30h5V28z',
      fill: customColors.grayishCyan,
    },
  ],
  viewBox: '0 0 160 120',
};

// The first and the last day of a trip in the calendar
const day = (path: string): Drawing => ({
  shapes: [
    ground(
      'M0 0h45v45H0z',
      [0, 45, 45, 0],
      [
        [0, lightBlue],
        [0.25, '#2D71BA'],
        [0.65, mainBlue],
        [1, mainBlue],
      ],
    ),
    { path, fill: white, at: at(10.5, 10.5) },
  ],
  viewBox: '0 0 45 45',
  // A day's place is as wide as the screen allows
  fit: 'xMidYMid slice',
});
/**
 * The icon is centred, as 10.5 + 24 + 10.5 = 45. A place up to 2.25 times as wide as high still
 * shows at least 20 units of height, enough for the icon without its margin of 2.
 */
export const departureDay = day(mdiAirplaneTakeoff);
export const returnDay = day(mdiAirplaneLanding);
