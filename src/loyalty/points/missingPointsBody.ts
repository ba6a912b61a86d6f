import type { MissingPointsBody } from '../../gateway/memberRecords';
import type { ValidationField } from '../../ui/fields/validationUtils';
import type { LoyaltyState } from '../loyaltySlice';

type ClaimForm = { flightDate: ValidationField; ticketNumber?: ValidationField; bookingNumber?: ValidationField };

/** Names a flight that brought no points by its day, and by what the chosen tab asks for. */
export function generateMissingPointsBody(
  { flightDate, ticketNumber, bookingNumber }: ClaimForm,
  tab: LoyaltyState['missingPointsSelectedTab'],
  depPort: string,
  arrPort: string,
): MissingPointsBody {
  const departureDate = flightDate.value;
  if (tab === 'ticketNumber') return { departureDate, ticketNumber: ticketNumber?.value };
  if (tab === 'booking') return { departureDate, bookingId: bookingNumber?.value };
  return { departureDate, route: { depPort, arrPort } };
}
