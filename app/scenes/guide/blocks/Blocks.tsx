import type { Side } from '../../../model/records/common';
import { SitterWelcomeGuideCategorySectionItem } from '../shared/SitterWelcomeGuideCategorySectionItem';
import type { Block } from './block';
import { SectionItem } from './SectionItem';

export const OwnerWelcomeGuideCategorySectionItem = (block: Block) => (
  <SectionItem side="owner" block={block} />
);

const ITEMS = { owner: OwnerWelcomeGuideCategorySectionItem, sitter: SitterWelcomeGuideCategorySectionItem };

export function Blocks({ side, blocks }: { side: Side; blocks: readonly Block[] }) {
  const Item = ITEMS[side];
  // biome-ignore lint/suspicious/noArrayIndexKey: blocks have neither ids nor state
  return blocks.map((block, position) => <Item key={position} {...block} />);
}
