import { actions } from '../../../actions/actions';
import { Size } from '../../../design/tokens';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useMembership } from '../../../hooks/useMembership';
import { useProgress } from '../../../hooks/useProgress';
import { getProfilesFiltersCount } from '../../../model/search/filtersCount';
import { DEFAULT_SEARCH_TYPE as searchType } from '../../../model/search/searchTypes';
import { selectors } from '../../../selectors/selectors';
import { FlatListWithHeaderView } from '../../../widgets/FlatListWithHeaderView';
import { aboveFooter, FOOTER_SIZE } from '../results/sections';
import { FilterButton, FloatingButtons } from '../shared/FloatingButtons';
import { inPairs, ProfileRow } from '../shared/ProfileRow';
import { useCardPress } from '../shared/useCardPress';
import { usePaging } from '../shared/usePaging';
import { JOIN_CARD, JoinCard, withJoinCard } from './JoinCard';

const { app, api } = actions;

/** Leaves room for the hearts, which stand above their cards. */
const rowStyle = { paddingTop: Size.Padding.Base };

export function SittersTab({ hasAsked }: { hasAsked: boolean }) {
  const dispatch = useAppDispatch();
  const { isOwner, isPartialMember } = useMembership();
  const held = useAppSelector(selectors.getSearchProfiles, searchType);
  const total = useAppSelector(selectors.getSearchProfilesTotal, searchType);
  const profilesFilters = useAppSelector(selectors.getSearchProfilesFilters, searchType);
  const { hasSucceeded } = useProgress(api.search.loadProfiles({ data: { id: searchType } }));
  const onCardPress = useCardPress('OwnerSitterProfile');

  const pairs = inPairs(held);
  const paging = usePaging({
    isLoaded: hasAsked && hasSucceeded,
    held,
    total,
    rows: pairs.length,
    loadPage: (page) =>
      dispatch(
        app.search.searchProfiles({ forceReload: true, data: { id: searchType, searchType, ...page } }),
      ),
  });

  return (
    <>
      <FlatListWithHeaderView
        {...paging}
        bottomLoaderStyle={aboveFooter}
        data={isPartialMember && isOwner ? withJoinCard(pairs) : pairs}
        footerSize={FOOTER_SIZE}
        headerMaxSize={0}
        keyExtractor={String}
        renderItem={({ item }) =>
          item === JOIN_CARD ? (
            <JoinCard />
          ) : (
            <ProfileRow onCardPress={onCardPress} pair={item} style={rowStyle} />
          )
        }
      />
      <FloatingButtons aboveTabs>
        <FilterButton
          count={getProfilesFiltersCount({ profilesFilters })}
          onPress={() =>
            dispatch(app.navigation.modal({ scene: 'SearchProfilesFilters', params: { searchType } }))
          }
        />
      </FloatingButtons>
    </>
  );
}
