/*
 * Lists the services offered for the conversation's booking, leg by leg. Both entry points check
 * the query and give `offers` a condition, which it applies to the catalogue together with each
 * service's own rule for the leg. What a COMFORT bundle holds appears in a second list as well,
 * without a price.
 */
import type { SsrAvailability, SsrItem } from '../../src/gateway/serviceRecords.ts';
import { legsOf, seatsTaken } from '../bookings/Booking.ts';
import { livingBooking } from '../bookings/retrieve.ts';
import type { ConversationVisit } from '../desk/Call.ts';
import { wrongField } from '../desk/Refusal.ts';
import { oneOf } from '../desk/shapes.ts';
import { price } from '../network/money.ts';
import { bundleHolds, type Service, services } from './catalogue.ts';

const groups: Record<string, Service['type']> = {
  CATERING: 'CATERING',
  VIP: 'VIP',
  SPEQ: 'SPEQ',
  PET: 'PET',
  OBAG: 'OBAG',
  WCH: 'OTH',
};

export function allOffers(visit: ConversationVisit): SsrAvailability[] {
  oneOf('false')(visit.query.get('seatMap'), 'seatMap');
  return offers(visit, () => true);
}

export function groupOffers(visit: ConversationVisit): SsrAvailability[] {
  const type = groups[visit.query.get('group') ?? ''];
  if (!type) throw wrongField('group', `group must be one of ${Object.keys(groups)}`);
  // `sellType` may be left out; if given, it must be FREE and narrows the group to services marked
  // free.
  const freeOnly = visit.query.has('sellType') && oneOf('FREE')(visit.query.get('sellType'), 'sellType');
  return offers(visit, (service) => service.type === type && (!freeOnly || service.free === true));
}

/** One entry a leg, in travel order; empty where nothing is offered */
function offers({ airline: { world }, conversation }: ConversationVisit, wanted: (service: Service) => boolean) {
  const booking = livingBooking(conversation);
  // A seat is neither free nor priced here, as its cost depends on the choice, so it gets
  // `needPayment` without a `price`.
  const item = ({ code, type, explanation, euros, free = false, most }: Service, isBundle: boolean): SsrItem => ({
    code,
    ssrType: type,
    group: type,
    explanation,
    quantityPerPass: most,
    ...(euros && !isBundle && { price: price(world, euros, booking.currency) }),
    free: free || isBundle,
    isBundle,
    needPayment: !free && !isBundle,
  });
  return legsOf(booking).map((leg) => {
    const here = services.filter((service) => wanted(service) && (service.on?.(world, leg) ?? true));
    const bundled = here.filter(({ code }) => bundleHolds(booking, leg.id, code));
    return {
      segmentId: leg.id,
      availSsrs: here.map((service) => item(service, false)),
      bundleSsrs: bundled.map((service) => {
        const held = booking.services.filter(
          ({ code, segmentId, isBundle }) => code === service.code && segmentId === leg.id && isBundle,
        );
        // True once as many bundled items are held as `seatsTaken` gives: where that is two, two
        // seats are enough and one meal isn't.
        return { ...item(service, true), bundleSelected: held.length >= seatsTaken(booking) };
      }),
    };
  });
}
