import { StyleSheet } from 'react-native';
import { actions } from '../../../actions/actions';
import { Body } from '../../../design/Body';
import { disabledStyles } from '../../../design/disabledStyles';
import { IconButton } from '../../../design/IconButton';
import { Row } from '../../../design/Row';
import { Spacer } from '../../../design/Spacer';
import { Touchable } from '../../../design/Touchable';
import { Font, Size } from '../../../design/tokens';
import { UnreadDot } from '../../../design/UnreadDot';
import { uiConstants } from '../../../design/uiConstants';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useGuardedPress } from '../../../hooks/useGuardedPress';
import { useProgress } from '../../../hooks/useProgress';
import type { Id } from '../../../model/records/common';
import type { SavedSearchFilter } from '../../../model/search/savedSearches';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { RadioGroup } from '../../../widgets/RadioGroup';
import { summarise } from './summary';

const LOOKS = {
  tab: { bold: false, icon: 'search', iconSize: undefined },
  scene: { bold: true, icon: 'chevronRight', iconSize: Size.Icon.Smaller },
};

/** A tab of `Search`, or the scene `SavedSearch`. */
export type SavedSearchesPlace = keyof typeof LOOKS;

type Props = {
  savedSearch: SavedSearchFilter;
  shownIn: SavedSearchesPlace;
  /** The ids that are selected; null outside edit mode. */
  selected: readonly Id[] | null;
  onPress: (savedSearch: SavedSearchFilter, hasNewResults: boolean) => void;
  onLongPress: (id: Id) => void;
  onEditSelect: (id: Id) => void;
};

/** A saved search with the first of its filters, and a dot while it has results that the member hasn't seen. */
export function SavedSearchRow({
  savedSearch,
  shownIn,
  selected,
  onPress,
  onLongPress,
  onEditSelect,
}: Props) {
  const { id, name } = savedSearch;
  const { bold, icon, iconSize } = LOOKS[shownIn];
  const hasNewResults = useAppSelector(selectors.app.getSavedSearchNewResultsCount, id) > 0;
  const isBeingRemoved = useProgress(
    actions.api.search.deleteListingsSavedSearch({ data: { id } }),
  ).isRunning;
  const open = useGuardedPress(() => onPress(savedSearch, hasNewResults));

  const content = (
    <Row middle style={[styles.content, isBeingRemoved && disabledStyles.faded]}>
      <Spacer flex>
        <Row middle>
          <Body darkGrey bold={bold} style={styles.name}>
            {name}
          </Body>
          {hasNewResults && <UnreadDot label={texts.scene.search.saved.newResults} style={styles.dot} />}
        </Row>
        <Summary savedSearch={savedSearch} />
      </Spacer>
      {!selected && <IconButton secondary grey noBorder square icon={icon} iconSize={iconSize} />}
    </Row>
  );

  if (selected) {
    return (
      <RadioGroup
        left
        primaryColor
        greyText
        items={[{ id: String(id), view: <Spacer flex>{content}</Spacer> }]}
        onStateChange={() => onEditSelect(id)}
        rowProps={{ middle: true }}
        selected={selected.includes(id) ? String(id) : null}
        selectedBorderColor="primaryBorderColor"
        style={styles.editing}
        unSelectedBorderColor="greyBorder"
      />
    );
  }
  return (
    <Touchable
      accessibilityRole="button"
      aria-busy={isBeingRemoved}
      activeOpacity={uiConstants.OPACITY}
      onLongPress={() => onLongPress(id)}
      onPress={open}
    >
      {content}
    </Touchable>
  );
}

const LINE = { small: true, grey: true, lineHeight: Font.Body.lineHeight() };

function Summary({ savedSearch }: Pick<Props, 'savedSearch'>) {
  const { lines, others } = summarise(savedSearch);
  return (
    <Spacer top={Size.Padding.Tiny} right={Size.Padding.Big}>
      {lines.map(({ label, value }) => (
        <Body key={label} {...LINE}>
          <Body {...LINE} bold>{`${label}: `}</Body>
          {value}
        </Body>
      ))}
      {others && <Body {...LINE}>{others}</Body>}
    </Spacer>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: Size.Padding.Base, paddingVertical: Size.Padding.Small },
  editing: { marginHorizontal: Size.Padding.Base },
  name: { flexShrink: 1 },
  dot: { marginLeft: Size.Padding.Tiny },
});
