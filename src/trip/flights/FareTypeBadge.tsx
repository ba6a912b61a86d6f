/*
 * Shows a fare's family and bundle as one line of white text on a coloured pill. The family is
 * looked up in the translations, and its code also picks the colours.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { translate } from '../../texts/localization';
import { CustomText } from '../../ui/CustomText';
import { sizes } from '../../ui/normalizeSize';
import { customColors, decideTitle, flexHelper } from '../../ui/styleUtils';

/**
 * The first colour is at the left, the second at the right. "as const" keeps the pair a tuple
 * instead of an array of any length.
 */
const lowest = [customColors.secondLightBlueGradient, customColors.firstLightBlueGradient] as const;
const others = [customColors.secondLightRedGradient, customColors.firstLightRedGradient] as const;

/** The fare's family and its bundle, "LOWEST COMFORT" say */
export function FareTypeBadge({ fareType = '', bundleName = '' }: { fareType?: string; bundleName?: string }) {
  // "PROMO" looks up booking_fare_type_promo. The lookup ignores case but the choice of colours
  // below doesn't: only the exact "PROMO" gets the first pair. An empty part is dropped, so no
  // stray space is left.
  const label = [translate(`booking_fare_type_${fareType.toLowerCase()}`), decideTitle(bundleName).toUpperCase()]
    .filter(Boolean)
    .join(' ');
  // Without any text, the padding alone would still draw a small coloured pill.
  if (!label) return null;
  return (
    <LinearGradient
      colors={fareType === 'PROMO' ? lowest : others}
      start={{ x: 0, y: 0.5 }}
      end={{ x: 1, y: 0.5 }}
      style={{
        alignSelf: 'flex-start',
        paddingVertical: sizes.ns_4,
        paddingHorizontal: sizes.ns_10,
        borderRadius: sizes.ns_14,
      }}
    >
      <CustomText label={label} fontSize={9} fontWeight="bold" style={flexHelper.whiteText} />
    </LinearGradient>
  );
}
