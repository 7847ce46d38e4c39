/*
 * Lays buttons over the bottom of a list, and supplies two of them: one shows how many filters are
 * set, the other opens the map. The row and the filter button work purely from their props, while
 * the map button dispatches to the store itself.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { actions } from '../../../actions/actions';
import { track } from '../../../actions/everyday';
import { Body } from '../../../design/Body';
import { Button } from '../../../design/Button';
import { Size } from '../../../design/tokens';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { EVENT_TYPES } from '../../../model/analytics/events';
import type { SceneParams } from '../../../model/navigation/params';
import { texts } from '../../../texts/texts';

/** A centred row that floats over the bottom of a list of results. */
export const FloatingButtons = ({ aboveTabs, children }: { aboveTabs?: boolean; children: ReactNode }) => (
  <View style={[styles.row, aboveTabs && styles.aboveTabs]}>{children}</View>
);

/**
 * A `count` of 0 leaves the label alone, and 3 adds " 3" to it. The comparison with 0 matters: a
 * bare 0 would be drawn as text, whereas `false` draws nothing.
 */
type FilterProps = { count: number; onPress: () => void; testID?: string };

/** The button "Filter", with the number of filters that are set. */
export const FilterButton = ({ count, onPress, testID }: FilterProps) => (
  <Button secondary grey onPress={onPress} testID={testID} width={Size.ButtonWidth.Tiny}>
    <Body bold darkGrey>
      {texts.button.filters}
      {count > 0 && <Body bold accentColor>{` ${count}`}</Body>}
    </Body>
  </Button>
);

/**
 * `testID` is split off so that `params` holds just what the map scene is given.
 */
export function MapButton({ testID, ...params }: SceneParams['SearchMap'] & { testID?: string }) {
  const dispatch = useAppDispatch();

  function openMap() {
    dispatch(track(EVENT_TYPES.OPENED_LISTINGS_SEARCH_MAP_VIEW, { searchType: params.searchType }));
    dispatch(actions.app.navigation.modal({ scene: 'SearchMap', params }));
  }

  return (
    <Button
      secondary
      grey
      darkGreyText
      onPress={openMap}
      testID={testID}
      text={texts.button.mapView}
      width={Size.ButtonWidth.Tiny}
    />
  );
}

/**
 * With `box-none` the row itself takes no touches, so the list can still be scrolled beside and
 * between the buttons. `aboveTabs` comes later in the style array, so its `bottom` replaces the
 * one in `row`.
 */
const styles = StyleSheet.create({
  row: {
    position: 'absolute',
    zIndex: 1,
    left: 0,
    right: 0,
    bottom: Size.SafeArea.Bottom + Size.Padding.Small,
    flexDirection: 'row',
    justifyContent: 'center',
    gap: Size.Padding.Tiny,
    pointerEvents: 'box-none',
  },
  aboveTabs: { bottom: Size.BottomNavigation.AbsoluteHeight + Size.Padding.Tiny },
});
