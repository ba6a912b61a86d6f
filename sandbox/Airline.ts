import type { Booking } from './bookings/Booking.ts';
import { openBookings } from './bookings/openBookings.ts';
import type { Phone } from './bookings/phones.ts';
import type { Paper } from './checkin/documents.ts';
import type { Clock } from './clock.ts';
import { createClock, type Moment } from './clock.ts';
import { type Content, createContent } from './content/content.ts';
import type { Conversation } from './desk/conversations.ts';
import type { LoggedRequest } from './desk/desk.ts';
import type { Member, Relationship } from './members/Member.ts';
import { openMembers, openRelationships } from './members/openMembers.ts';
import type { Session } from './members/sessions.ts';
import { plainWorld } from './network/plainWorld.ts';
import { quilvaraWorld } from './network/quilvaraWorld.ts';
import type { World } from './network/World.ts';
import type { Payment } from './payment/payments.ts';
import type { Plan } from './steering/plans.ts';

/** Everything that one airline knows. Each room keeps its own part. */
export type Airline = {
  clock: Clock;
  world: World;
  conversations: Map<string, Conversation>;
  /** By reference */
  bookings: Map<string, Booking>;
  /** By leg, what was booked since the start */
  seatsSold: Map<string, number>;
  /** In the order in which they began */
  payments: Payment[];
  phones: Map<string, Phone>;
  /** By membership number */
  members: Map<string, Member>;
  relationships: Relationship[];
  sessions: Map<string, Session>;
  content: Content;
  /** Those that have a short one, which names their place here */
  links: string[];
  /** The document that the next photo shows */
  paper?: Paper;
  plans: Plan[];
  log: LoggedRequest[];
};

const worlds = { quilvara: quilvaraWorld, plain: plainWorld };

export type Start = { world?: keyof typeof worlds; now?: Moment };

export function openAirline({ world = 'quilvara', now }: Start = {}): Airline {
  if (!Object.hasOwn(worlds, world)) throw new Error(`There is no world "${world}"`);
  const place = { clock: createClock(now), world: worlds[world] };
  return {
    ...place,
    conversations: new Map(),
    bookings: openBookings(place),
    seatsSold: new Map(),
    payments: [],
    phones: new Map(),
    members: openMembers(place.clock),
    relationships: openRelationships(place.clock),
    sessions: new Map(),
    content: createContent(worlds[world]),
    links: [],
    plans: [],
    log: [],
  };
}
