import { StyleSheet, View } from 'react-native';
import { disabledStyles } from '../../design/disabledStyles';
import { Spacer } from '../../design/Spacer';
import { Size } from '../../design/tokens';
import { CheckboxGroup } from '../CheckboxGroup';
import { DatesRow } from './DatesRow';
import { type DatesEntry, type RowOptions, rowOf } from './rowOf';

export type ApplicationAssignmentsListProps<Entry> = RowOptions<Entry> & {
  assignments: readonly Entry[];
  /** Gives each row a checkbox. True by default. */
  selectingEnabled?: boolean;
  /** The ids of the checked rows. The parent stores them. */
  selectedAssignments?: readonly string[];
  /** Receives the ids in the order in which they were checked. */
  onStateChange?: (ids: string[]) => void;
  linkOnPress?: (entry: Entry) => void;
  /** The space between two rows. */
  dateLineItemPadding?: number;
};

/**
 * A list of sit dates. To select from:
 * `<ApplicationAssignmentsList assignments={dates} selectedAssignments={ticked} onStateChange={setTicked} />`.
 * To display only:
 * `<ApplicationAssignmentsList assignments={dates} selectingEnabled={false} showNumberOfApplicants={false} />`.
 */
export function ApplicationAssignmentsList<Entry extends DatesEntry>(
  props: ApplicationAssignmentsListProps<Entry>,
) {
  const { assignments, selectingEnabled = true, dateLineItemPadding = Size.Padding.Small } = props;

  const items = assignments.map((entry, position) => {
    const row = rowOf(entry, props);
    // Dates that are not saved yet have no id.
    const id = entry.id ?? `new-${position}`;
    return {
      id,
      text: [row.dates, ...row.notes.map(({ text }) => text)].join(', '),
      view: (
        <Spacer
          key={id}
          bottom={position < assignments.length - 1 ? dateLineItemPadding : 0}
          style={selectingEnabled && styles.besideBox}
        >
          <DatesRow {...row} entry={entry} onLinkPress={() => props.linkOnPress?.(entry)} />
        </Spacer>
      ),
    };
  });

  if (!selectingEnabled) return <View>{items.map(({ view }) => view)}</View>;
  return (
    <CheckboxGroup
      left
      primaryColor
      items={items}
      checked={props.selectedAssignments}
      disabledItemsIds={props.disabledAssignments}
      onStateChange={props.onStateChange}
      checkboxStyle={styles.box}
      // Not dimmed, because the reason why a row is disabled has to stay readable.
      disabledStyle={disabledStyles.opaque}
    />
  );
}

const styles = StyleSheet.create({
  box: { marginTop: Size.Padding.Tiny },
  besideBox: { flex: 1, paddingLeft: Size.Padding.Base },
});
