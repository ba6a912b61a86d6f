/*
 * Gives the gallery pages their layout: Sample stacks its children under a bold, underlined
 * heading, and Row sets them side by side.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { CustomText } from '../coreComponents';
import { sizes } from '../normalizeSize';
import { customColors } from '../styleUtils';

/** One component in its states, under its name */
export function Sample({ name, children }: { name: string; children: ReactNode }) {
  return (
    <View style={{ gap: sizes.ns_8 }}>
      <CustomText
        label={name}
        fontWeight="bold"
        style={{
          color: customColors.darkBlue,
          paddingBottom: sizes.ns_4,
          borderBottomWidth: 1,
          borderColor: customColors.placeholder,
        }}
      />
      {children}
    </View>
  );
}

/**
 * Wrapping lets a long run, such as the icons, go on below instead of leaving the screen. The gap
 * applies between lines as well as between neighbours.
 */
export const Row = ({ children }: { children: ReactNode }) => (
  <View style={{ flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: sizes.ns_8 }}>{children}</View>
);
