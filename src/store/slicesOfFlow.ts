import type { RootState } from './rootReducer';

type Merge<Slice extends keyof RootState> = (then: RootState, now: RootState) => RootState[Slice];

/**
 * The slices that aren't the flow's alone. The traveller's own settings and the phone's lists are everybody's, and stay
 * as they are by now. All others belong to the flow: it finds them as it left them.
 */
const shared: { [Slice in keyof RootState]?: 'everybody' | Merge<Slice> } = {
  port(then, now) {
    // The claim for miles is the member's
    const { showPortList, configDefaultDepPort, missingPointsDepPortList, missingPointsArrPortList } = now.port;
    return { ...then.port, showPortList, configDefaultDepPort, missingPointsDepPortList, missingPointsArrPortList };
  },
  checkin: (then, now) => ({ ...then.checkin, cachedBoardingPassList: now.checkin.cachedBoardingPassList }),
  initial(then, now) {
    const { mainInfoModalText, mainInfoModalVisibility, mainInfoModalType } = then.initial;
    // Why the flow above was closed matters more
    if (now.initial.mainInfoModalVisibility) return now.initial;
    return { ...now.initial, mainInfoModalText, mainInfoModalVisibility, mainInfoModalType };
  },
  firebase: (then, now) => ({ ...now.firebase, dynamicLink: then.firebase.dynamicLink }),
  loyalty: 'everybody',
  normalize: 'everybody',
  pointsOfSale: 'everybody',
};

/** The state of a flow whose own slices are those of `then`, with everybody's of `now` */
export function slicesOfFlow(then: RootState, now: RootState): RootState {
  const others = Object.entries(shared).map(([slice, merge]) => [
    slice,
    typeof merge === 'function' ? merge(then, now) : now[slice as keyof RootState],
  ]);
  return { ...then, ...Object.fromEntries(others) };
}
