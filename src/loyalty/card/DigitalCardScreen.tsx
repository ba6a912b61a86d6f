import { useRef } from 'react';
import { ScrollView, StyleSheet, View, type ViewInstance } from 'react-native';
import { snapshot } from '../../platform/snapshot';
import type { Navigation } from '../../store/navigationRef';
import { useActions, useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { Button } from '../../ui/Button';
import { CustomText, runningLine } from '../../ui/CustomText';
import { normalizeSize, sizes } from '../../ui/normalizeSize';
import { TitledScreen } from '../../ui/page/TitledScreen';
import { Picture } from '../../ui/pictures/Picture';
import { customColors, flexHelper, isAndroid } from '../../ui/styleUtils';
import { LoyaltyCard } from './LoyaltyCard';
import { MemberCode } from './MemberCode';
import { memberCodeText } from './memberCodeText';

/** The card with its code, large enough for the machines at the airport, and a picture of both to take along */
export function DigitalCardScreen({ navigation }: { navigation: Navigation }) {
  const memberData = useSlices(({ loyalty }) => loyalty.memberData);
  const { saveToGallery } = useActions();
  const content = useRef<ViewInstance>(null);
  // Where no picture can be made, the member may press again
  const save = () => void snapshot(content).then(saveToGallery, () => {});
  return (
    <TitledScreen onBack={() => navigation.goBack()} title={translate('header_loyalty_digital_card')}>
      <ScrollView bounces={false} contentContainerStyle={styles.page}>
        <View ref={content} collapsable={false} style={styles.content}>
          <Picture name="qvx_loyalty_member_bg" style={StyleSheet.absoluteFill} />
          <LoyaltyCard memberData={memberData} />
          <MemberCode
            text={memberCodeText(memberData)}
            size={normalizeSize(150)}
            logoSize={sizes.ns_30}
            margin={sizes.ns_14}
          />
          <CustomText label={translate('digital_card_complete_by_scanning')} fontSize={16} style={styles.hint} />
        </View>
      </ScrollView>
      <Button onPress={save} style={styles.save}>
        <CustomText
          label={translate('digital_card_save')}
          fontSize={20}
          fontWeight="bold"
          style={flexHelper.loyaltyColouredText}
        />
      </Button>
    </TitledScreen>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  content: { flexGrow: 1, alignItems: 'center', gap: sizes.ns_18, padding: sizes.ns_12 },
  hint: {
    color: customColors.white,
    textAlign: 'center',
    lineHeight: runningLine(16),
  },
  save: {
    alignItems: 'center',
    paddingVertical: isAndroid ? sizes.ns_12 : sizes.ns_15,
    backgroundColor: customColors.white,
  },
});
