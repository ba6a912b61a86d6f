import { UnreadableAnswer } from '../gateway/GatewayError';
import { isList, isRecord } from '../platform/storage';

/** The entries of an answer that is to be a list. An odd one drops out, the others stay. */
export function recordsIn<Entry extends object>(answer: readonly Entry[]): Entry[] {
  if (!isList<Entry>(answer)) throw new UnreadableAnswer();
  return answer.filter(isRecord<Entry>);
}
