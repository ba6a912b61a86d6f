import type { Clock } from './clock.ts';
import { createClock, type Moment } from './clock.ts';
import { type Content, createContent } from './content/content.ts';
import type { Conversation } from './desk/conversations.ts';
import type { LoggedRequest } from './desk/desk.ts';
import type { Session } from './members/sessions.ts';
import { plainWorld } from './network/plainWorld.ts';
import { quilvaraWorld } from './network/quilvaraWorld.ts';
import type { World } from './network/World.ts';
import type { Plan } from './steering/plans.ts';

/** Everything that one airline knows. Each room keeps its own part. */
export type Airline = {
  clock: Clock;
  world: World;
  conversations: Map<string, Conversation>;
  /** By leg, what was booked since the start */
  seatsSold: Map<string, number>;
  sessions: Map<string, Session>;
  content: Content;
  plans: Plan[];
  log: LoggedRequest[];
};

const worlds = { quilvara: quilvaraWorld, plain: plainWorld };

export type Start = { world?: keyof typeof worlds; now?: Moment };

export function openAirline({ world = 'quilvara', now }: Start = {}): Airline {
  if (!Object.hasOwn(worlds, world)) throw new Error(`There is no world "${world}"`);
  return {
    clock: createClock(now),
    world: worlds[world],
    conversations: new Map(),
    seatsSold: new Map(),
    sessions: new Map(),
    content: createContent(worlds[world]),
    plans: [],
    log: [],
  };
}
