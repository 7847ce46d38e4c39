import { type Animated, StyleSheet } from 'react-native';
import { actions } from '../../../actions/actions';
import { Size } from '../../../design/tokens';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useRoute } from '../../../hooks/useRoute';
import { texts } from '../../../texts/texts';
import { NavigationHeaderView } from '../../../widgets/NavigationHeader';
import { SearchBox } from './SearchBox';

type Props = {
  height: number;
  /** Without a title there is a search box instead. Choosing a place in it closes the scene. */
  title?: string;
  selectedTab: 'listings' | 'sitters';
  searchType: string;
  /** Passed by the list. */
  scrollY?: Animated.Value;
};

export const SEARCH_BOX_TOP = Size.SafeArea.Top + Size.Padding.Small;

const placeholders = {
  listings: texts.placeholder.searchHeaderListings,
  sitters: texts.placeholder.searchHeaderSitters,
};

/** The header over the results of a group, of sits or of sitters. */
export function ResultsHeader({ height, title, selectedTab, searchType, scrollY }: Props) {
  const dispatch = useAppDispatch();
  const { key } = useRoute();
  const bar = { grey: true, scrollY, style: { height }, borderStyle: { top: height - 1 } };
  if (title) return <NavigationHeaderView {...bar} borderThreshold={[0, 10]} title={title} />;
  return (
    <NavigationHeaderView {...bar} leftIconDisabled rightIconDisabled borderThreshold={[0, 20]}>
      <SearchBox
        icon="chevronLeft"
        iconSize={Size.Icon.Base}
        onIconPress={() => dispatch(actions.app.navigation.back())}
        opens={{ selectedTab, searchType, callerScene: key }}
        style={styles.box}
        text={placeholders[selectedTab]}
      />
    </NavigationHeaderView>
  );
}

const styles = StyleSheet.create({
  box: { marginTop: SEARCH_BOX_TOP, marginHorizontal: Size.Padding.Small },
});
