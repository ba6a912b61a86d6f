import { Image } from 'expo-image';
import { useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Picture } from '../../ui/pictures/Picture';
import { flexHelper } from '../../ui/styleUtils';

/** A meal's picture, whole. The app's own stands in for one that is missing or can't be had. */
export function MealPicture({ address, style }: { address?: string; style: StyleProp<ViewStyle> }) {
  const [missing, setMissing] = useState<string>();
  return (
    <View style={style}>
      {address && address !== missing ? (
        <Image
          source={address}
          accessibilityLabel=""
          contentFit="contain"
          priority="high"
          onError={() => setMissing(address)}
          style={flexHelper.flex}
        />
      ) : (
        <Picture name="food_dummy" style={flexHelper.flex} />
      )}
    </View>
  );
}
