/*
 * Draws sample cards for a flight booking: an accordion of fares, rows of flight legs, pairs of
 * ports and two web views, fed from constants in this module. The page's own state is the index of
 * the chosen leg, which goes down to the SegmentRow elements as selectedIndex and comes back
 * through onPress. Each web view sits in a small navigator of its own, because WebviewScreen is
 * mounted as a screen that takes its page from route params.
 */
import { NavigationContainer, NavigationIndependentTree } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useState } from 'react';
import { View } from 'react-native';
import { settings } from '../../platform/settings';
import { translate } from '../../texts/localization';
import { Accordion, ArrowImage, CustomText, PortsWithPlane, SegmentRow } from '../coreComponents';
import { normalizeSize, sizes } from '../normalizeSize';
import { type WebviewParams, WebviewScreen } from '../page/WebviewScreen';
import { customColors, flexHelper } from '../styleUtils';
import { Sample } from './Sample';

/**
 * The const assertion keeps each title as a literal type instead of a plain string. Prices are
 * strings and are drawn as they stand, so 408.0 keeps its final zero.
 */
const bundles = [
  { title: 'booking_bundle_type_standard', price: '408.0' },
  { title: 'booking_bundle_type_comfort', price: '459.0' },
  { title: 'booking_bundle_type_comfort_plus', price: '527.0' },
] as const;

/**
 * Holds an entry for each code used in legs, which carry codes alone; SegmentRow is handed this
 * list beside the leg. A leg to a further port needs its entry here too.
 */
const ports = [
  { code: 'TUN', cityName: 'Tunis', portName: 'Tunis Carthage', countryName: 'Tunisia' },
  { code: 'CDG', cityName: 'Paris', portName: 'Charles de Gaulle', countryName: 'France' },
  { code: 'PMI', cityName: 'Palma de Majorque', portName: 'Son Sant Joan', countryName: 'Spain' },
];

const leg = (depPort: string, arrPort: string, depDateTime: string) => ({
  depPort,
  arrPort,
  depDateTime,
  airline: 'QV',
  flightNumber: '401',
  aircraft: { type: 'A320' },
});

/**
 * The departure times double as React keys in the list below, so no two legs may share one. The
 * leg at index 1 is the one drawn with dots and an icon.
 */
const legs = [
  leg('TUN', 'CDG', '03.04.2037 07:10:00'),
  leg('CDG', 'TUN', '11.04.2037 10:45:00'),
  leg('TUN', 'PMI', '01.02.2020 10:45:00'),
];

export function CardsPage() {
  // The setter is passed straight to onPress, so the number that a row hands over becomes the
  // selection. Row 0 is chosen at the start.
  const [selected, setSelected] = useState(0);
  // The negative side margins cancel the ns_12 padding that Phone puts around a page, so these
  // cards reach the edges of the screen.
  return (
    <>
      <Sample name="Accordion, ArrowImage">
        <View style={{ marginHorizontal: -sizes.ns_12 }}>
          <Accordion
            data={bundles}
            initialActiveIndex={1}
            spaceBetweenItems={sizes.ns_3}
            renderHeader={({ title, price }, _index, _transition, isOpen) => (
              <View style={{ flexDirection: 'row', alignItems: 'center', gap: sizes.ns_10, padding: sizes.ns_18 }}>
                <CustomText label={translate(title)} fontWeight="bold" style={flexHelper.flex} />
                <CustomText label={price} fontSize={16} fontWeight="bold" style={{ color: customColors.darkBlue }} />
                <ArrowImage
                  source="ic_dropdown_up"
                  opposite
                  isActive={isOpen}
                  width={sizes.ns_12}
                  height={sizes.ns_12}
                />
              </View>
            )}
            renderContent={({ title }) => (
              <CustomText label={translate(title)} style={{ padding: sizes.ns_18, paddingTop: 0 }} />
            )}
            renderExtraContent={() => <CustomText label="renderExtraContent" style={flexHelper.centerText} />}
          />
        </View>
      </Sample>
      <Sample name="SegmentRow">
        <View style={{ marginHorizontal: -sizes.ns_12 }}>
          {legs.map((item, index) => (
            <SegmentRow
              key={item.depDateTime}
              item={item}
              index={index}
              ports={ports}
              selectedIndex={selected}
              changeFlightSelectedIndex={1}
              services
              withDots={index === 1}
              haveIcon={index === 1}
              icon="qvx_ic_mbk_checkin"
              onPress={setSelected}
            />
          ))}
        </View>
      </Sample>
      <Sample name="PortsWithPlane">
        <PortsWithPlane depPort="TUNIS" arrPort="PARIS" withDots nonBold />
        <PortsWithPlane depPort="Tunis" arrPort="Paris" loyaltyScreen />
        <PortsWithPlane depPort="Djerba - Zarzis" arrPort="Saint-Denis de la Réunion - Gillot" flex />
        <PortsWithPlane depPort="Saint-Denis de la Réunion - Gillot" arrPort="Djerba - Zarzis" flex />
      </Sample>
      <Sample name="WebviewScreen">
        <WebScreen title="htmlBody" htmlBody url="<h3>Refund rules</h3><p>Up to two hours before departure.</p>" />
        <WebScreen title="url" url={`${settings.hosts.content}/web/pages/en/1`} />
      </Sample>
    </>
  );
}

/**
 * Made once for the module: a navigator created during a render would be a new component type each
 * time, and React would remount the web view.
 */
const Stack = createNativeStackNavigator<{ WebviewScreen: WebviewParams }>();

/**
 * NavigationIndependentTree lets this second NavigationContainer mount inside the one in Phone;
 * React Navigation refuses a plainly nested container. The props become the route's initialParams.
 * The fixed height is needed because a navigator fills its parent, and inside a scrolling page
 * there is no height to fill.
 */
const WebScreen = (page: WebviewParams) => (
  <View style={{ height: normalizeSize(180), marginHorizontal: -sizes.ns_12 }}>
    <NavigationIndependentTree>
      <NavigationContainer>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="WebviewScreen" component={WebviewScreen} initialParams={page} />
        </Stack.Navigator>
      </NavigationContainer>
    </NavigationIndependentTree>
  </View>
);
