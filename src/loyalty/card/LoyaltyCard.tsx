import { LinearGradient } from 'expo-linear-gradient';
import { Animated, StyleSheet, View } from 'react-native';
import { translate } from '../../texts/localization';
import { Button } from '../../ui/Button';
import { CustomText } from '../../ui/CustomText';
import { rewriteDate } from '../../ui/dateUtils';
import { normalizeSize } from '../../ui/normalizeSize';
import { Picture } from '../../ui/pictures/Picture';
import { redrawOnChange } from '../../ui/redrawOnChange';
import { customColors, customShadowStyle } from '../../ui/styleUtils';
import type { LoyaltyState } from '../loyaltySlice';
import { cardLook } from './cardLook';
import { MemberCode } from './MemberCode';
import { memberCodeText } from './memberCodeText';
import { useTurn } from './useTurn';

type Props = {
  memberData: LoyaltyState['memberData'];
  /** Of its full size */
  ratio?: number;
};

/** The member's card. A press turns it over, to the code on its back. */
export const LoyaltyCard = redrawOnChange(function LoyaltyCard({ memberData, ratio = 1 }: Props) {
  const { front, back, turn } = useTurn();
  const { colors } = cardLook(memberData.tierMile?.name);
  const scaled = (length: number) => normalizeSize(length) * ratio;
  const borderRadius = scaled(8);
  const panel = (
    <LinearGradient
      colors={colors}
      start={{ x: 0, y: 0.7 }}
      end={{ x: 1, y: 0 }}
      style={[StyleSheet.absoluteFill, { borderRadius }]}
    />
  );
  return (
    <Button onPress={turn} style={{ width: `${100 * ratio}%`, height: scaled(160), alignSelf: 'center', borderRadius }}>
      <Animated.View style={[styles.side, { borderRadius }, front]}>
        {panel}
        <CardFront memberData={memberData} ratio={ratio} />
      </Animated.View>
      <Animated.View style={[styles.side, styles.back, { borderRadius }, back]}>
        {panel}
        <MemberCode
          // Room for more, so that the code is as dense as on the printed card
          text={`${memberCodeText(memberData)}\n${' '.repeat(23)}`}
          size={scaled(110)}
          logoSize={scaled(20)}
          margin={scaled(8)}
        />
      </Animated.View>
    </Button>
  );
});

function CardFront({ memberData, ratio }: Required<Props>) {
  const { membershipId, givenName, surname, tierMile } = memberData;
  const { picture, ink, text, showsValidity } = cardLook(tierMile?.name);
  const scaled = (length: number) => normalizeSize(length) * ratio;
  const style = [{ color: text }, text === customColors.white && { ...styles.engraved, textShadowColor: ink }];
  const validity = showsValidity && rewriteDate(tierMile?.expireDateOnCard ?? '', 'DD.MM.YYYY', 'MM/YY');
  return (
    <View style={{ flex: 1, padding: scaled(14), paddingTop: scaled(10), paddingBottom: scaled(8) }}>
      <View style={styles.row}>
        <Picture name="qvx_logo_quilvara_plain" color={ink} width={scaled(100)} height={scaled(30)} />
        <Picture name={picture} width={scaled(80)} height={scaled(30)} />
      </View>
      <CustomText
        label={membershipId}
        fontSize={20 * ratio}
        fontWeight="card"
        style={[style, { marginTop: scaled(6) }]}
      />
      <View style={[styles.row, { alignItems: 'flex-end', marginTop: scaled(2) }]}>
        <CustomText
          label={`${givenName ?? ''} ${surname ?? ''}`.trim().toUpperCase()}
          fontSize={11 * ratio}
          fontWeight="card"
          numberOfLines={1}
          style={[style, styles.name]}
        />
        {validity ? (
          <View style={styles.validity}>
            <CustomText
              label={translate('loyalty_card_valid_till')}
              fontSize={8 * ratio}
              fontWeight="card"
              style={style}
            />
            <CustomText label={validity} fontSize={11 * ratio} fontWeight="card" style={style} />
          </View>
        ) : null}
      </View>
      <Picture name="qvx_card_blue_flower" width={scaled(240)} height={scaled(40)} style={styles.flowers} />
    </View>
  );
}

const styles = StyleSheet.create({
  side: { ...StyleSheet.absoluteFill, ...customShadowStyle(4), overflow: 'hidden' },
  back: { alignItems: 'center', justifyContent: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  engraved: { textShadowOffset: { width: 0, height: 1 }, textShadowRadius: 1 },
  name: { flex: 1 },
  validity: { alignItems: 'flex-end' },
  flowers: { alignSelf: 'center', marginTop: 'auto' },
});
