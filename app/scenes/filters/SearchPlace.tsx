/*
 * Searches places by text or near the phone and applies the chosen one to the search of the
 * selected tab. A key press changes `typed` at once, and after a pause `searchedText` follows,
 * from which the request is derived on the next render. The replies land in the store, whose
 * places fill the list, while "Anywhere" is a separate row above it. A choice first stores the
 * last searched place, which prefills the field next time, and then starts the search, except on
 * the tab that has none.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { actions } from '../../actions/actions';
import { Body } from '../../design/Body';
import { Border } from '../../design/Border';
import { IconButton } from '../../design/IconButton';
import { KeyboardScreen } from '../../design/KeyboardScreen';
import { Row } from '../../design/Row';
import { Touchable } from '../../design/Touchable';
import { Font, Palette, Size } from '../../design/tokens';
import { uiConstants } from '../../design/uiConstants';
import { debounce } from '../../design/utilities';
import { useAppDispatch } from '../../hooks/useAppDispatch';
import { useAppSelector } from '../../hooks/useAppSelector';
import { useLoadOnce } from '../../hooks/useLoad';
import { useProgress } from '../../hooks/useProgress';
import { useRoute } from '../../hooks/useRoute';
import { useScene } from '../../hooks/useScene';
import type { SceneProps } from '../../model/navigation/params';
import { locationName, locationType } from '../../model/places';
import { DEFAULT_FEATURE_CODES } from '../../model/search/options';
import { type DeviceLocation, positionOf } from '../../model/search/position';
import { DEFAULT_SEARCH_TYPE } from '../../model/search/searchTypes';
import { DEFAULT_DISTANCE, type LastPlace, type Place } from '../../model/search/storedFilters';
import { selectors } from '../../selectors/selectors';
import { texts } from '../../texts/texts';
import { FlatListWithHeaderView } from '../../widgets/FlatListWithHeaderView';
import { NavigationHeaderView } from '../../widgets/NavigationHeader';

const { api, app } = actions;

/**
 * Either a place or the word 'worldwide', which stands for "Anywhere".
 */
type Item = LastPlace['item'];

/** In ms: a request is sent once the member hasn't typed for this long. */
const TYPING_PAUSE = 250;

/**
 * `placeholder` is a key of `texts.placeholder`. A null `searchAt` means that a choice on this tab
 * is stored but starts no search.
 */
const TABS = {
  listings: { placeholder: 'searchHeader', searchAt: app.search.updateSearchListingFiltersLocation },
  sitters: { placeholder: 'searchHeaderSitters', searchAt: app.search.updateSearchProfilesFiltersLocation },
  saved: { placeholder: 'search', searchAt: null },
} as const;

/** All texts share one request status. An earlier text's reply must neither prevent the next load nor hide its progress. */
const OPTIONS = { forceReload: true, shadowUpdate: false } as const;

/** Loads the places that match the text or, without a text, those near the phone. */
function loadPlacesFor(search: string, phone: DeviceLocation, hasTyped: boolean) {
  // Falsy as long as no usable position is known, which the next lines rely on.
  const position = positionOf(phone);
  // A text always outranks the position: with 'Bath' in the field the phone's whereabouts don't
  // matter.
  if (!search && position) return api.search.loadNearest({ ...OPTIONS, filters: { ...position } });
  // On opening with an empty field and no position, nothing is loaded. If the member has cleared
  // the field, the search runs with '' instead, so the list doesn't keep the matches of the
  // deleted text.
  if (!search && !hasTyped) return null;
  return api.search.loadPlaces({ ...OPTIONS, filters: { search, 'featureCode[]': DEFAULT_FEATURE_CODES } });
}

/** Lets a member choose the place around which sits or sitters are searched. */
export function SearchPlace({ params: { selectedTab, searchType, callerScene } }: SceneProps<'SearchPlace'>) {
  const testID = useScene('SearchPlace');
  const dispatch = useAppDispatch();
  const route = useRoute();
  // The last place is kept per tab, so each tab has its own prefilled text.
  const lastSearched = useAppSelector(selectors.app.getLastPlaceSearchedName, selectedTab);
  const places = useAppSelector(selectors.getSearchPlaces);
  const phone = useAppSelector(selectors.app.getLocation);
  // Kept in state to hold the value from the first render. `choose` changes the last searched name
  // in the store, and the field and its request mustn't follow that.
  const [prefilled] = useState(lastSearched ?? '');
  // `typed` and `searchedText` are null until the first key press. `searchedText` follows `typed` once the typing pauses.
  const [typed, setTyped] = useState<string | null>(null);
  const [searchedText, setSearchedText] = useState<string | null>(null);
  // Made once per mounted scene. A new debounce on each render would have its own timer, and every
  // key press would then lead to a request.
  const [searchAfterPause] = useState(() => debounce(setSearchedText, TYPING_PAUSE));
  // The effect returns `cancel` as its cleanup, so a pending pause can't set state after the scene
  // is gone.
  useEffect(() => searchAfterPause.cancel, [searchAfterPause]);

  // Not with `useLoad`, which repeats its loads when the member returns. Android would ask for the permission each time.
  useEffect(() => {
    dispatch(app.getLocation());
  }, [dispatch]);
  // Example: the field opens with Bath, so Bath is loaded with `hasTyped` false. After 'Lon' is
  // typed, `searchedText` stays null and the request remains the one for Bath, until 250 ms later
  // it becomes 'Lon'. An emptied field gives '', which `??` keeps instead of returning to Bath.
  const load = loadPlacesFor(searchedText ?? prefilled, phone, searchedText !== null);
  // Until the reply arrives, the places in the store belong to another text.
  const searchState = useLoadOnce(load, useProgress(load).hasSucceeded);
  // Without a request there is nothing to wait for, so the list gets no load state.
  const loadState = load ? searchState : undefined;
  // "Anywhere" is hidden while the member searches for a place, unless no place was found.
  const isSearchDone = typed === searchedText && loadState !== 'loading';
  // Example: at 'Lon' `searchedText` is still null, so the row is hidden. It stays hidden while
  // the request runs and returns if that fails or finds nothing. An untouched or emptied field
  // always offers it, since both null and '' are falsy.
  const offersAnywhere = !typed || (isSearchDone && (loadState === 'failed' || places.length === 0));
  const { placeholder, searchAt } = TABS[selectedTab];

  // Handles places and "Anywhere" alike. For the latter, `place` and `distance` are undefined.
  function choose(item: Item) {
    const place = item === 'worldwide' ? undefined : item;
    // A distance makes sense only around a place, so "Anywhere" gets none.
    const distance = place && DEFAULT_DISTANCE;
    const search = locationName(place, true);
    // Stored for each tab and before the early return below, so the saved tab remembers its place
    // too.
    dispatch(
      app.search.updateLastPlaceSearched({ data: { searchType: selectedTab, search, item, distance } }),
    );
    if (!searchAt) return;
    // `place` and `distance` are passed even when undefined. The tests expect that "Anywhere"
    // drops the earlier country but keeps filters such as `carIncluded`.
    const data = {
      id: searchType,
      initialSearchType: searchType,
      searchType: DEFAULT_SEARCH_TYPE,
      place,
      distance,
    };
    // Without a caller, the search is tied to this scene's own key.
    dispatch(searchAt({ callerScene: callerScene ?? route.key, data, forceReload: true }));
  }

  // Used for the rows of the list as well as for the header, so that "Anywhere" looks and acts
  // like a place.
  const renderRow = (item: Item) => (
    <PlaceRow item={item} onPress={() => choose(item)} testID={testID('SearchResultsItem', 'Touchable')} />
  );

  // Taps have to be handled while the keyboard is open, hence `keyboardShouldPersistTaps`:
  // otherwise the first tap on a row would merely close the keyboard. Row keys are built from the
  // tab and the index, so a row is reused for whatever place takes its position and mustn't hold
  // state of its own.
  return (
    <KeyboardScreen testID={testID()}>
      <FlatListWithHeaderView<Place>
        data={places}
        footerSize={Size.ButtonHeight.Base}
        headerMaxSize={HEADER_SIZE}
        loadState={loadState}
        onRetry={() => load && dispatch(load)}
        keyboardShouldPersistTaps="always"
        keyExtractor={(_, index) => `${selectedTab}-${index}`}
        // "Anywhere" isn't part of `data`, because it is offered even while the places are loading, or if they can't be loaded.
        ListHeaderComponent={offersAnywhere ? renderRow('worldwide') : null}
        renderItem={({ item }) => renderRow(item)}
        testID={testID('LocationList', 'FlatList')}
      >
        <NavigationHeaderView leftIconDisabled rightIconDisabled borderOpacity={0} style={styles.header}>
          <View style={styles.box}>
            <IconButton
              grey
              noBorder
              secondary
              square
              icon="chevronLeft"
              onPress={() => dispatch(app.navigation.back())}
              size={BOX_HEIGHT - 2}
            />
            <TextInput
              autoFocus
              selectTextOnFocus
              allowFontScaling={false}
              aria-label={texts.placeholder[placeholder]}
              autoCorrect={false}
              onChangeText={(text) => {
                // Updates the field at once, since it is a controlled input. Set after the pause,
                // the letters would lag behind the typing.
                setTyped(text);
                // Each call restarts the pause, so only the latest text becomes `searchedText`.
                searchAfterPause(text);
              }}
              placeholder={texts.placeholder[placeholder]}
              placeholderTextColor={Grey.color()}
              spellCheck={false}
              style={styles.field}
              testID={testID('PlaceSearch', 'TextInput')}
              underlineColorAndroid={uiConstants.TRANSPARENT}
              value={typed ?? prefilled}
            />
          </View>
        </NavigationHeaderView>
      </FlatListWithHeaderView>
    </KeyboardScreen>
  );
}

/**
 * One row of the list: the name in bold and, if known, the region and the kind of place below it.
 */
function PlaceRow({ item, onPress, testID }: { item: Item; onPress: () => void; testID?: string }) {
  const place = item === 'worldwide' ? undefined : item;
  // Also called without a place, so `locationType` has to accept undefined.
  const kind = locationType(place);
  // The second line is left out if there is neither a region nor a kind. `Boolean` keeps an empty
  // string from being rendered outside a text element, which React Native doesn't allow.
  return (
    <Touchable
      activeOpacity={uiConstants.OPACITY}
      onPress={onPress}
      accessibilityRole="button"
      testID={testID}
    >
      <View style={styles.row}>
        <Body bold darkGrey>
          {place ? locationName(place, true) : texts.title.anywhere}
        </Body>
        {Boolean(place?.admin1Name || kind) && (
          <Row space style={styles.subtitles}>
            <Body flex grey small lines={1}>
              {place?.admin1Name}
            </Body>
            <Body grey small>
              {kind}
            </Body>
          </Row>
        )}
      </View>
      <Border lightGrey style={styles.line} />
    </Touchable>
  );
}

/**
 * The component above may use these constants because it reads them when it renders, after the
 * module has loaded. `styles` is built during loading, so it has to stay below them.
 */
const { Grey } = Palette.Utility;
const { Small, Base, Big, Tiny } = Size.Padding;
/**
 * Includes the safe area at the top, as the header reaches up to the edge of the screen.
 */
const HEADER_SIZE = Size.SafeArea.Top + Big + Base + Tiny / 2;
/**
 * What remains of the header under its top padding of safe area plus `Small`, so the box ends
 * exactly at the header's lower edge. Change that padding and this sum together.
 */
const BOX_HEIGHT = HEADER_SIZE - Size.SafeArea.Top - Small;

/**
 * `minWidth: 0` lets the field shrink beside the back button, and the zero `outlineWidth` removes
 * the focus outline on the web.
 */
const styles = StyleSheet.create({
  header: { height: HEADER_SIZE, paddingTop: Size.SafeArea.Top + Small, paddingHorizontal: Small },
  box: {
    // Above the header's own row of buttons, which is empty.
    zIndex: 2,
    height: BOX_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Grey.color(900),
  },
  field: {
    flex: 1,
    minWidth: 0,
    alignSelf: 'stretch',
    paddingVertical: 0,
    paddingRight: Tiny,
    color: Grey.color(900),
    fontSize: Font.Body.size(),
    outlineStyle: 'solid',
    outlineWidth: 0,
    ...Font.GetPlatformFontFamilyAndWeight(),
  },
  row: { paddingHorizontal: Base, paddingVertical: Small },
  subtitles: { gap: Small },
  line: { marginHorizontal: Base },
});
