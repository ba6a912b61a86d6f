import { Dimensions, PixelRatio } from 'react-native';

/** How much a screen enlarges the drawn sizes. The first row whose test holds gives the factor. */
function factorOf(pixelRatio: number, width: number, height: number): number {
  if (pixelRatio < 2) {
    if (width < 360) return 0.9;
    if (height < 667) return 1;
    if (height <= 735) return 1.05;
    if (height <= 900) return 1.2;
    return height <= 1024 ? 1.3 : 1.9;
  }
  if (pixelRatio < 3) {
    if (width < 360) return 0.95;
    if (height < 667) return 1.06;
    if (height <= 735) return 1.15;
    if (height <= 900) return 1.4;
    return height <= 1024 ? 1.5 : 1.9;
  }
  if (pixelRatio < 3.5) {
    if (height <= 360) return 1;
    if (height < 667) return 1.08;
    return height <= 735 ? 1.2 : 1.27;
  }
  if (width <= 360) return 1;
  return height < 667 ? 1.2 : 1.25;
}

/** The scaling of one screen: from a drawn length to whole layout units, halves up. */
export function scaling(pixelRatio: number, width: number, height: number): (n: number) => number {
  const factor = factorOf(pixelRatio, width, height);
  return (n) => Math.round(n * factor);
}

const { width, height } = Dimensions.get('window');

/** Scales a length or font size as drawn. The screen is read once: nothing grows or shrinks after start. */
export const normalizeSize = scaling(PixelRatio.get(), width, height);

/** The small steps, ready to use. */
export const sizes = {
  ns_1: normalizeSize(1),
  ns_2: normalizeSize(2),
  ns_3: normalizeSize(3),
  ns_4: normalizeSize(4),
  ns_5: normalizeSize(5),
  ns_6: normalizeSize(6),
  ns_7: normalizeSize(7),
  ns_8: normalizeSize(8),
  ns_9: normalizeSize(9),
  ns_10: normalizeSize(10),
  ns_11: normalizeSize(11),
  ns_12: normalizeSize(12),
  ns_13: normalizeSize(13),
  ns_14: normalizeSize(14),
  ns_15: normalizeSize(15),
  ns_16: normalizeSize(16),
  ns_17: normalizeSize(17),
  ns_18: normalizeSize(18),
  ns_19: normalizeSize(19),
  ns_20: normalizeSize(20),
  ns_21: normalizeSize(21),
  ns_22: normalizeSize(22),
  ns_23: normalizeSize(23),
  ns_24: normalizeSize(24),
  ns_25: normalizeSize(25),
  ns_26: normalizeSize(26),
  ns_27: normalizeSize(27),
  ns_28: normalizeSize(28),
  ns_29: normalizeSize(29),
  ns_30: normalizeSize(30),
};

export type SizeSet = Readonly<typeof sizes>;
