import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { clipped } from '../../platform/clipped';
import { outOfReach } from '../outOfReach';
import { Guarded } from './Guarded';

type Props<Route> = {
  routes: readonly Route[];
  /** The page shown. Others come only by a change of it, never by a swipe. */
  index: number;
  renderPage: (route: Route) => ReactNode;
};

/** Pages side by side, of which one is shown. Each is made when it's first shown, and then stays. */
export function Tabs<Route extends { key: string }>({ routes, index, renderPage }: Props<Route>) {
  const [position] = useState(() => new Animated.Value(index));
  const [width, setWidth] = useState(0);
  const seen = useRef(new Set<string>());
  const shown = routes[index];
  if (shown) seen.current.add(shown.key);
  useEffect(() => {
    Animated.timing(position, { toValue: index, duration: 250, useNativeDriver: false }).start();
  }, [index, position]);
  return (
    <View style={styles.window} onLayout={(event) => setWidth(event.nativeEvent.layout.width)}>
      <Animated.View
        style={[
          styles.pages,
          { width: width * routes.length, transform: [{ translateX: Animated.multiply(position, -width) }] },
        ]}
      >
        {routes.map((route, place) => (
          <View
            key={route.key}
            style={{ width }}
            {...outOfReach(place !== index)}
            pointerEvents={place === index ? 'auto' : 'none'}
          >
            {seen.current.has(route.key) && <Guarded>{renderPage(route)}</Guarded>}
          </View>
        ))}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1, ...clipped },
  pages: { flex: 1, flexDirection: 'row' },
});
