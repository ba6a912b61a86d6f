import { lazyScreen } from '../../app/lazyScreen';

/** The stacks of the services. Each flow that sells services registers them under the names of `screenRoutes`. */
export const SsrNavigator = lazyScreen(async () => (await import('./SsrNavigator')).SsrNavigator);
export const SeatNavigator = lazyScreen(async () => (await import('../seats/SeatNavigator')).SeatNavigator);
export const CateringNavigator = lazyScreen(async () => (await import('../items/itemNavigators')).CateringNavigator);
export const BaggageNavigator = lazyScreen(async () => (await import('../baggage/BaggageNavigator')).BaggageNavigator);
export const VipNavigator = lazyScreen(async () => (await import('../items/itemNavigators')).VipNavigator);
export const SpeqNavigator = lazyScreen(async () => (await import('../items/itemNavigators')).SpeqNavigator);
export const PetNavigator = lazyScreen(async () => (await import('../items/itemNavigators')).PetNavigator);
export const InsuranceScreen = lazyScreen(async () => (await import('../insurance/InsuranceScreen')).InsuranceScreen);
