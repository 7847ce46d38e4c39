/*
 * Renders one tab of a guide for either side. The guide and its places come from `useGuide`, are
 * turned into blocks or rows according to the category, and give way to an empty view if nothing
 * results. The wrappers for owner and sitter supply the source, the pets, the page for them and
 * the reaction to a pressed row, so nothing here navigates by itself.
 */
import type { ComponentType } from 'react';
import { ActionListItem } from '../../../design/ActionListItem';
import { disabledStyles } from '../../../design/disabledStyles';
import { Spacer } from '../../../design/Spacer';
import { Size } from '../../../design/tokens';
import { useLoadState } from '../../../hooks/useProgress';
import type { Id } from '../../../model/records/common';
import type { Pet } from '../../../model/records/listings';
import type { Contact } from '../../../model/records/welcomeGuide';
import { texts } from '../../../texts/texts';
import { Loaded } from '../../../widgets/Loaded';
import { Blocks } from '../blocks/Blocks';
import type { Block } from '../blocks/block';
import { contactBlocks, emergencyBlocks, transportBlocks } from '../blocks/categoryBlocks';
import type { CategoryName, GuideRow } from '../tables';
import { type GuideSource, getCategoryLoad, useGuide } from '../useGuide';
import { NoDetails } from './NoDetails';
import { rowsOf, type SectionRow } from './rows';

/**
 * The page is rendered only if there is a pet or a vet, but either may be missing, so it has to
 * cope with an empty list and with no vet.
 */
export type PetsPageProps = { pets: readonly Pet[]; vet?: Contact; listingId: Id };

type CategoryProps = {
  category: CategoryName;
  source: GuideSource;
  pets: readonly Pet[];
  PetsPage: ComponentType<PetsPageProps>;
  onRowPress: (row: GuideRow) => void;
};

/** The content of one tab of a guide. */
export function Category({ category, source, pets, PetsPage, onRowPress }: CategoryProps) {
  const { guide, places } = useGuide(source);
  const load = getCategoryLoad(category, source);
  // Has to stay above the early return, because React requires the same hooks in the same order on
  // every render.
  const loadState = useLoadState(load, false);
  if (!guide) return null;
  const { side, listingId } = source;
  const noDetails = <NoDetails side={side} />;
  // If the tab has something to load, `Loaded` gets the message as its view for no data; otherwise
  // the message is shown directly.
  const emptyView = load ? <Loaded loadState={loadState} noData={noDetails} /> : noDetails;

  const column = (blocks: readonly Block[]) =>
    blocks.length > 0 ? <Blocks side={side} blocks={blocks} /> : emptyView;

  // `rowsOf` returns either all rows of the tab or none, so unfilled rows stay visible but can't
  // be pressed.
  const list = (rows: readonly SectionRow[]) =>
    rows.length > 0 ? (
      <Spacer top={side === 'owner' ? Size.Padding.Big : 0}>
        {rows.map(({ id, isFilled }) => (
          <ActionListItem
            key={id}
            id={id}
            label={texts.scene.welcomeGuide.titles[id]}
            iconType="chevron-right"
            disabled={!isFilled}
            // The label of an empty row is already grey, so it needs no other disabled style.
            buttonProps={{ disabled: !isFilled, disabledStyle: disabledStyles.opaque }}
            onPress={onRowPress}
          />
        ))}
      </Spacer>
    ) : (
      emptyView
    );

  switch (category) {
    case 'contact':
      return column(contactBlocks(guide.homeDetails ?? {}));
    case 'transport':
      return column(transportBlocks(guide.transportDetails ?? {}, side));
    case 'emergency':
      return column(emergencyBlocks(guide.emergencyDetails ?? {}));
    case 'pets': {
      const vet = guide.petsDetails?.veterinaryInformation;
      return pets.length > 0 || vet ? <PetsPage pets={pets} vet={vet} listingId={listingId} /> : emptyView;
    }
    // Only the categories that `rowsOf` accepts are left here, so a category of another kind needs
    // its own case above.
    default:
      return list(rowsOf(category, { side, guide, places }));
  }
}
