import { type GuideContent, sectionBlocks } from '../blocks/sectionBlocks';
import { type GuideRow, HOME_SECTIONS, NEIGHBOURHOOD_SECTIONS } from '../tables';

export type SectionRow = { id: GuideRow; isFilled: boolean };

const ROWS = { home: HOME_SECTIONS, neighbourhood: NEIGHBOURHOOD_SECTIONS };

/** The rows of the tab "Home" or "Neighbourhood". Empty if the tab has nothing to show. */
export function rowsOf(category: keyof typeof ROWS, content: GuideContent): SectionRow[] {
  const rows = ROWS[category].map((id) => ({
    id,
    isFilled: id === 'calendar' || id === 'photos' || sectionBlocks(id, content).length > 0,
  }));
  // The section "neighbourhoodOther" alone isn't enough to show the tab.
  return rows.some(({ id, isFilled }) => isFilled && id !== 'neighbourhoodOther') ? rows : [];
}
