/*
 * Decides which tabs a member sees and how each one looks. The flow selects the ids and their
 * order, while the membership selects the labels, the icons and whether a tab is enabled. A
 * disabled tab is still listed, only in another shade of grey.
 */
import type { GlyphName } from '../../design/icon/glyphs';
import { Palette } from '../../design/tokens';
import { getMembershipType } from '../../model/membership';
import type { FlowName } from '../../model/navigation/flows';
import type { PlainScene } from '../../model/navigation/params';
import { texts } from '../../texts/texts';

type TabId = 'dashboard' | 'search' | 'searchListings' | 'inbox' | 'favourites' | 'me';
type ByTab<Value> = Readonly<Partial<Record<TabId, Value>>>;

/** The tabs of every flow that has the bar, from left to right. */
export const AVAILABLE_TABS: Readonly<Partial<Record<FlowName, readonly TabId[]>>> = {
  AppSitterRoot: ['searchListings', 'dashboard', 'inbox', 'favourites', 'me'],
  AppSitterExpiredRoot: ['search', 'dashboard', 'inbox', 'favourites', 'me'],
  AppPartialRoot: ['search', 'favourites', 'me'],
  AppOwnerCombinedRoot: ['dashboard', 'search', 'inbox', 'favourites', 'me'],
};

/**
 * Unlike the partial tables, this one needs an entry for every id, so a new id doesn't compile
 * until it has a scene.
 */
export const TABS_SCENES: Readonly<Record<TabId, PlainScene>> = {
  dashboard: 'Dashboard',
  search: 'Search',
  searchListings: 'SitterSearchListings',
  inbox: 'Conversations',
  favourites: 'Favourites',
  me: 'Account',
};

const TABS_ICONS_OWNER_COMBINED: ByTab<GlyphName> = {
  dashboard: 'dashboard',
  search: 'search',
  inbox: 'message',
  favourites: 'favourite-outline',
  me: 'profile',
};
/**
 * The spread must come first, so that the sitter's `dashboard` icon replaces the shared one.
 */
const TABS_ICONS_SITTER: ByTab<GlyphName> = {
  ...TABS_ICONS_OWNER_COMBINED,
  dashboard: 'your-sits',
  searchListings: 'search',
};

/** The tabs that a membership enables. All others are disabled. */
const ENABLED: Record<'active' | 'partial' | 'inactive', readonly TabId[]> = {
  active: ['dashboard', 'search', 'searchListings', 'inbox', 'favourites', 'me'],
  partial: ['search', 'searchListings', 'favourites', 'me'],
  inactive: ['dashboard', 'me'],
};

export interface TabRecord {
  id: TabId;
  label?: string;
  iconType?: GlyphName;
  scene: PlainScene;
  isEnabled: boolean;
  color: string;
}

type Membership = Parameters<typeof getMembershipType>[0];

export function createTabs(flow: FlowName, membership: Membership): TabRecord[] {
  const { isActive, isPartialMember, isSitter, isOwner } = getMembershipType(membership);
  // A member who is both sitter and owner gets the combined labels and icons.
  const isPureSitter = isSitter && !isOwner;
  const labels: ByTab<string> = isPureSitter ? texts.app.tabsSitter : texts.app.tabsOwnerCombined;
  const icons = isPureSitter ? TABS_ICONS_SITTER : TABS_ICONS_OWNER_COMBINED;
  // An active membership takes precedence over a partial one.
  const enabled = ENABLED[isActive ? 'active' : isPartialMember ? 'partial' : 'inactive'];

  // A flow without an entry gives no tabs. For `AppSitterExpiredRoot` and an inactive membership,
  // all five tabs are returned, but only `dashboard` and `me` are enabled, with grey 700 instead
  // of 500.
  return (AVAILABLE_TABS[flow] ?? []).map((id) => {
    const isEnabled = enabled.includes(id);
    return {
      id,
      label: labels[id],
      iconType: icons[id],
      scene: TABS_SCENES[id],
      isEnabled,
      color: Palette.Utility.Grey.color(isEnabled ? 700 : 500),
    };
  });
}
