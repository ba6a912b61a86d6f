import { useEffect, useState } from 'react';
import {
  Animated,
  Dimensions,
  Easing,
  type LayoutAnimationConfig as LayoutAnimationPreset,
  Platform,
  StyleSheet,
} from 'react-native';
import { isTablet as isTabletDevice } from '../platform/device';
import { translate } from '../texts/localization';
import { customColors } from './customColors';
import { upperFirst } from './dateUtils';

export { customColors };

export const blueGradientColors = [customColors.firstBlueGradient, customColors.secondBlueGradient] as const;

// Read once. What has to fill the window or to fit into it asks anew: a tablet is turned, a phone unfolded.
export const { width: SCREEN_WIDTH, height: SCREEN_HEIGHT } = Dimensions.get('window');
export const isAndroid = Platform.OS === 'android';
export const isTablet = isTabletDevice;
export const isIpad = Platform.OS === 'ios' && Platform.isPad;

/** The kit's shadow. Android draws the elevation, iOS and the browser the other fields. */
export function customShadowStyle(elevation?: number, backgroundColor: string = customColors.transparent) {
  const height = elevation || 2;
  return {
    elevation: height,
    shadowColor: customColors.black,
    shadowOffset: { width: 0, height: height / 2 },
    shadowOpacity: 0.034 * height,
    shadowRadius: 0.627 * height,
    backgroundColor,
  };
}

/** The white card that forms, lists and choices stand on */
export const whiteCard = (elevation = 2) => ({ ...customShadowStyle(elevation, customColors.white), borderRadius: 6 });

export const flexHelper = StyleSheet.create({
  flex: { flex: 1 },
  directionRow: { flexDirection: 'row' },
  justifyCenter: { justifyContent: 'center' },
  centering: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  centerText: { textAlign: 'center' },
  blackText: { color: customColors.black },
  blueText: { color: customColors.mainBlue },
  whiteText: { color: customColors.white },
  greyText: { color: customColors.grey },
  redText: { color: customColors.red },
  mainRedText: { color: customColors.mainRed },
  errorRedText: { color: customColors.errorRed },
  infoRedText: { color: customColors.infoRed },
  firstBundleText: { color: customColors.firstBundle },
  secondBundleText: { color: customColors.secondBundle },
  thirdBundleText: { color: customColors.thirdBundle },
  fourthBundleText: { color: customColors.fourthBundle },
  orangeText: { color: customColors.checkedBox },
  mainOrangeText: { color: customColors.mainOrange },
  darkGreyText: { color: customColors.darkGrey },
  darkGreen: { color: customColors.darkGreen },
  violetText: { color: customColors.modifyBorder },
  loyaltyColouredText: { color: customColors.loyaltyGradientSecondColor },
});

/** The tabbed screens of the additional services. */
export const ssrCommonStyles = StyleSheet.create({
  body: { flex: 1, backgroundColor: customColors.mainBackground },
  container: {},
  tabbar: { flexDirection: 'row', justifyContent: 'space-between' },
  initialLayoutStyle: { width: SCREEN_WIDTH },
  tabStyle: { width: 'auto' },
});

/** For `LayoutAnimation.configureNext`, just before content opens, closes or changes places. */
export const LayoutAnimationConfig: LayoutAnimationPreset = {
  duration: 250,
  create: { type: 'linear', property: 'opacity' },
  update: { type: 'easeInEaseOut', property: 'opacity' },
};

/** One entrance's own time: it starts with its first `runTiming` and never stops. */
export type Clock = { position: Animated.Value; to?: number; end: number };

export const createClock = (): Clock => ({ position: new Animated.Value(0), end: 0 });

/** Moves from one value to another. Once under way, only the destination can change; the end stays when it was. */
export function runTiming(clock: Clock, from: number, to: number, duration?: number): Animated.Value {
  if (clock.to === undefined) {
    clock.position.setValue(from);
    clock.end = performance.now() + (duration || 800);
  }
  if (clock.to !== to) {
    clock.to = to;
    Animated.timing(clock.position, {
      toValue: to,
      duration: Math.max(0, clock.end - performance.now()),
      easing: Easing.inOut(Easing.ease),
      useNativeDriver: false,
    }).start();
  }
  return clock.position;
}

type TransitionConfig = { duration?: number; easing?: (progress: number) => number };

/** Follows the target: whenever it changes, a new motion starts from wherever the last one has got to. */
export function customTransition(target: Animated.Value, config: TransitionConfig = {}): Animated.Value {
  const position = new Animated.Value(0);
  Animated.timing(position, {
    duration: 250,
    easing: Easing.linear,
    ...config,
    toValue: target,
    useNativeDriver: false,
  }).start();
  return position;
}

/** Follows a plain flag (as 0 or 1) or number that changes between draws. */
function useTransitionTo(input: boolean | number, config?: TransitionConfig): Animated.Value {
  const [holder] = useState(() => new Animated.Value(0));
  const [position] = useState(() => customTransition(holder, config));
  useEffect(() => holder.setValue(Number(input)), [holder, input]);
  return position;
}

/** Known to all screens by this name, and a hook nonetheless: call it as one. */
export { useTransitionTo as customTransitionWithMemo };

const distances = ['MEDIUM', 'SHORT', 'LONG'];
const fares = (family: string) => distances.flatMap((d) => [`PROMO ${family} ${d}`, `REGULAR ${family} ${d}`]);

const bundleTitles = [
  { names: ['MW_ZERO_BASE_PACKAGE'], title: 'booking_bundle_type_standard' },
  { names: fares('LIGHT'), title: 'booking_bundle_type_standard_plus' },
  { names: fares('COMFORT'), title: 'booking_bundle_type_comfort' },
  { names: fares('COMFORT PLUS'), title: 'booking_bundle_type_comfort_plus' },
];

/** A fare bundle's title from its package name or id, the empty text for an unknown one. */
export function decideTitle(name: string): string {
  const family = bundleTitles.find(({ names }) => names.some((known) => name.includes(known)));
  return family ? translate(family.title) : '';
}

export const firstLetterUppercase = (text?: string | null): string =>
  typeof text === 'string' ? upperFirst(text.toLowerCase()) : (text ?? '');

/** The Turkish "İ" leaves its dot behind, as a character of its own. */
const inSmallLetters = (text: string): string => text.toLowerCase().replaceAll('i\u0307', 'i');

export const firstLetterUppercaseForLongString = <T extends string | null | undefined>(text: T) =>
  typeof text === 'string' ? inSmallLetters(text).split(' ').map(upperFirst).join(' ') : text;

/** Spaces become "_", or hyphens where there's no space. A text without a letter, a date say, stays as it is. */
export function formatWithUnderscore(text?: string | null): string | undefined {
  if (typeof text !== 'string') return undefined;
  if (!/[A-Za-z]/.test(text)) return text;
  return text.replaceAll(text.includes(' ') ? ' ' : '-', '_');
}
