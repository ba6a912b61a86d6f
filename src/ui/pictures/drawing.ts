import type { ImageSourcePropType } from 'react-native';

/** a, b, c, d, e, f of SVG's matrix */
type Placement = [number, number, number, number, number, number];

export type Shape = {
  path: string;
  /** A colour of its own; without one the shape takes the picture's colour */
  fill?: string;
  /** A colour that changes along a line from x1, y1 to x2, y2; each stop is an offset and a colour */
  blend?: { line: readonly [number, number, number, number]; stops: readonly (readonly [number, string])[] };
  /** Draws the path as a line this wide */
  line?: number;
  opacity?: number;
  at?: Placement;
};

export type Drawing = {
  shapes: readonly Shape[];
  viewBox: string;
  /** What the shapes without a colour of their own take when the caller gives none */
  color?: string;
  /** How the drawing meets a place of other proportions; it's fitted whole unless said otherwise */
  fit?: 'xMidYMid slice' | 'xMinYMid slice';
};

export type Photo = { source: ImageSourcePropType; viewBox: string };

/** Moves a shape to x, y and scales it */
export const at = (x: number, y: number, scale = 1): Placement => [scale, 0, 0, scale, x, y];

/** The icon family draws on 24 × 24 and leaves a margin of 2. */
export const iconBox = '0 0 24 24';

export const icon = (path: string, color: string, viewBox = iconBox): Drawing => ({
  shapes: [{ path }],
  color,
  viewBox,
});

export const circle = (x: number, y: number, radius: number) =>
  `M${x - radius} ${y}a${radius} ${radius} 0 1 0 ${2 * radius} 0a${radius} ${radius} 0 1 0 ${-2 * radius} 0z`;
