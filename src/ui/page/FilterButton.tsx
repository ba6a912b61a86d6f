import { translate } from '../../texts/localization';
import { sizes } from '../normalizeSize';
import { PictureButton } from '../PictureButton';

/** Stands in the title bar of a list that can be narrowed. */
export const FilterButton = ({ onPress }: { onPress: () => void }) => (
  <PictureButton name="ic_filter" size={sizes.ns_18} label={translate('flight_status_filter')} onPress={onPress} />
);
