import type { UnpricedCampaign } from '../../app/initialSlice';
import { actionTypes } from '../../store/actionTypes';
import { put } from '../../store/put';
import { translate } from '../../texts/localization';

const unpriced = (): UnpricedCampaign => ({
  id: 0,
  country: '',
  from: 'TUN',
  image: 'img_tunis',
  title: translate('hardcoded_campaign_title'),
});

export function* getBestPrices() {
  yield* put({
    type: actionTypes.SET_BEST_PRICE_CAMPAIGN,
    payload: { isBestPriceActive: false, bestPriceList: [unpriced()] },
  });
}

export function* searchFromBestPrice() {}
