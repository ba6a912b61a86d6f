import { useNavigation } from '@react-navigation/native';
import { type ComponentProps, type ReactNode, type RefObject, useEffect, useRef, useState } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { appConstants } from '../../store/appConstants';
import type { Navigation } from '../../store/navigationRef';
import { useActions, useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { cityOrCode } from '../../texts/portNames';
import { LeaveBookingModal } from '../../trip/travellers/LeaveBookingModal';
import { ScreenFooter } from '../../ui/page/ScreenFooter';
import { Tabs } from '../../ui/page/Tabs';
import { TitledScreen } from '../../ui/page/TitledScreen';
import { customColors, customShadowStyle, ssrCommonStyles } from '../../ui/styleUtils';
import { SegmentTabItem } from './SegmentTabItem';
import { type ServiceGroupName, serviceGroups } from './serviceGroups';
import type { SegmentTabRoute } from './ssrSlice';
import { tabWidth } from './tabWidth';
import { useServiceParams } from './useServiceParams';

type Props = {
  group: ServiceGroupName;
  /** The group's offer on one flight. Leave room for the footer, which lies over its end. */
  renderPage: (route: SegmentTabRoute) => ReactNode;
  rightComponent?: ComponentProps<typeof TitledScreen>['rightComponent'];
};

/** A group of services: a tab for each flight, and the way on, flight by flight. The flow's workflow leads it. */
export function ServiceTabsScreen({ group, renderPage, rightComponent }: Props) {
  const navigation = useNavigation<Navigation>();
  const { actionType, navPrefix } = useServiceParams();
  const { title, slice, load, tab } = serviceGroups[group];
  const { routes, index, firstStep } = useSlices((state) => ({
    routes: state.ssr.generatedRoute,
    index: state[slice].currentIndex,
    firstStep: state.ssr.ssrPathList[0],
  }));
  const dispatch = useDispatch();
  const { ssrContinuePress, bkShowHideBookingEndModal } = useActions();
  const strip = useRef<ScrollViewInstance>(null);

  // The screen comes in under its title first
  const [isDrawn, setDrawn] = useState(false);
  useEffect(() => setDrawn(true), []);

  // The other flights are loaded by whatever leads to them
  const opensAtFirst = useRef(index === 0);
  const first = routes[0];
  useEffect(() => {
    if (opensAtFirst.current && first) dispatch(load(first.segment.id, first.key, actionType));
    opensAtFirst.current = false;
  }, [dispatch, load, first, actionType]);

  // What a bundle includes is applied; all else is bought as always
  const isBundle = actionType === appConstants.MANAGE_BUNDLE_ACTION && (group === 'SEAT' || group === 'CATERING');
  const leave = (doesGoBack: boolean) => {
    const { segment } = routes[index + 1] ?? routes[index] ?? {};
    const checkAllSeatSelected = !doesGoBack && actionType === appConstants.CHECKIN_ACTION;
    ssrContinuePress(
      group,
      navigation,
      group,
      index,
      routes.length,
      navPrefix,
      segment?.id,
      actionType,
      // A bundle's seats are applied from any flight, all else after the last one
      doesGoBack || (isBundle && (group === 'SEAT' || index === routes.length - 1)),
      strip,
      checkAllSeatSelected,
    );
  };
  const beginsTheFlow = actionType === appConstants.BOOKING_ACTION && firstStep === group && !navPrefix;
  const back = () => (beginsTheFlow ? bkShowHideBookingEndModal(true) : leave(true));

  const open = ({ key, segment }: SegmentTabRoute, place: number) => {
    dispatch(load(segment.id, key, actionType));
    dispatch(tab(place));
    if (routes.length > 2) strip.current?.scrollTo({ x: place * tabWidth(), animated: true });
  };

  return (
    <TitledScreen
      title={translate(title)}
      onBack={back}
      rightComponent={rightComponent}
      always={beginsTheFlow && <LeaveBookingModal />}
    >
      {isDrawn && (
        <>
          <Strip strip={strip} routes={routes} index={index} open={open} />
          <Tabs routes={routes} index={index} renderPage={renderPage} />
          <ScreenFooter
            visible
            withRightArrow
            footerWithPrice={!isBundle}
            label={translate(isBundle ? 'ssr_apply' : 'ssr_continue')}
            onPress={() => leave(false)}
          />
        </>
      )}
    </TitledScreen>
  );
}

type StripProps = {
  strip: RefObject<ScrollViewInstance | null>;
  routes: readonly SegmentTabRoute[];
  index: number;
  open: (route: SegmentTabRoute, place: number) => void;
};

function Strip({ strip, routes, index, open }: StripProps) {
  const { ports } = useSlices(({ initial }) => ({ ports: initial.ports }));
  return (
    <ScrollView
      ref={strip}
      horizontal
      role="tablist"
      showsHorizontalScrollIndicator={false}
      // The hub may have opened a flight further on
      onLayout={() => strip.current?.scrollTo({ x: (index - 1) * tabWidth(), animated: false })}
      style={styles.strip}
      contentContainerStyle={ssrCommonStyles.tabbar}
    >
      {routes.map((route, place) => (
        <View key={route.key} style={place !== index && styles.inactive}>
          <SegmentTabItem
            depPort={cityOrCode(ports, route.segment.depPort)}
            arrPort={cityOrCode(ports, route.segment.arrPort)}
            depDateTime={route.segment.depDateTime}
            active={place === index}
            singleSegment={routes.length === 1}
            onPress={() => open(route, place)}
          />
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  strip: { ...customShadowStyle(2, customColors.white), flexGrow: 0, zIndex: 1 },
  inactive: { opacity: 0.5 },
});
