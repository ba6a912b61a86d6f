import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PointOfSale } from '../../gateway/contentRecords';
import { Button } from '../../ui/Button';
import { CustomText } from '../../ui/CustomText';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { Picture } from '../../ui/pictures/Picture';
import { customColors, flexHelper } from '../../ui/styleUtils';
import { townOf } from './officeRules';

type Props = { office: PointOfSale; onPress: (office: PointOfSale) => void };

export const OfficeRow = memo(function OfficeRow({ office, onPress }: Props) {
  const town = townOf(office);
  return (
    <Button onPress={() => onPress(office)} style={styles.row}>
      <Picture name="qvx_ic_location" size={sizes.ns_14} />
      <View style={[flexHelper.flex, styles.texts]}>
        {town !== '' && <CustomText label={town.toUpperCase()} fontSize={11} fontWeight="bold" />}
        {Boolean(office.title) && (
          <CustomText
            label={office.title.toUpperCase()}
            fontSize={10}
            fontWeight="light"
            style={flexHelper.darkGreyText}
          />
        )}
      </View>
      {Boolean(office.quilvaoffice) && (
        <Picture name="qvx_logo_quilvara" width={normalizeSize(50)} height={sizes.ns_30} label="Quilvara" />
      )}
    </Button>
  );
});

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: sizes.ns_10,
    minHeight: normalizeSize(50),
    marginHorizontal: sizes.ns_12,
    borderBottomWidth: 1,
    borderColor: customColors.placeholder,
  },
  texts: { gap: sizes.ns_3, paddingVertical: sizes.ns_8 },
});
