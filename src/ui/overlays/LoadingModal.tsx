import { memo } from 'react';
import { View } from 'react-native';
import { customColors } from '../styleUtils';
import { LoaderAnimation } from './LoaderAnimation';
import { Popup } from './Popup';
import { saysLoading } from './saysLoading';

/** Covers the screen while everything waits. Nothing but its owner closes it. */
export const LoadingModal = memo(function LoadingModal({
  loading,
  setOnLoadingDone,
}: {
  loading: boolean;
  setOnLoadingDone?: () => void;
}) {
  return (
    <Popup
      isVisible={loading}
      motion="fade"
      backdropColor={customColors.gradientSecondColor}
      backdropOpacity={0.5}
      // The next screen waits for it
      outDuration={100}
      onModalHide={setOnLoadingDone}
    >
      <View {...saysLoading()} style={{ alignItems: 'center' }}>
        <LoaderAnimation size={300} />
      </View>
    </Popup>
  );
});
