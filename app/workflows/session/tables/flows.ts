/** The flows of the navigator: each is a stack of scenes of its own, and one of them is active. */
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
