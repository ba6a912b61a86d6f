import type { StyleProp, ViewStyle } from 'react-native';
import { Line, Svg } from 'react-native-svg';
import { customColors } from '../../ui/styleUtils';

const THICKNESS = 2;

/** A row of dots across the place that `style` gives it */
export const DottedLine = ({ style }: { style: StyleProp<ViewStyle> }) => (
  <Svg height={THICKNESS} style={style}>
    <Line
      y1={THICKNESS / 2}
      y2={THICKNESS / 2}
      x2="100%"
      stroke={customColors.grayishCyan}
      strokeWidth={THICKNESS}
      strokeDasharray={[THICKNESS, 2 * THICKNESS]}
    />
  </Svg>
);
