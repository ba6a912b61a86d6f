import type { SagaGenerator } from 'typed-redux-saga';
import type { SaveResult } from '../flow/serviceGroups';

export function* callPetServiceWatcher() {}

export function* petCallAddBatch(): SagaGenerator<SaveResult> {}
