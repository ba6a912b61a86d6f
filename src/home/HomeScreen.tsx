import type { DrawerNavigationProp } from '@react-navigation/drawer';
import { type ParamListBase, useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { translate } from '../texts/localization';
import { BackPressWrapper } from '../ui/BackPressWrapper';
import { CustomText } from '../ui/CustomText';
import { HeaderBar } from '../ui/HeaderBar';
import { customColors } from '../ui/styleUtils';

/** Stands where the home screen will be. */
export function HomeScreen() {
  const navigation = useNavigation<DrawerNavigationProp<ParamListBase>>();
  return (
    <BackPressWrapper>
      <View style={{ flex: 1, backgroundColor: customColors.mainBackground }}>
        <HeaderBar
          leftComponent={() => <CustomText label="☰" onPress={navigation.openDrawer} />}
          title={translate('side_drawer_home')}
        />
      </View>
    </BackPressWrapper>
  );
}
