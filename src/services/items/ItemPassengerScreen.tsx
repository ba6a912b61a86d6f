/*
 * Shows the pressed item's price and, below it, the passengers who can take it, in a sheet. The
 * sheet only pops the screen when closed; the units are changed by PassengerUnits at each press.
 */
import { useNavigation, useRoute } from '@react-navigation/native';
import type { Navigation } from '../../store/navigationRef';
import { translate } from '../../texts/localization';
import { CustomText } from '../../ui/CustomText';
import { PassengerSheet, PlainPrice } from '../flow/PassengerSheet';
import type { ItemKind } from './itemKinds';
import { type ItemParams, PassengerUnits } from './PassengerUnits';

/** Who takes the pressed item? */
export function ItemPassengerScreen({ kind }: { kind: ItemKind }) {
  const navigation = useNavigation<Navigation>();
  // The cast isn't checked at run time: whoever navigates here must pass item, index and
  // segmentIndex.
  const params = useRoute().params as ItemParams;
  const header = (
    <>
      <PlainPrice price={params.item.price} />
      <CustomText label={translate('ssr_per_service')} fontSize={11} fontWeight="light" />
    </>
  );
  return (
    <PassengerSheet header={header} footerText={translate('ssr_apply')} onClosed={() => navigation.pop()}>
      <PassengerUnits kind={kind} {...params} />
    </PassengerSheet>
  );
}
