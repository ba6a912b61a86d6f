import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { Linking, ScrollView, StyleSheet, View } from 'react-native';
import type { PointOfSale } from '../../gateway/contentRecords';
import { logFailure } from '../../platform/logFailure';
import { hasStreets } from '../../platform/mapStyle';
import { translate } from '../../texts/localization';
import { CustomText, runningLine } from '../../ui/CustomText';
import { GradientButton } from '../../ui/GradientButton';
import { sizes } from '../../ui/normalizeSize';
import { TitledScreen } from '../../ui/page/TitledScreen';
import { useAtRest } from '../../ui/page/useAtRest';
import { Picture } from '../../ui/pictures/Picture';
import { customColors, customShadowStyle, flexHelper } from '../../ui/styleUtils';
import { OfficeMap } from './OfficeMap';
import { placeOf } from './officeRules';
import type { PointOfSaleRoutes } from './PointOfSaleNavigator';

type Props = NativeStackScreenProps<PointOfSaleRoutes, 'PointOfSaleDetailScreen'>;

/** Where an office is, when it's open, and how to reach it: whatever is known of it */
export function PointOfSaleDetailScreen({ navigation, route }: Props) {
  const isAtRest = useAtRest();
  return (
    <TitledScreen
      onBack={navigation.goBack}
      title={translate('header_point_of_sale_detail_screen')}
      ground={customColors.white}
    >
      {isAtRest && <Office office={route.params.point} />}
    </TitledScreen>
  );
}

function Office({ office }: { office: PointOfSale }) {
  const { title, address, phone, working_hours, field_email } = office;
  const place = placeOf(office);
  const sections = [
    [translate('point_of_sale_address'), address?.toUpperCase()],
    [translate('point_of_sale_phone'), phone],
    [translate('point_of_sale_working_hours'), working_hours],
  ];
  return (
    <>
      {place && (
        <View style={flexHelper.flex}>
          <OfficeMap center={place} degrees={hasStreets ? 0.05 : 5} offices={[office]} />
        </View>
      )}
      <View style={styles.lower}>
        <View style={styles.heading}>
          <Picture name="qvx_ic_location" size={sizes.ns_14} />
          <CustomText label={title?.toUpperCase()} fontSize={10} fontWeight="bold" style={flexHelper.flex} />
        </View>
        <ScrollView>
          {sections.map(
            ([label, value]) =>
              Boolean(value) && (
                <View key={label} style={styles.section}>
                  <CustomText label={label} fontSize={10} fontWeight="bold" />
                  <CustomText label={value} fontSize={10} fontWeight="light" style={styles.value} />
                </View>
              ),
          )}
        </ScrollView>
        <View style={styles.buttons}>
          {Boolean(phone) && <LinkButton label={translate('point_of_sale_call_us')} link={`tel:${phone}`} />}
          {Boolean(field_email) && (
            <LinkButton label={translate('point_of_sale_write_us')} link={`mailto:${field_email}`} />
          )}
        </View>
      </View>
    </>
  );
}

const LinkButton = ({ label, link }: { label: string; link: string }) => (
  <View style={flexHelper.flex}>
    <GradientButton
      label={label}
      fontSize={10}
      textColor={customColors.white}
      // Phone numbers are written with blanks, and older iPhones open no link that has any. A tablet may have no phone.
      onPress={() => Linking.openURL(link.replaceAll(/\s/g, '')).catch(logFailure)}
    />
  </View>
);

const styles = StyleSheet.create({
  lower: { flex: 2 },
  heading: {
    ...customShadowStyle(2, customColors.white),
    flexDirection: 'row',
    alignItems: 'center',
    gap: sizes.ns_10,
    padding: sizes.ns_12,
    zIndex: 1,
  },
  section: {
    gap: sizes.ns_4,
    marginHorizontal: sizes.ns_12,
    paddingVertical: sizes.ns_12,
    borderBottomWidth: 1,
    borderColor: customColors.placeholder,
  },
  value: { lineHeight: runningLine(10) },
  buttons: { flexDirection: 'row', gap: sizes.ns_12, padding: sizes.ns_12 },
});
