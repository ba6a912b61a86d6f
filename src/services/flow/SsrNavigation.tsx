import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { Animated, ScrollView, StyleSheet, View } from 'react-native';
import type { Segment } from '../../gateway/bookingRecord';
import { appConstants } from '../../store/appConstants';
import type { Navigation } from '../../store/navigationRef';
import { screenRoutes } from '../../store/screenRoutes';
import { useActions, useSlices } from '../../store/useStore';
import { translate, withColon } from '../../texts/localization';
import { cityOrCode } from '../../texts/portNames';
import { LeaveBookingModal } from '../../trip/travellers/LeaveBookingModal';
import { CustomText } from '../../ui/CustomText';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { Accordion } from '../../ui/page/Accordion';
import { Breadcrumb } from '../../ui/page/Breadcrumb';
import { PortsWithPlane } from '../../ui/page/PortsWithPlane';
import { ScreenFooter } from '../../ui/page/ScreenFooter';
import { TitledScreen } from '../../ui/page/TitledScreen';
import type { PictureName } from '../../ui/pictures/pictures';
import { customColors, flexHelper } from '../../ui/styleUtils';
import { InsuranceLink } from './InsuranceLink';
import { PillButton } from './PillButton';
import { SpecialServiceListRow } from './SpecialServiceListRow';
import { serviceGroup } from './serviceGroups';
import { quantityOn } from './serviceQuantities';
import { useServiceParams } from './useServiceParams';

const { NAVIGATOR, INSU } = appConstants.SSR_GROUP_NAMES;
const { CHECKIN_ACTION, MANAGE_ACTION, BOOKING_ACTION } = appConstants;

/** The hub of the services: what can be added to the booking, flight by flight */
export function SsrNavigation() {
  const navigation = useNavigation<Navigation>();
  const { actionType } = useServiceParams();
  const { groups, firstStep, totalAmount } = useSlices(({ ssr, payment }) => ({
    groups: ssr.generatedNavigatorRoute,
    firstStep: ssr.ssrPathList[0],
    totalAmount: payment.totalAmount,
  }));
  const actions = useActions();
  const { getSsrQuantities } = actions;
  useEffect(() => {
    getSsrQuantities();
  }, [getSsrQuantities]);

  const goOn = () => {
    if (actionType === BOOKING_ACTION || actionType === CHECKIN_ACTION)
      actions.ssrContinuePress(NAVIGATOR, navigation, NAVIGATOR, 1, 2, false, undefined, actionType, false);
    else if (actionType === MANAGE_ACTION && totalAmount > 0)
      navigation.navigate(screenRoutes.ADDITIONAL_SERVICES_SUMMARY_SCREEN);
    else if (actionType === MANAGE_ACTION)
      actions.showHideMainInfoModal(translate('ssr_please_choose_an_additional_service'), true, 'error');
  };

  const beginsTheFlow = actionType !== CHECKIN_ACTION && actionType !== MANAGE_ACTION && firstStep === NAVIGATOR;
  const back = () => {
    if (beginsTheFlow) {
      actions.bkShowHideBookingEndModal(true);
      return;
    }
    if (actionType === MANAGE_ACTION) actions.mbkUpdatePassengerSsrs();
    navigation.pop();
  };

  return (
    <TitledScreen
      title={translate('header_additional_services')}
      onBack={back}
      always={beginsTheFlow && <LeaveBookingModal />}
    >
      <ScrollView contentContainerStyle={styles.content}>
        <Breadcrumb checkIn={actionType === CHECKIN_ACTION} index={2} />
        <GroupList groups={groups} />
        {groups.length === 0 && (
          <CustomText label={translate('ssr_screen_no_available_ssr')} fontWeight="light" style={styles.nothing} />
        )}
      </ScrollView>
      <ScreenFooter visible footerWithPrice withRightArrow label={translate('ssr_continue')} onPress={goOn} />
    </TitledScreen>
  );
}

function GroupList({ groups }: { groups: readonly string[] }) {
  const { segments, quantityList } = useSlices(({ ssr }) => ({
    segments: ssr.segmentList,
    quantityList: ssr.quantityList,
  }));
  return (
    <Accordion
      data={groups.map((group) => ({ group }))}
      spaceBetweenItems={sizes.ns_3}
      renderHeader={({ group }, _index, _transition, isOpen) => (
        <SpecialServiceListRow {...shownAs(group)} item={group} quantityList={quantityList} isOpen={isOpen} />
      )}
      renderLink={({ group }) => group === INSU && <InsuranceLink />}
      renderContent={({ group }, _index, transition) =>
        group !== INSU &&
        segments.map((segment, index) => (
          <SegmentLine key={segment.id} group={group} segment={segment} index={index} transition={transition} />
        ))
      }
    />
  );
}

/** Insurance is no group of the flow: it has a screen of its own. */
function shownAs(name: string): { label: string; image: PictureName } {
  const group = serviceGroup(name);
  return group
    ? { label: translate(group.title), image: group.picture }
    : { label: translate('header_insu_ssr'), image: 'ic_travelinsurance' };
}

type LineProps = { group: string; segment: Segment; index: number; transition: Animated.Value };

/** One flight, on which the group adds or changes something */
function SegmentLine({ group, segment, index, transition }: LineProps) {
  const navigation = useNavigation<Navigation>();
  const route = useRoute();
  const { depPort, arrPort, isAdded } = useSlices(({ initial, ssr }) => ({
    depPort: cityOrCode(initial.ports, segment.depPort),
    arrPort: cityOrCode(initial.ports, segment.arrPort),
    isAdded: quantityOn(ssr.quantityList, group, segment.id) > 0,
  }));
  const { handleSsrNavigation } = useActions();
  const verb = translate(isAdded ? 'ssr_collapsible_modify' : 'ssr_collapsible_add');
  return (
    <Animated.View style={[styles.line, { opacity: transition }]}>
      <View style={flexHelper.flex}>
        <PortsWithPlane depPort={depPort} arrPort={arrPort} />
      </View>
      <PillButton
        kind={isAdded ? 'clear' : 'add'}
        label={isAdded ? verb : `+ ${verb}`}
        accessibilityLabel={`${withColon(`${verb}, ${shownAs(group).label}`)} ${depPort} ${arrPort}`}
        onPress={() => handleSsrNavigation(group, index, navigation, segment.id, route)}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: sizes.ns_12, paddingBottom: normalizeSize(140) },
  nothing: { margin: sizes.ns_30, color: customColors.darkGrey, textAlign: 'center' },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: sizes.ns_8,
    marginHorizontal: sizes.ns_14,
    paddingVertical: sizes.ns_10,
    borderTopWidth: 1,
    borderColor: customColors.disabledColor,
  },
});
