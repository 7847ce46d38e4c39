import type { PlainScene } from './params';
import { SCENES, type SceneName } from './scenes';

/** The flows of the navigator. Each has its own stack of scenes, and one of them is active. */
export const AVAILABLE_FLOWS = {
  INITIALIZING: 'Initializing',
  SIGN_UP: 'SignUpRoot',
  APP_SITTER_ROOT: 'AppSitterRoot',
  APP_SITTER_EXPIRED_ROOT: 'AppSitterExpiredRoot',
  APP_OWNER_COMBINED_ROOT: 'AppOwnerCombinedRoot',
  APP_PARTIAL: 'AppPartialRoot',
  UPGRADE: 'UpgradeRoot',
  POLICIES_AGREEMENTS: 'PoliciesAgreementRoot',
  /** No stack of its own: the sign-up flow with the consent page over it. */
  MARKETING_AGREEMENT: 'MARKETING_AGREEMENTS',
  MAINTENANCE_MODE: 'MaintenanceModeRoot',
} as const;

export type Flow = (typeof AVAILABLE_FLOWS)[keyof typeof AVAILABLE_FLOWS];
/** The flows that have a stack. */
export type FlowName = Exclude<Flow, 'MARKETING_AGREEMENTS'>;

export const INITIAL_SCENE_BY_FLOW: Readonly<Record<FlowName, PlainScene>> = {
  Initializing: 'Loader',
  SignUpRoot: 'Intro',
  AppSitterRoot: 'SitterSearchListings',
  AppSitterExpiredRoot: 'Dashboard',
  AppOwnerCombinedRoot: 'Dashboard',
  AppPartialRoot: 'Search',
  UpgradeRoot: 'Upgrade',
  PoliciesAgreementRoot: 'Blank',
  MaintenanceModeRoot: 'Maintenance',
};

/** The flows for members, which have the tabs at the bottom. */
export const BOTTOM_NAVIGATION_ENABLED_FLOWS: readonly FlowName[] = [
  'AppPartialRoot',
  'AppSitterRoot',
  'AppSitterExpiredRoot',
  'AppOwnerCombinedRoot',
];

export const AGREEMENT_PAGES: readonly SceneName[] = [
  'PoliciesAgreements',
  'MarketingAgreement',
  'CodeOfConduct',
];

const { shell: _shell, onboarding: _onboarding, ...members } = SCENES;
const memberScenes: readonly SceneName[] = [
  ...Object.values(members).flat(),
  ...AGREEMENT_PAGES,
  'ImageGallery',
  'Debug',
  'WebView',
  'Upgrade',
];
const memberScenesWithout = (...missing: SceneName[]) =>
  memberScenes.filter((name) => !missing.includes(name));

const fullMember = memberScenesWithout('AccountMembershipPlanDetails');

/** The scenes of each flow. A scene that the active flow doesn't have opens in the first flow here that has it. */
export const SCENES_BY_FLOW: Readonly<Record<FlowName, readonly SceneName[]>> = {
  Initializing: ['Loader'],
  SignUpRoot: [...SCENES.onboarding, 'WebView'],
  UpgradeRoot: ['Upgrade'],
  PoliciesAgreementRoot: ['Blank', ...AGREEMENT_PAGES, 'WebView'],
  AppPartialRoot: memberScenesWithout('Dashboard', 'SavedSearch', 'ApplicationGuidance'),
  AppSitterRoot: fullMember,
  AppSitterExpiredRoot: fullMember,
  AppOwnerCombinedRoot: fullMember,
  MaintenanceModeRoot: ['Maintenance'],
};
