/*
 * Splits the loaded sits into the sections of a list, and holds the footer sizes and the empty
 * note that search scenes share. The sections carry just ids; the scene renders the rows from
 * them. The header of the second section reads the membership and the search itself, so callers
 * needn't pass them.
 */
import type { ReactNode } from 'react';
import { Body } from '../../../design/Body';
import { Border } from '../../../design/Border';
import { Spacer } from '../../../design/Spacer';
import { Title } from '../../../design/Title';
import { Size } from '../../../design/tokens';
import { useMembership } from '../../../hooks/useMembership';
import { idsOf } from '../../../model/lists';
import type { Id } from '../../../model/records/common';
import type { Listing } from '../../../model/records/listings';
import { getActiveAndInactiveListings } from '../../../model/search/activeListings';
import { texts } from '../../../texts/texts';
import type { Section } from '../../../widgets/FlatListWithHeaderView/rows';
import { getSitsBottomSectionSubtitle, getSitsBottomSectionTitle } from './sectionTitles';
import { useMainSearch } from './useMainSearch';

const { Tiny, Small, Base, Big } = Size.Padding;

/** Lets the last row be scrolled clear of the floating buttons and the tabs. */
export const FOOTER_SIZE = Size.ButtonHeight.Base + Small + Size.BottomNavigation.AbsoluteHeight;
/** For the loader of the next page, which is shown in place of the footer. */
export const aboveFooter = { marginBottom: FOOTER_SIZE };

/** First the sits that accept applications, or a note that there are none, then the others. */
export function listingSections(listings: readonly Listing[], activeHeader?: ReactNode): Section<Id>[] {
  // No sections at all for an empty result, so that the list counts as empty and can show its own
  // note.
  if (listings.length === 0) return [];
  const [active, inactive] = getActiveAndInactiveListings(listings).map(idsOf);
  // Three active and two inactive sits give two sections. With none active, the first section is
  // just the note, without rows, and the two others follow it. With none inactive, the second
  // section and its header are left out.
  return [
    active.length
      ? { key: 'activeListings', header: activeHeader, data: active }
      : { key: 'emptyActiveListings', header: <NoResults />, data: [] },
    ...(inactive.length ? [{ key: 'inactiveListings', header: <InactiveHeader />, data: inactive }] : []),
  ];
}

export const NoResults = () => (
  <Spacer horizontal={Base} vertical={Big}>
    <Title darkGrey>{texts.title.noResults}</Title>
    <Spacer top={Tiny}>
      <Body darkGrey>{texts.text.noListingsResultsNoLocation}</Body>
    </Spacer>
  </Spacer>
);

/**
 * A component rather than part of listingSections, because hooks may be called here but not in
 * that plain function, which scenes call conditionally.
 */
function InactiveHeader() {
  const subtitle = getSitsBottomSectionSubtitle(useMembership());
  const title = getSitsBottomSectionTitle(useMainSearch());
  return (
    <Spacer horizontal={Base}>
      <Border lightestGrey />
      <Spacer top={Base}>
        <Body bold darkGrey>
          {title}
        </Body>
        {subtitle && (
          <Body small grey>
            {subtitle}
          </Body>
        )}
      </Spacer>
    </Spacer>
  );
}
