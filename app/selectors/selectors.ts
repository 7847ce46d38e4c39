import * as account from './api/account';
import * as messages from './api/messages';
import * as notifications from './api/notifications';
import * as places from './api/places';
import * as plans from './api/plans';
import * as status from './api/status';
import * as clientState from './app/clientState';
import * as deviceSettings from './app/deviceSettings';
import * as navigation from './app/navigation';
import * as planIds from './app/plans';
import * as progress from './app/progress';

/**
 * The one way to read the store: each takes the state and then its own arguments. What the server sent stands at the
 * root, what only the client knows and what is worked out for its scenes under `app`. Stored records come as they are
 * stored and must not be changed.
 */
export const selectors = {
  ...account,
  ...notifications,
  ...status,
  ...messages,
  ...plans,
  ...places,
  app: {
    ...clientState,
    ...navigation,
    ...progress,
    ...deviceSettings,
    ...planIds,
  },
};
