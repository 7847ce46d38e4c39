/*
 * Frames the scenes in which an owner sets dates, and runs the calendar for them. The confirmed
 * range belongs to the parent and comes in as `dates`, while the range being picked is kept here
 * until it is confirmed. Pressing the fields copies the first into the second and opens the
 * calendar, and confirming sends the result up through `onDatesChange`.
 */
import { type ReactNode, useState } from 'react';
import { StatusBar } from 'react-native';
import { actions } from '../../../actions/actions';
import { AppConfig } from '../../../config/AppConfig';
import { Screen } from '../../../design/Screen';
import { Spacer } from '../../../design/Spacer';
import { Size } from '../../../design/tokens';
import { useIsFocused } from '../../../hooks/useIsFocused';
import { useLoad } from '../../../hooks/useLoad';
import type { Id } from '../../../model/records/common';
import type { CalendarSelection } from '../../../widgets/CalendarModal';
import { DateFields } from '../../../widgets/DateFields';
import { TitleDescriptionHeader } from '../../../widgets/TitleDescriptionHeader';
import type { ChosenDates } from './chosenDates';
import { DatesCalendar } from './DatesCalendar';

type Props = {
  title: string;
  description?: string;
  /**
   * Selects the accent colour for the header and is passed on to the calendar. Left out, it counts
   * as false and gives the primary colour.
   */
  privateDates?: boolean;
  /** The sit that is being edited. */
  assignmentId?: Id;
  /**
   * Null as long as no range is chosen, in which case the calendar opens with an empty selection.
   */
  dates: ChosenDates | null;
  /** Called when the owner has confirmed a range in the calendar. */
  onDatesChange: (dates: ChosenDates) => void;
  /** The content below the fields, and the footer. */
  children: ReactNode;
  testID?: string;
};

/**
 * The page of every scene that creates or changes dates: a coloured header, the fields "From" and "To", and their
 * calendar.
 */
export function AddEditDates(props: Props) {
  const { privateDates, dates } = props;
  // The results of these two loads are not used here, so the page appears without waiting for
  // them.
  useLoad(actions.api.owner.loadOpenAssignments());
  useLoad(actions.api.owner.loadConfirmedAssignments());
  // The light status bar applies only while this scene is in front and its calendar is closed, so
  // it does not carry over to either.
  const isFocused = useIsFocused();
  const [isChoosing, setChoosing] = useState(false);
  const [selection, setSelection] = useState<CalendarSelection>({});

  // Starts from the confirmed dates each time, which discards a selection that was abandoned. With
  // the 3rd to the 8th confirmed, picking the 10th and closing, then opening again, shows the 3rd
  // to the 8th.
  function openCalendar() {
    setSelection({ startDate: dates?.startDate, endDate: dates?.endDate });
    setChoosing(true);
  }

  // The range is not stored here. The fields change only when the parent passes it back as
  // `dates`.
  function confirm(chosen: ChosenDates) {
    setChoosing(false);
    props.onDatesChange(chosen);
  }

  return (
    <Screen testID={props.testID}>
      {isFocused && !isChoosing && <StatusBar barStyle="light-content" translucent={AppConfig.isAndroid} />}
      <TitleDescriptionHeader
        accentColor={privateDates}
        primaryColor={!privateDates}
        title={props.title}
        description={props.description}
      />
      <Spacer vertical={Size.Padding.Big}>
        <DateFields big dates={dates} onPress={openCalendar} />
      </Spacer>
      {props.children}
      <DatesCalendar
        assignmentId={props.assignmentId}
        privateDates={privateDates}
        selection={selection}
        visible={isChoosing}
        onClose={() => setChoosing(false)}
        onConfirm={confirm}
        onSelect={setSelection}
      />
    </Screen>
  );
}
