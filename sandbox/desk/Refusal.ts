import { settings } from '../../src/platform/settings.ts';
import type { TextKey } from '../../src/texts/enTranslations.ts';

/** Only what the app has a text for; a full stop may follow. */
export type Message = TextKey | `${TextKey}.`;

type Details = { source?: string; message?: Message; args?: (string | number)[]; hint?: string };

/** How every wrong call is answered. `hint` is for developers; travellers read `message` with `args` in its gaps. */
export class Refusal extends Error {
  readonly status: number;
  readonly answer: object;

  constructor(status: number, error: string, { source, message, args = [], hint }: Details) {
    super(message ?? hint);
    this.status = status;
    this.answer = {
      error,
      source: source ?? settings.peers.reservationErrorSource,
      detail: { message: message ?? '', args },
      hint,
    };
  }
}

/** The desk itself refuses: the call never reaches the reservation system. */
export const notForUs = (status: number, error: string, hint: string) =>
  new Refusal(status, error, { source: 'GATEWAY', hint });

/** A field or header is missing, misspelt or of a wrong form. */
export const wrongField = (field: string, hint: string) =>
  new Refusal(400, 'ERR007', {
    message: '{0} should be set properly. Please check and try again',
    args: [field],
    hint,
  });

/** The call is well formed, but a rule of the airline forbids it. */
export const againstRule = (message: Message, ...args: (string | number)[]) =>
  new Refusal(400, 'ERR003', { message, args });

/** The same for the rules that have a code of their own */
export const againstCodedRule = (
  error:
    | 'CHECK_PAX_SSR_COUNT'
    | 'SSR_CANNOT_BE_FOUND'
    | 'CHECK_FLIGHT_FOR_SSR_LIMIT'
    | 'GET_EXPECTED_SEAT_SEAT_EMPTY_ERROR',
  message: Message,
  ...args: (string | number)[]
) => new Refusal(400, error, { message, args });

export const notFound = (what: string) => new Refusal(404, 'ERR013', { message: '{0} is not found', args: [what] });
