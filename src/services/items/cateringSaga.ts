import type { SagaGenerator } from 'typed-redux-saga';
import type { SaveResult } from '../flow/serviceGroups';

export function* callCateringWatcher() {}

export function* cateringCallAddBatch(): SagaGenerator<SaveResult> {}
