/*
 * Draws a short text, composed by the caller, in white on a green circle whose size doesn't grow
 * with the text.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { CustomText } from '../CustomText';
import { normalizeSize } from '../normalizeSize';
import { flexHelper } from '../styleUtils';

/**
 * The radius is half the side, 13 of 26, which makes the square a circle.
 */
const badge = {
  width: normalizeSize(26),
  height: normalizeSize(26),
  borderRadius: normalizeSize(13),
  backgroundColor: '#44743f',
  alignItems: 'center',
  justifyContent: 'center',
} as const;

/** How many of a service are chosen ("x2"), or which seat. */
export const CountView = memo(function CountView({ label = '' }: { label?: string }) {
  return (
    <View style={badge}>
      <CustomText label={label} fontSize={9} fontWeight="bold" style={flexHelper.whiteText} />
    </View>
  );
});
