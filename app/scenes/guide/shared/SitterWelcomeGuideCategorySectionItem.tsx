import type { Block } from '../blocks/block';
import { SectionItem } from '../blocks/SectionItem';

/** A block of the sitter's guide. For example, `type="contact" subtitleRaw={heading} data={vet}` shows a pet's vet. */
export const SitterWelcomeGuideCategorySectionItem = (block: Block) => (
  <SectionItem side="sitter" block={block} />
);
