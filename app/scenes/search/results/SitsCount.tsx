import { StyleSheet } from 'react-native';
import { Body } from '../../../design/Body';
import { Font } from '../../../design/tokens';
import { getSitsTopSectionTitle } from './sectionTitles';
import { useMainSearch } from './useMainSearch';

/**
 * Shows how many sits accept applications. The count may arrive late, or never. Its room is reserved, because otherwise
 * the sits would move under the user's finger.
 */
export function SitsCount() {
  const search = useMainSearch();
  const isCounted = search.activeTotal !== undefined;
  const title = getSitsTopSectionTitle(search, search.activeTotal ?? 0);
  return (
    title && (
      <Body small grey style={styles.line}>
        {isCounted && title}
      </Body>
    )
  );
}

const styles = StyleSheet.create({
  line: { minHeight: Font.Body.lineHeight(300) },
});
