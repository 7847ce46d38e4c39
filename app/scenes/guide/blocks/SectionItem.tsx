import { Body } from '../../../design/Body';
import { Border } from '../../../design/Border';
import { Spacer } from '../../../design/Spacer';
import { Title } from '../../../design/Title';
import { Size } from '../../../design/tokens';
import type { Side } from '../../../model/records/common';
import { texts } from '../../../texts/texts';
import type { Block, TitleKey } from './block';
import { ContactCard, Pills, PlaceCard } from './bodies';

type SectionItemProps = { side: Side; block: Block };

const { Small, Base, Big } = Size.Padding;

const textOf = (key?: TitleKey, raw?: string) => (key ? texts.scene.welcomeGuide.titles[key] : raw);

function BlockBody({ side, block }: SectionItemProps) {
  switch (block.type) {
    case 'text':
      return (
        <Body darkGrey selectable>
          {block.data}
        </Body>
      );
    case 'list':
      return <Pills words={block.data ?? []} />;
    case 'contact':
      return <ContactCard side={side} contact={block.data ?? {}} withName={block.renderContactName} />;
    case 'neighbourhood':
      return <PlaceCard place={block.data} />;
    default:
      return null;
  }
}

/** One block of a guide, as the owner or the sitter sees it. */
export function SectionItem({ side, block }: SectionItemProps) {
  const { newSection, bottomPadding = Small, hasTitleBorder, hasBorder, withBottomSpacer } = block;
  const title = textOf(block.title, block.titleRaw);
  const subtitle = textOf(block.subtitle, block.subtitleRaw);
  const note = textOf(block.label, block.labelRaw);
  return (
    <Spacer horizontal={Base} top={newSection ? 2 * Base : Big}>
      <Spacer bottom={hasTitleBorder ? Big : bottomPadding}>
        {title ? <Title darkGrey>{title}</Title> : null}
        {subtitle ? <Title darkGrey>{subtitle}</Title> : null}
      </Spacer>
      {hasTitleBorder && (
        <Spacer bottom={Big}>
          <Border lightestGrey />
        </Spacer>
      )}
      <BlockBody side={side} block={block} />
      {note ? (
        <Body small grey>
          {note}
        </Body>
      ) : null}
      {(hasBorder || withBottomSpacer) && <Spacer top={Big} />}
      {hasBorder && <Border lightestGrey />}
    </Spacer>
  );
}
