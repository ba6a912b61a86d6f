import type { SagaGenerator } from 'typed-redux-saga';
import type { SaveResult } from '../flow/serviceGroups';

export function* callVipServiceWatcher() {}

export function* vipCallAddBatch(): SagaGenerator<SaveResult> {}
