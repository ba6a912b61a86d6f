import type { PushMessage } from '../platform/push';
import type { ActionType } from './actionTypes';
import type { Slices } from './rootReducer';
import type { PayloadsOf } from './sliceReducer';

type AllOf<Union> = (Union extends unknown ? (each: Union) => void : never) extends (all: infer All) => void
  ? All
  : never;

/** From every action type that a slice answers to its payload. */
type Payloads = AllOf<{ [Key in keyof Slices]: PayloadsOf<Slices[Key]> }[keyof Slices]>;

type Reduced = {
  [Type in keyof Payloads]: unknown extends Payloads[Type]
    ? { type: Type; payload?: Payloads[Type] }
    : { type: Type; payload: Payloads[Type] };
}[keyof Payloads];

/** For workflows only: their handlers say what they take. */
type Handled = {
  type: Exclude<ActionType, keyof Payloads>;
  // biome-ignore lint/suspicious/noExplicitAny: each handler has its own payload
  payload?: any;
};

/** A push message that arrived while no screen was shown comes outside the payload. */
type Recorded = { type: 'FB_INSERT_NOTIFICATION'; remoteMessageFromBack: PushMessage; onRecorded?: () => void };

/** What is dispatched. The compiler knows what each slice expects. */
export type AppAction = Reduced | Handled | Recorded;
