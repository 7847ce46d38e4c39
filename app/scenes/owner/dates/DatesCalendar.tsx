/*
 * Wraps the calendar modal for choosing a range, while the parent holds the selection and decides
 * about visibility. Each change goes up through `onSelect` and returns as `selection`. Once that
 * holds both ends, the footer swaps its hint for a button, which hands the range to `onConfirm` as
 * ISO days. The days to block come from three lists of the owner's sits in the store.
 */
import { useMemo } from 'react';
import { Body } from '../../../design/Body';
import { Button } from '../../../design/Button';
import { Spacer } from '../../../design/Spacer';
import { Palette, Size } from '../../../design/tokens';
import { useAppSelector } from '../../../hooks/useAppSelector';
import type { Id } from '../../../model/records/common';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { announceButton, CalendarModal, type CalendarSelection } from '../../../widgets/CalendarModal';
import { DateFields } from '../../../widgets/DateFields';
import { PinnedFooter } from '../../../widgets/PinnedFooter';
import { blockedRanges, type ChosenDates, datesOf } from './chosenDates';

type Props = {
  visible: boolean;
  selection: CalendarSelection;
  /** The sit that is being edited. */
  assignmentId?: Id;
  /**
   * Affects only the colour of the confirm button: accent instead of primary.
   */
  privateDates?: boolean;
  /**
   * Also receives incomplete selections, for example when only the first day has been pressed.
   */
  onSelect: (selection: CalendarSelection) => void;
  onConfirm: (dates: ChosenDates) => void;
  onClose: () => void;
};

/** A calendar from tomorrow on. The days of the owner's other sits are crossed out. */
export function DatesCalendar(props: Props) {
  const { selection, assignmentId, privateDates } = props;
  const current = useAppSelector(selectors.getOwnerCurrentAssignments);
  const open = useAppSelector(selectors.getOwnerOpenAssignments);
  const upcoming = useAppSelector(selectors.getOwnerUpcomingAssignments);
  // `blockedRanges` builds a new array on each call. The memo keeps the same one while the lists
  // and the id are unchanged, for instance while days are being pressed.
  const blocked = useMemo(
    () => blockedRanges([...current, ...open, ...upcoming], assignmentId),
    [current, open, upcoming, assignmentId],
  );
  const dates = datesOf(selection);

  function select(next: CalendarSelection) {
    props.onSelect(next);
    // Tests `next`, because `selection` still holds the previous value in this render. A selection
    // with one end missing gives null and announces nothing.
    if (datesOf(next)) announceButton(texts.button.confirmDates);
  }

  return (
    <CalendarModal
      disableTodaysDate
      footerVisible
      dateRanges={blocked}
      footer={
        <PinnedFooter isBelow>
          {dates ? (
            <Button
              accentColor={privateDates}
              primaryColor={!privateDates}
              text={texts.button.confirmDates}
              onPress={() => props.onConfirm(dates)}
            />
          ) : (
            <Spacer middle height={Size.ButtonHeight.Base}>
              <Body center grey small>
                {texts.text.selectDates}
              </Body>
            </Spacer>
          )}
        </PinnedFooter>
      }
      header={
        <Spacer top={Size.TopNavigation.TotalHeight} bottom={Size.Padding.Big}>
          <DateFields big dates={selection} />
        </Spacer>
      }
      onClose={props.onClose}
      onSelectedDatesChange={select}
      selectedColour={Palette.Primary.color()}
      selection={selection}
      visible={props.visible}
    />
  );
}
