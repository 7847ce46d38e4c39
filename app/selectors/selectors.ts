import * as account from './api/account';
import * as messages from './api/messages';
import * as notifications from './api/notifications';
import * as ownerApplications from './api/ownerApplications';
import * as ownerListings from './api/ownerListings';
import * as ownerSits from './api/ownerSits';
import * as ownerSitters from './api/ownerSitters';
import * as places from './api/places';
import * as plans from './api/plans';
import * as search from './api/search';
import * as sitter from './api/sitter';
import * as sitterApplications from './api/sitterApplications';
import * as sitterOwners from './api/sitterOwners';
import * as sitterSits from './api/sitterSits';
import * as status from './api/status';
import * as clientState from './app/clientState';
import * as deviceSettings from './app/deviceSettings';
import * as navigation from './app/navigation';
import * as newMessages from './app/newMessages';
import * as outbox from './app/outbox';
import * as ownerOfApp from './app/owner';
import * as ownerCategories from './app/ownerCategories';
import * as planIds from './app/plans';
import * as progress from './app/progress';
import * as regionalContacts from './app/regionalContacts';
import * as searchOfApp from './app/search';
import * as sitterOfApp from './app/sitter';
import * as sitterCategories from './app/sitterCategories';
import { assignmentsDateSortHelper } from './dateSort';

/**
 * Reads the store for other layers. `lists.ts` reads the paging and the load state of lists. Each selector takes the state,
 * followed by its own arguments. Selectors of records from the server are at the root, and defined in `api/`. Selectors of the
 * app's own state, and of values that are computed for scenes, are under `app`, and defined in `app/`. All callers share the
 * returned records and lists, so copy them before you change or sort them.
 */
export const selectors = {
  ...account,
  ...ownerSits,
  ...ownerApplications,
  ...ownerListings,
  ...ownerSitters,
  assignmentsDateSortHelper,
  ...sitter,
  ...sitterSits,
  ...sitterApplications,
  ...sitterOwners,
  ...notifications,
  ...search,
  ...status,
  ...messages,
  ...plans,
  ...places,
  app: {
    ...clientState,
    ...navigation,
    ...sitterOfApp,
    ...sitterCategories,
    ...ownerOfApp,
    ...ownerCategories,
    ...newMessages,
    ...outbox,
    ...progress,
    ...deviceSettings,
    ...searchOfApp,
    ...regionalContacts,
    ...planIds,
  },
};
