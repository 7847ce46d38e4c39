import { useMemo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { actions } from '../../../actions/actions';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { usePages } from '../../../hooks/usePages';
import { getProfilesFiltersCount } from '../../../model/search/filtersCount';
import { lists } from '../../../selectors/lists';
import { selectors } from '../../../selectors/selectors';
import { inPairs, type ProfilePair, ProfileRow } from './ProfileRow';
import { useCardPress } from './useCardPress';

const { app, api } = actions;

/**
 * The results of a search for sitters, two in a row, with what a scene needs to render them, to load further pages and to
 * filter them.
 */
export function useProfileResults(searchType: string, hasRequested: boolean, callerScene?: string) {
  const dispatch = useAppDispatch();
  const profiles = useAppSelector(selectors.getSearchProfiles, searchType);
  const profilesFilters = useAppSelector(selectors.getSearchProfilesFilters, searchType);
  const onCardPress = useCardPress('OwnerSitterProfile');

  const pairs = useMemo(() => inPairs(profiles), [profiles]);
  const paging = usePages({
    list: (state) => lists.profiles(state, searchType),
    load: hasRequested ? api.search.loadProfiles({ data: { id: searchType } }) : null,
    rows: pairs,
    createLoad: (page) =>
      app.search.searchProfiles({ forceReload: true, data: { id: searchType, searchType, ...page } }),
  });

  const renderPair = (pair: ProfilePair, style: StyleProp<ViewStyle>) => (
    <ProfileRow onCardPress={onCardPress} pair={pair} style={style} />
  );

  const filterButton = {
    count: getProfilesFiltersCount({ profilesFilters }),
    onPress: () =>
      dispatch(app.navigation.modal({ scene: 'SearchProfilesFilters', params: { searchType, callerScene } })),
  };

  return { pairs, paging, renderPair, filterButton };
}
