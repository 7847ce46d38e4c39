/*
 * Hosts the map of a search and tells its opener, on leaving, if an area has replaced the chosen
 * place. It shows the loading state until the results are present and current, and from then on
 * keeps ResultsMap mounted. A search that had already failed when the scene opened is run again.
 * ResultsMap reports a replaced place through a callback that sets a ref, which both close and the
 * cleanup on unmount read.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { actions } from '../../../actions/actions';
import { Screen } from '../../../design/Screen';
import { Palette, Size } from '../../../design/tokens';
import { uiConstants } from '../../../design/uiConstants';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useLoadOnce, useMountedLoads } from '../../../hooks/useLoad';
import { useLoadState, useProgress } from '../../../hooks/useProgress';
import { useScene } from '../../../hooks/useScene';
import type { SceneProps } from '../../../model/navigation/params';
import { LinearGradient } from '../../../platform/linearGradient';
import { lists } from '../../../selectors/lists';
import { Loaded } from '../../../widgets/Loaded';
import { NavigationHeaderView } from '../../../widgets/NavigationHeader';
import { ResultsMap } from './ResultsMap';
import { dataKeyOf } from './results';

const { api, app } = actions;

/** The results of a search for sits on a map. The map opens once they have loaded, because its position depends on them. */
export function SearchMap({ params: { searchType, activateMapArea } }: SceneProps<'SearchMap'>) {
  const testID = useScene('SearchMap');
  const dispatch = useAppDispatch();
  // A ref, because nothing on screen depends on it and the cleanup must see the value at the time
  // of leaving, not that of an earlier render.
  const isPlaceReplaced = useRef(false);

  const search = api.search.loadListings({ data: { id: dataKeyOf(searchType) } });
  const { isRunning, hasFailed } = useProgress(search);
  const isOutdated = useAppSelector((state) => lists.listings(state, dataKeyOf(searchType)).isOutdated);
  const loadState = useLoadState(search, false);
  // Never reset: when an area is searched later, the map stays visible until the reply arrives.
  const [isOpen, setIsOpen] = useState(false);
  // Setting state while rendering makes React render again at once, before the loading state is
  // painted. The check of isOpen ends the repetition.
  if (!isOpen && !isRunning && !hasFailed && !isOutdated) setIsOpen(true);

  const searchAgain = app.search.searchListings({
    forceReload: true,
    data: { id: searchType, searchType },
  });
  // Decided in the first render and then fixed. A search that fails later does not turn this into
  // a new request, so a failing server causes no loop.
  const [reload] = useState(() => (hasFailed ? searchAgain : null));
  // Without `false`, the search would show no progress, and the page its last error.
  useLoadOnce(reload, false);
  // Answers with a new search if the one shown here is wanted, and with nothing if it is not or if
  // no test function is given.
  useMountedLoads((isWanted) => (isWanted?.(search) ? [searchAgain] : []));

  // The back button and the swipe also close the map, without calling `close`.
  useEffect(
    () => () => {
      if (isPlaceReplaced.current) activateMapArea?.();
    },
    [activateMapArea],
  );

  // The order matters: the flag is cleared before going back, so the cleanup that follows on
  // unmount does not call activateMapArea a second time.
  function close() {
    if (isPlaceReplaced.current) activateMapArea?.();
    isPlaceReplaced.current = false;
    dispatch(app.navigation.back());
  }

  return (
    <Screen testID={testID()}>
      {isOpen ? (
        <ResultsMap
          searchType={searchType}
          onPlaceReplaced={() => {
            isPlaceReplaced.current = true;
          }}
        />
      ) : (
        <View style={StyleSheet.absoluteFill}>
          <Loaded loadState={loadState} />
        </View>
      )}
      {isOpen && <LinearGradient colors={['#000000', '#00000000']} style={styles.shade} />}
      <NavigationHeaderView
        white={isOpen}
        grey={!isOpen}
        borderOpacity={0}
        leftAction={close}
        leftIconStyle={isOpen && styles.cross}
        style={styles.header}
      />
    </Screen>
  );
}

/**
 * Both styles lie over the map. The shade lets touches through completely; the header lets through
 * those that miss its children, so the map can still be dragged beneath it.
 */
const styles = StyleSheet.create({
  shade: {
    ...StyleSheet.absoluteFill,
    height: Size.TopNavigation.TotalHeight,
    opacity: uiConstants.OPACITY_BIGGER,
    pointerEvents: 'none',
  },
  header: { backgroundColor: uiConstants.TRANSPARENT, pointerEvents: 'box-none' },
  cross: { textShadowColor: Palette.Utility.Grey.color(900), textShadowRadius: 3 },
});
