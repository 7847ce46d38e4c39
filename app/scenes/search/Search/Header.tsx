import { StyleSheet, View } from 'react-native';
import { actions } from '../../../actions/actions';
import type { TestID } from '../../../design/base/useTestID';
import { Palette, Size } from '../../../design/tokens';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../hooks/useAppSelector';
import type { SearchTab } from '../../../model/navigation/params/search';
import { DEFAULT_SEARCH_TYPE } from '../../../model/search/searchTypes';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { HorizontalTabBar } from '../../../widgets/HorizontalTabBar';
import { HeaderButton, type SaveButton } from '../HeaderButton';
import { useMainSearch } from '../results/useMainSearch';
import type { EditMode } from '../saved/SavedSearches';
import { SearchBox } from '../shared/SearchBox';

type Props = {
  tabs: readonly SearchTab[];
  selectedTab: SearchTab;
  onTabPress: (tab: SearchTab) => void;
  saveButton: SaveButton;
  editing: EditMode;
  /** Whether the search has opened over another page. The header then has a way back. */
  isOverPage: boolean;
  testID: TestID;
};

const placeholders = {
  listings: texts.placeholder.searchHeader,
  sitters: texts.placeholder.searchHeaderSitters,
};

/** The search box, or "Edit" for the saved searches, and the tabs below it. */
export function Header(props: Props) {
  const { tabs, selectedTab, onTabPress, saveButton, editing, isOverPage, testID } = props;
  const dispatch = useAppDispatch();
  const { canBeSaved, isMapArea } = useMainSearch();
  const placeName = useAppSelector(selectors.app.getLastPlaceSearchedName, selectedTab);
  const hasSavedSearches = useAppSelector((state) => selectors.getSavedSearchFilters(state).length > 0);
  const showsSave = selectedTab === 'listings' && canBeSaved;
  const goBack = () => dispatch(actions.app.navigation.back());
  const showsEdit = selectedTab === 'saved' && (editing.isEditing || hasSavedSearches);

  return (
    <View>
      <View style={styles.row}>
        {selectedTab !== 'saved' && (
          <SearchBox
            {...(isOverPage
              ? { icon: 'chevronLeft', iconSize: Size.Icon.Base, onIconPress: goBack }
              : { icon: 'search' })}
            opens={{ selectedTab, searchType: DEFAULT_SEARCH_TYPE }}
            style={[styles.box, showsSave && styles.beforeButton]}
            testID={testID('SearchBar', 'TouchableOpacity')}
            text={
              placeName ||
              (selectedTab === 'listings' && isMapArea ? texts.title.mapArea : placeholders[selectedTab])
            }
          />
        )}
        {isOverPage && selectedTab === 'saved' && (
          <HeaderButton small onPress={goBack} style={styles.back} text={texts.button.back} />
        )}
        {showsSave && <HeaderButton small {...saveButton} text={texts.button.save} />}
        {showsEdit && (
          <HeaderButton
            small
            onPress={editing.isEditing ? editing.end : editing.begin}
            testID={testID('Edit')}
            text={editing.isEditing ? texts.button.cancel : texts.button.edit}
            width={84}
          />
        )}
      </View>
      <HorizontalTabBar
        fullWidth
        activeTabColourFullWidth
        activeTabColour={Palette.Primary.color()}
        currentPage={tabs.indexOf(selectedTab)}
        onTabBarPress={(_, index) => onTabPress(tabs[index])}
        tabs={tabs.map((id) => ({ id, text: texts.scene.search.tabs[id] }))}
        testID={testID('SearchTabs')}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    justifyContent: 'flex-end',
    height: Size.TopNavigation.Height,
    marginTop: Size.SafeArea.Top + Size.Padding.Small,
  },
  box: { flex: 1, marginHorizontal: Size.Padding.Small },
  back: { marginRight: 'auto' },
  beforeButton: { marginRight: 0 },
});
