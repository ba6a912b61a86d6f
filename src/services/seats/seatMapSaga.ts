import type { SagaGenerator } from 'typed-redux-saga';
import type { SaveResult } from '../flow/serviceGroups';

export function* seatMapWatcher() {}

export function* seatMapCallAddBatch(_doesGoBack: boolean): SagaGenerator<SaveResult> {}

export function* seatMapCallAddBatchForCheckin(
  _doesGoBack: boolean,
  _checkAllSeatSelected: boolean,
): SagaGenerator<SaveResult> {}
