import { memo } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { appConstants } from '../../store/appConstants';
import { decideLangFromDevice } from '../../texts/languages';
import { CustomText, runningLine } from '../../ui/CustomText';
import { sizes } from '../../ui/normalizeSize';
import { Popup } from '../../ui/overlays/Popup';
import { Picture } from '../../ui/pictures/Picture';
import { whiteCard } from '../../ui/styleUtils';
import type { InitialState } from '../initialSlice';

/** The airline's notice while its services rest: no way leads past it. */
export const MaintenanceModal = memo(function MaintenanceModal({ maintenance }: Pick<InitialState, 'maintenance'>) {
  const { width } = useWindowDimensions();
  const lines = maintenance?.content?.label ?? [];
  return (
    <Popup isVisible={Boolean(maintenance?.status)}>
      <View
        accessibilityRole="alert"
        style={[whiteCard(4), { width: width / 1.2, alignSelf: 'center', alignItems: 'center', padding: sizes.ns_24 }]}
      >
        <Picture name="qvx_feather" size={sizes.ns_30} style={{ marginBottom: sizes.ns_18 }} />
        {(lines.length > 0 ? lines : [appConstants.MAINTENANCE_TEXT[decideLangFromDevice()]]).map((line, index) => (
          <CustomText
            key={index}
            label={line}
            fontWeight="medium"
            style={{ textAlign: 'center', lineHeight: runningLine(12) }}
          />
        ))}
      </View>
    </Popup>
  );
});
