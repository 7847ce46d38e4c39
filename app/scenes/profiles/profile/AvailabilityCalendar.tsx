/*
 * Shows a sitter's free and busy days in a read-only calendar dialog. The two lists of dates are
 * merged into ranges for the calendar, while visibility and closing are passed straight through to
 * it.
 */
import { StyleSheet, View } from 'react-native';
import { Body } from '../../../design/Body';
import { Palette, Size } from '../../../design/tokens';
import type { Availability } from '../../../model/availability';
import { generateAvailabilityCalendarDates } from '../../../model/availability';
import { texts } from '../../../texts/texts';
import { CalendarModal } from '../../../widgets/CalendarModal';
import { PinnedFooter } from '../../../widgets/PinnedFooter';

type Props = Availability & {
  visible: boolean;
  onClose: () => void;
  /** For the sitter's own calendar: shows a button to edit it, and no legend. */
  onEdit?: () => void;
};

/** The days on which a sitter is free. */
export function AvailabilityCalendar({ availableDates, unavailableDates, onEdit, ...dialog }: Props) {
  // `onEdit` switches between two forms: with it the edit button works and the legend is hidden,
  // without it the button is disabled and the legend appears. Passing both a handler and a legend
  // is therefore impossible.
  return (
    <CalendarModal
      {...dialog}
      title={texts.title.availability}
      dateRanges={generateAvailabilityCalendarDates({ availableDates, unavailableDates })}
      isSelectable={false}
      rightButtonDisabled={!onEdit}
      rightButtonText={texts.button.edit}
      rightButtonAction={onEdit}
      footerVisible={!onEdit}
      footer={
        <PinnedFooter style={styles.legend}>
          <View style={styles.dot} />
          <Body small flex darkGrey>
            {texts.text.availabilityCalendarInfo}
          </Body>
        </PinnedFooter>
      }
    />
  );
}

/**
 * The radius is half of the width and height, which makes the legend's dot a circle.
 */
const styles = StyleSheet.create({
  legend: { paddingVertical: Size.Padding.Small },
  dot: { width: 24, height: 24, borderRadius: 12, backgroundColor: Palette.Primary.color() },
});
