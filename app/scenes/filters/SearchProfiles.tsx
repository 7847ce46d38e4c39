import { useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { actions } from '../../actions/actions';
import { Screen } from '../../design/Screen';
import { Size } from '../../design/tokens';
import { useAppDispatch } from '../../hooks/useAppDispatch';
import { useAppSelector } from '../../hooks/useAppSelector';
import { useProgress } from '../../hooks/useProgress';
import { useRoute } from '../../hooks/useRoute';
import { useScene } from '../../hooks/useScene';
import type { SceneProps } from '../../model/navigation/params';
import { getProfilesFiltersCount } from '../../model/search/filtersCount';
import {
  AVAILABLE_PROFILES_RECOMMENDATIONS,
  DEFAULT_SEARCH_TYPE,
  PROFILES_RECOMMENDATION,
} from '../../model/search/searchTypes';
import { selectors } from '../../selectors/selectors';
import { texts } from '../../texts/texts';
import { FlatListWithHeaderView } from '../../widgets/FlatListWithHeaderView';
import { FilterButton, FloatingButtons } from '../search/shared/FloatingButtons';
import { inPairs, ProfileRow } from '../search/shared/ProfileRow';
import { ResultsHeader } from '../search/shared/ResultsHeader';
import { useCardPress } from '../search/shared/useCardPress';
import { usePaging } from '../search/shared/usePaging';

const { api, app } = actions;

/** The sitters of one recommended group. Whoever opens it has asked for the first page. */
export function SearchProfiles({
  params: { searchType = DEFAULT_SEARCH_TYPE },
}: SceneProps<'SearchProfiles'>) {
  const testID = useScene('SearchProfiles');
  const dispatch = useAppDispatch();
  const { key } = useRoute();
  const onCardPress = useCardPress('OwnerSitterProfile');
  const isGroup = AVAILABLE_PROFILES_RECOMMENDATIONS.some((group) => group === searchType);
  const isGeneral = searchType === PROFILES_RECOMMENDATION.recommendations;
  const profilesFilters = useAppSelector(selectors.app.getSearchProfilesFilters, searchType);
  const profiles = useAppSelector(selectors.getSearchProfiles, searchType);
  const pairs = useMemo(() => inPairs(profiles), [profiles]);
  const paging = usePaging({
    isLoaded: useProgress(isGroup ? api.search.loadProfiles({ data: { id: searchType } }) : null)
      .hasSucceeded,
    held: profiles,
    total: useAppSelector(selectors.getSearchProfilesTotal, searchType),
    rows: pairs.length,
    loadPage: (page) =>
      dispatch(
        app.search.searchProfiles({ data: { searchType, id: searchType, ...page }, forceReload: true }),
      ),
  });

  const openFilters = () =>
    dispatch(
      app.navigation.modal({ scene: 'SearchProfilesFilters', params: { searchType, callerScene: key } }),
    );

  return (
    <Screen testID={testID()}>
      <FlatListWithHeaderView
        {...paging}
        bottomLoaderStyle={styles.bottomLoader}
        data={pairs}
        footerSize={Size.ButtonHeight.Base + Size.Padding.Small + Size.SafeArea.Bottom}
        headerMaxSize={HEADER_SIZE}
        headerMinSize={HEADER_SIZE}
        keyExtractor={(_, index) => String(index)}
        renderItem={({ item }) => (
          <ProfileRow
            onCardPress={onCardPress}
            pair={item}
            style={isGeneral ? styles.generalRow : styles.row}
          />
        )}
      >
        <ResultsHeader
          height={HEADER_SIZE}
          searchType={searchType}
          selectedTab="sitters"
          title={isGeneral ? texts.scene.search.recommendations.profilesRecommendations : undefined}
        />
      </FlatListWithHeaderView>
      {!isGeneral && (
        <FloatingButtons>
          <FilterButton count={getProfilesFiltersCount({ profilesFilters })} onPress={openFilters} />
        </FloatingButtons>
      )}
    </Screen>
  );
}

const { Tiny, Base, Big } = Size.Padding;
const HEADER_SIZE = Size.SafeArea.Top + Big + 2 * Base + Tiny / 2;

const styles = StyleSheet.create({
  row: { paddingTop: Base / 2 },
  generalRow: { paddingBottom: Base },
  bottomLoader: { marginBottom: Size.BottomNavigation.Height + Size.ButtonHeight.Base + 2 * Big },
});
