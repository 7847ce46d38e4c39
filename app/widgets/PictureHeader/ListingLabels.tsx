import { StyleSheet } from 'react-native';
import { Palette, Size } from '../../design/tokens';
import { hasLastMinuteDates, isNewListing } from '../../model/listingNews';
import { texts } from '../../texts/texts';
import { Label } from '../Label';

type Props = { publishedDate?: string; openAssignments?: readonly { startDate?: string | null }[] };

const Pill = ({ text, color }: { text: string; color: string }) => (
  <Label align="right" background={color} backgroundStyle={styles.pill}>
    {text.toUpperCase()}
  </Label>
);

/** The `labels` of a listing's page, for the owner's view and that of sitters. */
export const ListingLabels = ({ publishedDate, openAssignments }: Props) => (
  <>
    {hasLastMinuteDates(openAssignments) && (
      <Pill color={Palette.Primary.color()} text={texts.label.lastMinute} />
    )}
    {isNewListing(publishedDate) && <Pill color={Palette.Accent.color()} text={texts.label.new} />}
  </>
);

const styles = StyleSheet.create({ pill: { width: 70, marginTop: Size.Padding.Tiny } });
