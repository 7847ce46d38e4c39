/*
 * Renders the date range of a sit as a row with a button, then a strip that keeps its minimum
 * height even if the sit isn't private and the strip has no text.
 */
import { StyleSheet } from 'react-native';
import { AppConfig } from '../../config/AppConfig';
import { Body } from '../../design/Body';
import { Border } from '../../design/Border';
import { Spacer } from '../../design/Spacer';
import { Size } from '../../design/tokens';
import { getFormattedDateRange } from '../../model/dates';
import type { Assignment } from '../../model/records/assignments';
import { texts } from '../../texts/texts';
import { DateRangeListItem } from '../../widgets/DateRangeListItem';

/** The top of an owner's card: the dates, with a chevron that opens them, above a divider. */
export function CardDates({ sit, onPress }: { sit: Assignment; onPress: () => void }) {
  const { startDate, endDate } = sit;
  // The formatted range doubles as the button's test label, and `?? undefined` turns a null from
  // the formatter into an unset prop.
  return (
    <>
      <DateRangeListItem
        withDateNames
        startDate={startDate}
        endDate={endDate}
        buttonIcon="chevron-right"
        iconButtonStyle={{
          testLabel: getFormattedDateRange(startDate, endDate) ?? undefined,
          noBackground: true,
          style: AppConfig.isNarrow && styles.besideRow,
        }}
        onButtonPress={onPress}
      />
      <Spacer top={Size.Padding[0.5]} minHeight={Size.Padding[3.5]}>
        {sit.isPrivate && (
          <Body small accentColor>
            {texts.text.privateDates}
          </Body>
        )}
      </Spacer>
      <Border lightestGrey />
    </>
  );
}

/**
 * The absolute position takes the button out of the row's flow on narrow screens, so the dates
 * don't share their width with it.
 */
const styles = StyleSheet.create({ besideRow: { position: 'absolute', right: -10 } });
