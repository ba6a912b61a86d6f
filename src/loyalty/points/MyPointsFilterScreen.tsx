import type { Navigation } from '../../store/navigationRef';
import { useActions, useSlices } from '../../store/useStore';
import { translate } from '../../texts/localization';
import { PeriodSheet } from '../PeriodSheet';

/** Narrows the points to those of a period. */
export function MyPointsFilterScreen({ navigation }: { navigation: Navigation }) {
  const period = useSlices(({ loyalty }) => loyalty.myPointsValidationModel);
  const { lyDateMyPointsValueChanged, lyGetMyPoints } = useActions();
  return (
    <PeriodSheet
      // The content service may send the "&" as it's written in web pages
      title={translate('header_my_points').replace('amp;', '')}
      period={period}
      labels={{
        startDate: translate('loyalty_my_points_start_date_input'),
        endDate: translate('loyalty_my_points_end_date_input'),
        select: translate('loyalty_my_points_select'),
        search: translate('loyalty_my_points_search'),
      }}
      onChange={lyDateMyPointsValueChanged}
      onSearch={() => lyGetMyPoints(navigation, 'MyPointsFilterScreen')}
      onClosed={() => navigation.pop()}
    />
  );
}
