import type { AppAction } from '../../store/appAction';
import type { Navigation } from '../../store/navigationRef';
import type { ShownSsrItem } from '../flow/segmentPassenger';
import type { SsrActionType } from '../flow/ssrActions';
import { type ItemKind, itemKinds } from './itemKinds';

/** A flight whose offer is asked for. The key is its place among the flights. */
export type ItemLoad = { segmentId: string; key: string | number; actionType?: SsrActionType };

/** A pressed item, with its place in the list of the flight, whose place is a text */
export type ItemPress = { item: ShownSsrItem; index: number; navigation: Navigation; segmentIndex: string };

/** One unit more or less for a passenger. The item lies under the name that its kind gives it. */
export type UnitEdit = { index: number; passengerIndex: number; segmentIndex: string | number } & {
  [Kind in ItemKind as (typeof itemKinds)[Kind]['item']]?: ShownSsrItem;
};

type Carried<Role extends 'load' | 'select' | 'add' | 'remove' | 'save', Payload> = {
  [Kind in ItemKind as (typeof itemKinds)[Kind][Role]]: Payload;
};

export interface ItemPayloads
  extends Carried<'load', ItemLoad>,
    Carried<'select', ItemPress>,
    Carried<'add' | 'remove', UnitEdit>,
    Carried<'save', undefined> {}

function creatorsOf(kind: ItemKind) {
  const { item: field, ...types } = itemKinds[kind];
  const edit =
    (type: typeof types.add | typeof types.remove) =>
    (index: number, item: ShownSsrItem, passengerIndex: number, segmentIndex: string | number): AppAction => ({
      type,
      payload: { index, [field]: item, passengerIndex, segmentIndex },
    });
  return {
    load: (segmentId: string, key: string | number, actionType?: SsrActionType): AppAction => ({
      type: types.load,
      payload: { segmentId, key, actionType },
    }),
    showTab: (index: number): AppAction => ({ type: types.tab, payload: index }),
    showFirstTab: (): AppAction => ({ type: types.firstTab }),
    select: (item: ShownSsrItem, index: number, navigation: Navigation, segmentIndex: string): AppAction => ({
      type: types.select,
      payload: { item, index, navigation, segmentIndex },
    }),
    add: edit(types.add),
    remove: edit(types.remove),
  };
}

export const itemCreators = {
  CATERING: creatorsOf('CATERING'),
  VIP: creatorsOf('VIP'),
  SPEQ: creatorsOf('SPEQ'),
  PET: creatorsOf('PET'),
};
