/*
 * Words the titles and the subtitle for the two groups of sits in a search. A scope is reduced to
 * two keys, the kind of member and the kind of place, which pick a template from a table; the
 * number and the place name are then filled in. Nothing is stored here, so the same input gives
 * the same text.
 */
import type { MembershipFlags } from '../../../model/membership';
import { texts } from '../../../texts/texts';

/** The searching member's kind and the place: a named place, an area without a name, or anywhere. */
export type Scope = { isPartialMember: boolean; placeName: string | null; hasArea: boolean };

const { title, text } = texts;

/**
 * The null means that a partial member searching anywhere gets no top title, so callers must
 * handle its absence.
 */
const TOP_TITLES = {
  partial: {
    place: title.searchTopTitlePartialMemberWithLocation,
    area: title.searchTopTitlePartialMemberNoNamedLocation,
    anywhere: null,
  },
  paid: {
    place: title.searchTopTitlePaidMemberWithLocation,
    area: title.searchTopTitlePaidMemberNoNamedLocation,
    anywhere: title.searchTopTitlePaidMemberNoLocation,
  },
};

const BOTTOM_TITLES = {
  partial: {
    place: title.searchBottomTitlePartialMemberWithLocation,
    area: title.searchBottomTitlePartialMemberNoNamedLocation,
    anywhere: title.searchBottomTitlePartialMemberNoLocation,
  },
  paid: {
    place: title.searchBottomTitlePaidMemberWithLocation,
    area: title.searchBottomTitlePaidMemberNoNamedLocation,
    anywhere: title.searchBottomTitlePaidMemberNoLocation,
  },
};

const memberOf = ({ isPartialMember }: Scope) => (isPartialMember ? 'partial' : 'paid');
/**
 * A name wins over an area: with both, the result is "place". An empty name counts as none.
 */
const whereOf = ({ placeName, hasArea }: Scope) => (placeName ? 'place' : hasArea ? 'area' : 'anywhere');

/** The title above the sits that accept applications. `total` is their number. */
export function getSitsTopSectionTitle(scope: Scope, total: number | undefined) {
  // Undefined means not counted yet. Zero does get a title, which lets a caller pass 0 to find out
  // whether this scope has one.
  if (total === undefined) return null;
  const template = TOP_TITLES[memberOf(scope)][whereOf(scope)];
  return template && texts.format(template, total, scope.placeName ?? '');
}

export const getSitsBottomSectionTitle = (scope: Scope) =>
  texts.format(BOTTOM_TITLES[memberOf(scope)][whereOf(scope)], scope.placeName ?? '');

export function getSitsBottomSectionSubtitle({
  isOwner,
  isCombinedMember,
  isPartialMember,
}: MembershipFlags) {
  // An owner who isn't also a combined member gets no subtitle, whether partial or not.
  if (isOwner && !isCombinedMember) return null;
  return isPartialMember ? text.searchBottomSubCopyPartialMember : text.searchBottomSubCopyPaidMember;
}
