import { Inter_400Regular } from '@expo-google-fonts/inter/400Regular';
import { Inter_500Medium } from '@expo-google-fonts/inter/500Medium';
import { Inter_700Bold } from '@expo-google-fonts/inter/700Bold';
import { RobotoSlab_300Light } from '@expo-google-fonts/roboto-slab/300Light';
import { useFonts } from 'expo-font';
import { Platform } from 'react-native';

/**
 * For the root component: true once the kit's texts can be drawn. A font that fails to load keeps nobody out. A browser
 * has to fetch them, and draws a text anew when its font has come: nothing waits there.
 */
export function useKitFonts(): boolean {
  const [loaded, failure] = useFonts({ Inter_400Regular, Inter_500Medium, Inter_700Bold, RobotoSlab_300Light });
  return loaded || failure !== null || Platform.OS === 'web';
}
