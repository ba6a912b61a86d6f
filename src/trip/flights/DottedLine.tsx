import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Line, Svg } from 'react-native-svg';
import { customColors } from '../../ui/styleUtils';

const THICKNESS = 2;

/** A row of dots across the place that `style` gives it */
export const DottedLine = ({ style }: { style: StyleProp<ViewStyle> }) => (
  // The height lies outside: on phones, a drawing with a height alone has none
  <View style={[{ height: THICKNESS }, style]}>
    <Svg width="100%" height="100%">
      <Line
        y1={THICKNESS / 2}
        y2={THICKNESS / 2}
        x2="100%"
        stroke={customColors.grayishCyan}
        strokeWidth={THICKNESS}
        strokeDasharray={[THICKNESS, 2 * THICKNESS]}
      />
    </Svg>
  </View>
);
