import type { Validity } from './ApiConfig';

/** How long replies to loads stay valid, and for which modules. */
const validities: [Validity, string[]][] = [
  [
    { days: 1 },
    [
      'ACCOUNT',
      'ACCOUNT_DETAILS',
      'ACCOUNT_MEMBERSHIP_PLAN',
      'ACCOUNT_WS_TOKEN',
      'ACCOUNT_PUSH_NOTIFICATION_SUBSCRIPTIONS',
      'OWNER_LISTINGS',
      'SITTER_AVAILABILITIES',
    ],
  ],
  [{ hours: 12 }, ['OWNER', 'SITTER', 'SITTER_PROFILE', 'SITTER_OWNER_LISTING_PETS']],
  [{ hours: 4 }, ['OWNER_LISTING', 'OWNER_ASSIGNMENT_WELCOME_GUIDE', 'OWNER_UNCONFIRMED_PAST_ASSIGNMENTS']],
  [
    { hours: 2 },
    [
      'OWNER_FAVOURITE',
      'OWNER_SITTER_APPLICATIONS',
      'OWNER_SITTER_INVITATIONS',
      'OWNER_SITTER_PAST_ASSIGNMENTS',
      'SITTER_FAVOURITE',
    ],
  ],
  [
    { hours: 1 },
    [
      'MESSAGES_ARCHIVED',
      'OWNER_LISTING_PETS',
      'OWNER_ASSIGNMENT',
      'OWNER_OPEN_ASSIGNMENT_APPLICATIONS',
      'OWNER_OPEN_ASSIGNMENT_INVITATIONS',
      'OWNER_OPEN_ASSIGNMENT_INVITATION',
      'OWNER_DELETED_ASSIGNMENTS',
      'OWNER_CURRENT_ASSIGNMENTS',
      'OWNER_UPCOMING_ASSIGNMENTS',
      'OWNER_PAST_ASSIGNMENTS',
      'OWNER_FAVOURITES',
      'SEARCH_PROFILE',
      'SITTER_APPLICATIONS',
      'SITTER_APPLICATIONS_MESSAGES',
      'SITTER_APPLICATION',
      'SITTER_OWNER_APPLICATIONS',
      'SITTER_OWNER_INVITATIONS',
      'SITTER_INVITATIONS',
      'SITTER_INVITATION',
      'SITTER_ASSIGNMENT',
      'SITTER_ASSIGNMENT_WELCOME_GUIDE',
      'SITTER_CONFIRMED_ASSIGNMENTS',
      'SITTER_CURRENT_ASSIGNMENTS',
      'SITTER_UPCOMING_ASSIGNMENTS',
      'SITTER_PAST_ASSIGNMENTS',
      'SITTER_FAVOURITES',
    ],
  ],
  // Both lists expire together. Otherwise the home screen would reload only the open dates, and a sit that has been agreed since
  // would be in neither list.
  [{ minutes: 16 }, ['OWNER_OPEN_ASSIGNMENTS', 'OWNER_CONFIRMED_ASSIGNMENTS']],
  [{ minutes: 8 }, ['NOTIFICATIONS']],
  [{ seconds: 15 }, ['SEARCH_LISTING']],
  [{ seconds: 10 }, ['ACCOUNT_SUBSCRIPTION']],
  [{ seconds: 5 }, ['OWNER_OPEN_ASSIGNMENT_APPLICATION']],
  [{ seconds: 2 }, ['OWNER_OPEN_ASSIGNMENT']],
  [
    { seconds: 1 },
    ['ACCOUNT_SETTINGS', 'ACCOUNT_MEMBERSHIP_PLAN_INCOMPLETE', 'PLANS', 'OWNER_LISTING_OPEN_ASSIGNMENTS'],
  ],
];

/** Module → how long replies to its loads stay valid. */
export const cache: Readonly<Record<string, Validity>> = Object.fromEntries(
  validities.flatMap(([validity, modules]) => modules.map((module) => [module, validity])),
);
