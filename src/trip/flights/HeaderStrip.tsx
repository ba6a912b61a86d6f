import type { ReactNode } from 'react';
import { View } from 'react-native';
import { GradientFace } from '../../ui/GradientFace';
import { customColors } from '../../ui/styleUtils';

type Props = { width: number; isCancelled: boolean; icon?: ReactNode; children: ReactNode };

/** The head of a journey's card behind its coloured edge, red once the journey is cancelled */
export function HeaderStrip({ width, isCancelled, icon, children }: Props) {
  const strip = { width, alignItems: 'center', justifyContent: 'center' } as const;
  return (
    <View style={{ flexDirection: 'row', borderBottomWidth: 1, borderColor: customColors.disabledColor }}>
      {isCancelled ? (
        <View style={[strip, { backgroundColor: customColors.mainRed }]}>{icon}</View>
      ) : (
        <GradientFace style={strip}>{icon}</GradientFace>
      )}
      {children}
    </View>
  );
}
