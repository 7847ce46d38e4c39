import { useEffect, useEffectEvent } from 'react';
import type { Store } from 'redux';
import { actions } from '../actions/actions';
import { ACTIONS_CONFIG_CACHE, type ApiAction, type AppAction } from '../actions/actionTypes';
import { noteAbsence } from '../actions/requests/overtaking';
import { QUIETLY } from '../actions/requests/quietly';
import { getMembershipType } from '../model/membership';
import { selectors } from '../selectors/selectors';
import type { RootState } from '../store/types';

type Load = ApiAction | AppAction<object>;

const drawn = new Set<() => readonly Load[]>();

/** What is drawn is loaded again when the member comes back from the site. `useLoad` sees to it for all that it asks for. */
export function useReturnFromSite(getLoads: () => readonly Load[]) {
  const latest = useEffectEvent(getLoads);
  useEffect(() => {
    const get = () => latest();
    drawn.add(get);
    return () => void drawn.delete(get);
  }, []);
}

/** Some scenes make what they show, where it isn't there yet. */
const isChange = ({ type }: Load) => (ACTIONS_CONFIG_CACHE.get(type)?.verb ?? 'GET') !== 'GET';

/**
 * On a page of the site that holds their own records members may have changed any of them. What they are known by and
 * what shows is loaded again at once, and all else when it is next asked for.
 */
export function returnFromSite({ getState, dispatch }: Store<RootState>) {
  noteAbsence();
  const { account, owner, sitter } = actions.api;
  const { isOwner, isSitter } = getMembershipType(selectors.getAccountCurrentMembershipPlan(getState()));
  const ofMember = [
    account.load(),
    ...(isSitter ? [sitter.loadProfile()] : []),
    ...(isOwner ? [owner.loadListings()] : []),
  ];
  const shown = [...drawn].flatMap((getLoads) => getLoads()).filter((load) => !isChange(load));
  const loads = [...ofMember, ...shown].map(({ forceReload: _, shadowUpdate: __, ...load }) => load);
  const distinct = new Map(loads.map((load) => [JSON.stringify(load), load]));
  for (const load of distinct.values()) dispatch({ ...load, ...QUIETLY });
}
