import { lazyScreen } from '../../app/lazyScreen';
import { screenRoutes } from '../../store/screenRoutes';

export const SsrNavigator = lazyScreen(async () => (await import('./SsrNavigator')).SsrNavigator);
export const SeatNavigator = lazyScreen(async () => (await import('../seats/SeatNavigator')).SeatNavigator);
export const CateringNavigator = lazyScreen(async () => (await import('../items/itemNavigators')).CateringNavigator);
export const BaggageNavigator = lazyScreen(async () => (await import('../baggage/BaggageNavigator')).BaggageNavigator);
export const VipNavigator = lazyScreen(async () => (await import('../items/itemNavigators')).VipNavigator);
export const SpeqNavigator = lazyScreen(async () => (await import('../items/itemNavigators')).SpeqNavigator);
export const PetNavigator = lazyScreen(async () => (await import('../items/itemNavigators')).PetNavigator);
export const InsuranceScreen = lazyScreen(async () => (await import('../insurance/InsuranceScreen')).InsuranceScreen);

export type ServiceRoutes = {
  SsrNavigation: object | undefined;
  CateringScreen: object | undefined;
  SpeqScreen: object | undefined;
  PetScreen: object | undefined;
  BaggageScreen: object | undefined;
  SeatScreen: object | undefined;
  VipScreen: object | undefined;
};

/** Each flow that sells services has these stacks among its screens: the hub, and each group as a step of the flow. */
export const serviceScreens = [
  { name: screenRoutes.NAVIGATOR_SCREEN, component: SsrNavigator },
  { name: screenRoutes.CATERING_SCREEN, component: CateringNavigator },
  { name: screenRoutes.SPEQ_SCREEN, component: SpeqNavigator },
  { name: screenRoutes.PET_SCREEN, component: PetNavigator },
  { name: screenRoutes.BAGGAGE_SCREEN, component: BaggageNavigator },
  { name: screenRoutes.SEAT_SCREEN, component: SeatNavigator },
  { name: screenRoutes.VIP_SCREEN, component: VipNavigator },
] as const;
