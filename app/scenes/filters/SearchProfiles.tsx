/*
 * Shows the sitters of one search type as a paged list of rows under a header. The rows, the
 * paging handlers, the row renderer and the filter button's props all come from useProfileResults,
 * so the scene itself decides just layout and title. The general recommendations differ from the
 * other search types: they get a title of their own, other row spacing and no filter button.
 */
import { StyleSheet } from 'react-native';
import { Screen } from '../../design/Screen';
import { Size } from '../../design/tokens';
import { useRoute } from '../../hooks/useRoute';
import { useScene } from '../../hooks/useScene';
import type { SceneProps } from '../../model/navigation/params';
import {
  AVAILABLE_PROFILES_RECOMMENDATIONS,
  DEFAULT_SEARCH_TYPE,
  PROFILES_RECOMMENDATION,
} from '../../model/search/searchTypes';
import { texts } from '../../texts/texts';
import { FlatListWithHeaderView } from '../../widgets/FlatListWithHeaderView';
import { FilterButton, FloatingButtons } from '../search/shared/FloatingButtons';
import { ResultsHeader } from '../search/shared/ResultsHeader';
import { useProfileResults } from '../search/shared/useProfileResults';

/**
 * The sitters of one recommended group. The first page must be requested by whatever opens the scene. Nothing in the app
 * opens it yet.
 */
export function SearchProfiles({
  params: { searchType = DEFAULT_SEARCH_TYPE },
}: SceneProps<'SearchProfiles'>) {
  const testID = useScene('SearchProfiles');
  const { key } = useRoute();
  // A search type outside the list of groups is still shown; the flag only tells the hook which
  // kind it is dealing with.
  const isGroup = AVAILABLE_PROFILES_RECOMMENDATIONS.some((group) => group === searchType);
  const isGeneral = searchType === PROFILES_RECOMMENDATION.recommendations;
  const { pairs, paging, renderPair, filterButton } = useProfileResults(searchType, isGroup, key);

  return (
    <Screen testID={testID()}>
      <FlatListWithHeaderView
        {...paging}
        bottomLoaderStyle={styles.bottomLoader}
        data={pairs}
        footerSize={Size.ButtonHeight.Base + Size.Padding.Small + Size.SafeArea.Bottom}
        headerMaxSize={HEADER_SIZE}
        keyExtractor={(_, index) => String(index)}
        renderItem={({ item }) => renderPair(item, isGeneral ? styles.generalRow : styles.row)}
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
          <FilterButton {...filterButton} />
        </FloatingButtons>
      )}
    </Screen>
  );
}

/**
 * These constants can stand below the component because it reads them when it renders, after the
 * whole module has been evaluated.
 */
const { Tiny, Base, Big } = Size.Padding;
/**
 * The list and the header inside it both receive this number. If they differed, the space that the
 * list reserves would no longer match the header's height.
 */
const HEADER_SIZE = Size.SafeArea.Top + Big + 2 * Base + Tiny / 2;

const styles = StyleSheet.create({
  row: { paddingTop: Base / 2 },
  generalRow: { paddingBottom: Base },
  bottomLoader: { marginBottom: Size.BottomNavigation.Height + Size.ButtonHeight.Base + 2 * Big },
});
