import { type ComponentType, useEffect, useState } from 'react';
import { View } from 'react-native';
import { InlineLoading } from '../ui/InlineLoading';
import { customColors, flexHelper } from '../ui/styleUtils';

/**
 * A screen or stack whose code loads when it's first opened, or earlier with `preload`; from then on it shows at once.
 *
 *     const BookingNavigator = lazyScreen(async () => (await import('../booking/search/BookingNavigator')).BookingNavigator);
 */
export function lazyScreen<Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  ground: string = customColors.mainBackground,
) {
  let loaded: ComponentType<Props> | undefined;
  const preload = async () => {
    loaded ??= await load();
  };

  function LazyScreen(props: Props) {
    const [Screen, show] = useState(() => loaded);
    useEffect(() => {
      if (!Screen) preload().then(() => show(() => loaded));
    }, [Screen]);
    if (Screen) return <Screen {...props} />;
    return (
      <View style={[flexHelper.flex, { backgroundColor: ground }]}>
        <InlineLoading isVisible isWhite={ground !== customColors.mainBackground} />
      </View>
    );
  }
  return Object.assign(LazyScreen, { preload });
}
