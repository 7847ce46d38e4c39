import { type GuideContent, sectionBlocks } from '../blocks/sectionBlocks';
import { type GuideRow, HOME_SECTIONS, NEIGHBOURHOOD_SECTIONS } from '../tables';

export type SectionRow = { id: GuideRow; isFilled: boolean };

const ROWS = { home: HOME_SECTIONS, neighbourhood: NEIGHBOURHOOD_SECTIONS };

/** The rows of a long tab; none when it has nothing to show. */
export function rowsOf(category: keyof typeof ROWS, content: GuideContent): SectionRow[] {
  const rows = ROWS[category].map((id) => ({
    id,
    isFilled: id === 'calendar' || id === 'photos' || sectionBlocks(id, content).length > 0,
  }));
  // Insider information alone doesn't make a tab worth showing.
  return rows.some(({ id, isFilled }) => isFilled && id !== 'neighbourhoodOther') ? rows : [];
}
