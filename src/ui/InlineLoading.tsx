import { memo } from 'react';
import { View } from 'react-native';
import { translate } from '../texts/localization';
import { CirclingPlane } from './LoaderAnimation';
import { normalizeSize } from './normalizeSize';
import { flexHelper } from './styleUtils';

/** Stands where content will be. Its place stays when it goes. */
export const InlineLoading = memo(function InlineLoading({
  isVisible,
  isWhite,
}: {
  isVisible: boolean;
  isWhite?: boolean;
}) {
  return (
    <View style={flexHelper.centering}>
      {isVisible && (
        <View accessible accessibilityRole="progressbar" accessibilityLabel={translate('spoken_loading')}>
          <CirclingPlane size={normalizeSize(30)} isWhite={isWhite} />
        </View>
      )}
    </View>
  );
});
