import { type ParamListBase, useNavigation } from '@react-navigation/native';
import { createNativeStackNavigator, type NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { type ComponentProps, createContext, type ReactNode, useContext, useEffect } from 'react';
import { isSheet, type Navigation, noteSheetMoves } from '../../store/navigationRef';
import { BackPressWrapper } from './BackPressWrapper';
import { Guarded, NotDrawn } from './Guarded';

const usual: NativeStackNavigationOptions = {
  // Each screen draws its own
  headerShown: false,
  // Left only by the screen's own way back
  gestureEnabled: false,
  // From iOS 26 on, a swipe anywhere would go back where one from the edge may, also one that turns a switch
  fullScreenGestureEnabled: false,
};

/** Every stack of the app: a screen that can't be drawn leaves the way back, and the others as they are. */
export function createStack<Routes extends ParamListBase>() {
  const { Navigator, Screen } = createNativeStackNavigator<Routes>();
  type Props = Omit<ComponentProps<typeof Navigator>, 'screenOptions' | 'screenLayout'> & {
    screenOptions?: NativeStackNavigationOptions;
  };
  return {
    Screen,
    Navigator: ({ screenOptions, ...stack }: Props) => (
      <Navigator {...stack} screenLayout={guardedScreen} screenOptions={{ ...usual, ...screenOptions }} />
    ),
  };
}

type Level = { index?: number; routes: readonly { key?: string; state?: Level }[] };

/** Whether nothing has been opened in there yet */
const isAtStart = (stack?: Level): boolean => !stack || (!stack.index && isAtStart(stack.routes[0].state));

/**
 * For a screen that a swipe from the edge may leave. A stack is left so from its first screen alone: further on, the
 * swipe would throw away all that has been opened and typed there.
 */
export const leftBySwipe = ({
  route,
  navigation,
}: {
  route: { key: string };
  navigation: { getState: () => Level };
}) => ({
  gestureEnabled: isAtStart(navigation.getState().routes.find(({ key }) => key === route.key)?.state),
});

type Layout = { options?: NativeStackNavigationOptions; children: ReactNode };

/** For a screen with another layout besides */
export function guardedScreen({ options, children }: Layout) {
  const screen = <Guarded instead={(tryAgain) => <NoScreen tryAgain={tryAgain} />}>{children}</Guarded>;
  return isSheet(options) ? <Sheet>{screen}</Sheet> : screen;
}

function Sheet({ children }: { children: ReactNode }) {
  useEffect(() => {
    noteSheetMoves();
    return noteSheetMoves;
  }, []);
  return children;
}

/** Is told whether the traveller stands before a screen that can't be drawn and leads nowhere. */
export const TellsStranded = createContext<(isStranded: boolean) => void>(() => {});

function NoScreen({ tryAgain }: { tryAgain: () => void }) {
  const navigation = useNavigation<Navigation>();
  const back = navigation.canGoBack() ? () => navigation.goBack() : undefined;
  const isStranded = !back;
  const tell = useContext(TellsStranded);
  useEffect(() => {
    if (!isStranded) return;
    tell(true);
    return () => tell(false);
  }, [isStranded, tell]);
  const message = <NotDrawn tryAgain={tryAgain} onBack={back} />;
  return back ? <BackPressWrapper onBack={back}>{message}</BackPressWrapper> : message;
}
