import type { ExtraCharges } from '../../gateway/availabilityRecords';
import { actionTypes } from '../../store/actionTypes';
import type { AppAction } from '../../store/appAction';
import { contained } from '../../store/contained';
import { put } from '../../store/put';
import { slice } from '../../store/slice';
import { newest } from '../../store/watch';
import { watchMember } from '../../store/watchMember';
import {
  calculateBundlePrice,
  calculatePriceArrayForEachSegmentEachPassengerType,
  calculateTotalAmount,
  generatePriceShowArrayForModal,
  type PriceDetailData,
} from '../prices/farePrices';
import { showPrice } from '../prices/showPrice';
import { readPaymentResult, retrievePnrForResult, startPayment } from './payBookingSaga';
import { getRequiredPoints } from './requiredPointsSaga';

export function* callPaymentWatcher() {
  yield* newest(actionTypes.PAY_SET_SELECTED_FLIGHT_PRICES, setSelectedFlightPrices);
  yield* newest(actionTypes.PAY_SIMPLE_DISPLAY_OPERATIONS, ({ payload }) => showPrice(payload));
  yield* newest(actionTypes.PAY_INITIALIZE_PAYMENT, startPayment);
  yield* newest(actionTypes.PAY_RETRIEVE_PAYMENT_RESULT, readPaymentResult);
  yield* newest(actionTypes.PAY_RETRIEVE_PNR, retrievePnrForResult);
  yield* watchMember(() => newest(actionTypes.PAY_REQUIRED_POINTS, getRequiredPoints));
}

/** The price of the flights that are being chosen. Where it can't be told, none stands beside them. */
function* setSelectedFlightPrices({ payload }: AppAction<'PAY_SET_SELECTED_FLIGHT_PRICES'>) {
  const priceDetailModalData = yield* contained(priceChosenFlights)(payload.extraChargesResponse);
  const totalAmount = priceDetailModalData ? calculateTotalAmount(priceDetailModalData) : Number.NaN;
  yield* put({
    type: actionTypes.PAY_SET_PRICE_DETAIL_MODAL_DATA,
    payload: { priceDetailModalData: priceDetailModalData ?? {}, totalAmount },
  });
}

function* priceChosenFlights(extraCharges: ExtraCharges) {
  const booking = yield* slice('booking');
  const { selectedCurrency } = yield* slice('payment');
  const { allPriceInfo, ticketTotalPrice } = calculatePriceArrayForEachSegmentEachPassengerType(booking);
  const priceDetailModalData: PriceDetailData = {
    ...generatePriceShowArrayForModal(allPriceInfo),
    ...(booking.bundleIndexList.length > 0 && {
      bundlePrice: calculateBundlePrice(booking, booking.adultCount + booking.childCount, selectedCurrency),
    }),
    extraCharges,
    ticketTotalPrice,
  };
  return priceDetailModalData;
}
