import type { SagaGenerator } from 'typed-redux-saga';
import type { SaveResult } from '../flow/serviceGroups';

export function* callSpeqServiceWatcher() {}

export function* speqCallAddBatch(): SagaGenerator<SaveResult> {}
