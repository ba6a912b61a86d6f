import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Line, Svg } from 'react-native-svg';
import { sizes } from '../../ui/normalizeSize';
import { customColors, flexHelper } from '../../ui/styleUtils';

type Props = {
  /** On the way, not where the journey begins or ends */
  isStop: boolean;
  /** Leads to the next row: "solid" in the air, "dashed" on the ground */
  line?: 'solid' | 'dashed';
  children: ReactNode;
};

/** A place on the line that runs through a journey, and what follows until the next one */
export const TimelineRow = ({ isStop, line, children }: Props) => (
  <View style={styles.row}>
    <View style={styles.rail}>
      {line && (
        <View style={styles.line}>
          <Svg width="100%" height="100%">
            <Line
              x1="50%"
              x2="50%"
              y2="100%"
              stroke={customColors.mainBlue}
              strokeWidth={1.5}
              strokeDasharray={line === 'dashed' ? [4, 3] : undefined}
            />
          </Svg>
        </View>
      )}
      <View style={[styles.dot, isStop && styles.ring]} />
    </View>
    <View style={[flexHelper.flex, { gap: sizes.ns_8 }, line && { paddingBottom: sizes.ns_8 }]}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: sizes.ns_10 },
  rail: { width: sizes.ns_8 },
  // From this row's dot to the next one's
  line: { position: 'absolute', left: 0, right: 0, top: sizes.ns_8, bottom: -sizes.ns_3 },
  dot: {
    width: sizes.ns_8,
    height: sizes.ns_8,
    marginTop: sizes.ns_3,
    borderRadius: sizes.ns_4,
    borderWidth: 2,
    borderColor: customColors.mainBlue,
    backgroundColor: customColors.mainBlue,
  },
  ring: { backgroundColor: customColors.white },
});
