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

/** What a search of sitters has found, two to a row, with the means to draw it, to page through it and to filter it. */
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
