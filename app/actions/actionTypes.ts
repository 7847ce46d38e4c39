import type { Validity } from '../config/ApiConfig';
import type { MembershipType } from '../model/enums';
import type { Flow } from '../model/navigation/flows';
import type { SceneTarget } from '../model/navigation/params';
import type { Id } from '../model/records/common';
import type { SavedSearchFilter } from '../model/search/savedSearches';

/**
 * The second part of an action's type: "OWNER_LISTING" in "@KWK_API/OWNER_LISTING/LOAD/$REQUEST$". Statuses are stored
 * under it. Code that needs a module must take the `module` of an action's settings: a text doesn't compile, because it could
 * be misspelt.
 */
export type ActionModule = string & { readonly isActionModule: true };

/** The `data` of a request: what fills its URL's path parameters and, on a POST or PUT, its body. */
export interface RequestData {
  id?: Id;
  assignmentId?: Id;
  contactId?: Id;
  listingId?: Id;
  ownerId?: Id;
  profileId?: Id;
  sitterId?: Id;
  /** Cursor of a further page. Reducers then append the rows instead of replacing the list. */
  startingAfter?: Id;
  [field: string]: unknown;
}

/** Options that the request layer and the store read. */
type RequestOptions = {
  /** Distinguishes requests whose URL has no path parameters, and whose `data` has no `id`. */
  id?: Id;
  /** Loads again even if the last reply is still valid or the same load is in flight. Changes are always sent. */
  forceReload?: boolean;
  /**
   * Loads without showing progress. The page keeps its content, even if the load fails, and shows no error unless
   * `suppressError` is false.
   */
  shadowUpdate?: boolean;
  /** Loads all pages of a list and returns their rows as one reply. `RowOptions` can set this for every request of a row. */
  allPages?: boolean;
  /** Query parameters. */
  filters?: object;
  /** The optional fields to request, as bits from `fields` of the action's settings. */
  fields?: readonly number[];
  headers?: Readonly<Record<string, string>>;
  /** Sent unchanged as the body, instead of `data`. */
  rawData?: string;
  /** The caller handles an ERROR itself, so the app shows no general error message. */
  suppressError?: boolean;
};

/**
 * Options that the request layer only passes on. The action's later statuses have them too, and workflows read them there. A
 * new option must be added here.
 */
type Extras = {
  /**
   * Route key of the first of several pages that lead to a change. They close once it has succeeded. `useSend` adds the key.
   */
  callerScene?: string;
  /** The scene that opens in place of the pages of `callerScene` once the change has succeeded. */
  next?: SceneTarget;
  /** No toast confirms the change. */
  suppressToastMessage?: boolean;

  /** `validateSession`, `offlineValidateSession`: the first check since the app was opened. */
  init?: boolean;
  /** `logout`: the session has ended without the member's doing. They see a toast, and their unsent texts stay stored. */
  sessionEnded?: boolean;
  /** `startFlow`: the flow to open. Without it, the one that fits the member's plan opens. */
  flow?: Flow;
  /** `createAccountWith…`: the membership that the new member has chosen. */
  membershipType?: MembershipType;
  /** `updateSettings`: opens the member's flow afterwards, because this was the last agreement that they had to accept. */
  goToAppRoot?: boolean;
  /**
   * `updateIncompleteMembershipPlan`: the promo code with which the page requests the prices in the new currency, at the same
   * time as this change. If the chosen plan turns out to have another promo code, the prices are loaded again.
   */
  pricesPromoCode?: string;
  /** `updateMarketingAgreement`: confirms the change with a toast. */
  showToast?: boolean;
  /** `applyPromoCode`: closes the scene if the code is valid. */
  navigateBack?: boolean;
  /** `copyToClipboard`: the text to copy. */
  text?: string;
  /** `copyToClipboard`: the toast to show instead of the general one. */
  toast?: string;
  /** `searchListings`: loads only the number of results for each duration. */
  facetsOnly?: boolean;
  /** `updateSearchListingFiltersLocation`, `updateSearchProfilesFilters`: closes no scene. */
  skipBackNavigation?: boolean;
  /** `loadSavedSearchFilters`: loads only the list, without the places and the numbers of new results. */
  isInitialCall?: boolean;
  /** `api.sitter.createApplication`: the owner who gets the application. */
  ownerId?: Id;
  /** `updatePopUpSeenInAssignments`: the sit whose notice the member has seen. */
  assignmentId?: Id;
};

/** The result of a task, which its DONE contains. */
export type TaskOutcome = {
  /** The type of the status that the task has reached, such as its SUCCESS. */
  status?: string;
  isSignedIn?: boolean;
  /** For a sign-in: the server has rejected the credentials. */
  isRejected?: boolean;
  /** `validateSession`: the member is in their own flow now. */
  hasEnteredApp?: boolean;
  /** Another run of the same action is in progress. The store ignores this DONE, so that the action still counts as running. */
  isSuperseded?: boolean;
  /** `findPlaceForSavedSearch`: the saved search, with its place if one was found. */
  newSavedSearch?: SavedSearchFilter;
};

export type ActionOptions = RequestOptions & Extras;

/** Marks an action that changes something at the server. A scene sends it with `useSend`. */
export type Change = { readonly isServerChange: true };

export const isChange = (action: object): action is Change => 'isServerChange' in action;

export type ActionPayload = ActionOptions & { data?: object };

export type Verb = 'GET' | 'POST' | 'PUT' | 'DELETE';

export const AVAILABLE_ACTION_STATUSES = [
  /** The action that scenes and workflows dispatch. */
  'REQUEST',
  /** The request is being sent. A change may first wait in the queue. */
  'REQUESTED',
  /**
   * The server replied with a status from 200 to 299. An error can also end as SUCCESS: if the record may be missing
   * (`mayBeMissing`), or if a delivery check has found the change.
   */
  'SUCCESS',
  /** The server replied with an error. */
  'FAILURE',
  /** No usable reply came. */
  'ERROR',
  /** Always the last status of a request, whether it has succeeded or not. */
  'DONE',
  /** Nothing dispatches this status. */
  'RESET',
] as const;
export type ApiStatus = (typeof AVAILABLE_ACTION_STATUSES)[number];

export const APP_ACTION_STATUSES = ['REQUEST', 'REQUESTED', 'SUCCESS', 'ERROR', 'DONE'] as const;
export type AppStatus = (typeof APP_ACTION_STATUSES)[number];

/** A server action as scenes and workflows dispatch it. */
export type ApiAction = ActionOptions & { type: string; data: RequestData };

/** The form in which the app gets a reply. A 'list' is a page with its rows as `results`, a 'bare list' an array of rows. */
export type ReplyKind = 'record' | 'list' | 'bare list' | 'sits by phase' | 'anything';

/** Finds out whether a change has arrived whose reply was lost, by loading the records in which it would show. */
export interface DeliveryCheck {
  /** The loads to send, one after another until one returns data. */
  loads(change: ApiAction): readonly ApiAction[];
  /**
   * Returns the record that the reply to the change would have contained, if the loaded data shows that the change has arrived.
   * `loaded` is `null` if the record doesn't exist. A list has all its rows, or `hasMore: true`.
   */
  find(loaded: unknown, change: ApiAction): object | undefined;
  /** Runs if this check doesn't find the change. An accepted invitation, for example, has moved to the list of applications. */
  fallback?: DeliveryCheck;
  /** The app needs the record that the change returns. If the reply is empty, the check loads it. */
  needsRecord?: boolean;
}

/** Returns the middle part of the status key. By default that is `defaultKey`: the ids in the URL, or the request's `id`. */
export type KeyGenerator = (action: ApiAction, settings: ApiActionSettings, defaultKey: unknown) => unknown;

type RecordsById = Readonly<Record<Id, object>>;

/** The records of the store's `api` tree that `WholeRecord` functions read. */
export interface StoredRecords {
  readonly account: Readonly<Record<'details' | 'pushNotificationSubscriptions', object>>;
  readonly owner: {
    readonly applications: { readonly data: RecordsById };
    readonly assignments: { readonly data: RecordsById };
  };
  readonly sitter: {
    readonly applications: { readonly data: RecordsById };
    readonly assignments: RecordsById;
  };
}

/** Returns the stored fields that the server expects together with the changed ones. */
export type WholeRecord = (stored: StoredRecords, sent: RequestData) => object | undefined;

/** Options of a server action, at the end of its row. */
export interface RowOptions {
  /** Optional fields that can be requested. The position of a field determines its bit. */
  fields?: readonly string[];
  /** Always sent. Overrides the caller's data. */
  forcedData?: Readonly<Record<string, unknown>>;
  /** Sent unless the caller's data has other values. */
  defaultData?: Readonly<Record<string, unknown>>;
  /** Loads all pages of the list and returns their rows as one reply. */
  allPages?: true;
  /** How long the reply to a load stays valid, if `app/config/cache.ts` has no time for the row's module. */
  dataValidTime?: Validity;
  keyGenerator?: KeyGenerator;
  /**
   * The list that a reply replaces. There is one for each `searchType`. Only the reply to the latest request counts
   * (`requests/latestReply.ts`).
   */
  fillsList?: string;
  /** When the first page of that list is loaded again, the further pages stay, also those in flight. */
  keepsPages?: boolean;
  /**
   * The path of the records that a request changes at the server. Changes with the same path are sent one after another, and
   * make loads stale (`requests/invalidation.ts`). `:names:` are filled from the action's data.
   *
   * By default it is the URL for a change, and nothing for a load. The only loads that need this field are those of threads,
   * because they mark the messages as read.
   */
  affectedPath?: string;
  /** The reason why a change is sent again while an identical one is in progress. Otherwise only one of them is sent. */
  mayRepeatBecause?: string;
  /** The reason why members see no error if the change fails: they don't know of it. Such a change makes no loads stale. */
  silentBecause?: string;
  /** The code that shows the server's error reply to members, instead of the general toast. */
  errorReplyShownBy?: string;
  /** Finds out whether a change has arrived whose reply was lost. If that is impossible, a text says why: "None: …". */
  deliveryCheck?: DeliveryCheck | string;
  /**
   * For endpoints that take the whole record. The sender names only the changed fields; the others come from the store when
   * the change is sent. The delivery check loads their newest values first. Otherwise an older copy would undo what was
   * changed meanwhile, for example by the other member.
   */
  wholeRecord?: WholeRecord;
  /**
   * The form of the reply. For a load it is only needed if the row's module doesn't show it: a plural such as
   * "OWNER_LISTINGS" is a list, a singular a record.
   */
  replyKind?: ReplyKind;
  /** Lists contain such a record only in a short form, so it isn't complete until this load has succeeded. */
  loadsFullRecord?: boolean;
  /**
   * Not every member has such a record. An empty reply then counts as a success with `null` or an empty list, and so does a
   * 400, 403 or 404, except with 'but not after an error reply'.
   */
  mayBeMissing?: true | 'but not after an error reply';
  /** A reply without this field ends as ERROR, whatever its status code. */
  requiredField?: 'id' | 'token';
}

export interface ApiActionSettings<Field extends string = string>
  extends Readonly<Omit<RowOptions, 'fields'>>,
    Readonly<Record<ApiStatus, string>> {
  readonly module: ActionModule;
  readonly action: string;
  readonly endpoint: string;
  readonly verb: Verb;
  readonly isUnused?: boolean;
  /** Name of each optional field → its bit. */
  readonly fields: Readonly<Record<Field, number>>;
  readonly fieldsEnums: Readonly<Record<number, Field>>;
}

/**
 * A SUCCESS, as reducers and workflows read it. Workflows also dispatch one without a request, so only `type` is certain. A
 * reducer names the reply that it stores: `ApiSuccess<Listing>`.
 */
export interface ApiSuccess<Reply = unknown, Request = RequestData> {
  type: string;
  data?: Reply;
  requestData?: Request;
  action?: ApiAction;
  apiAction?: ApiActionSettings;
  /** The request's status key. */
  actionKey?: string;
  statusCode?: number;
  /** When the request was sent, in ms. */
  requestedAt?: number;
}

/** The last action of every request. `status` is the type of its outcome: SUCCESS, FAILURE or ERROR. */
export interface ApiDone<Reply = unknown, Request = RequestData> {
  type: string;
  data: Reply | null;
  requestData: Request;
  status: string;
  statusCode: number | null;
  action: ApiAction;
  apiAction: ApiActionSettings;
  /** The request's status key. */
  actionKey: string;
  /** When the request was sent, in ms. */
  requestedAt: number;
  /** For a failed change: the server may have carried it out all the same. */
  isInDoubt?: true;
  /** For a change: `data` may come from an earlier change with another text. The sender must compare the texts. */
  mayBeEarlierChange?: true;
  /** Status keys of the later requests that have superseded this one. The store has then ignored the reply. */
  supersededBy?: readonly string[];
}

export interface AppActionSettings extends Readonly<Record<AppStatus, string>> {
  readonly module: ActionModule;
  readonly action: string;
}

/** An action of the app itself. The task that handles it ends by dispatching it again, with `statuses.DONE` as its `type`. */
export type AppAction<Data = RequestData> = ActionOptions &
  TaskOutcome & {
    type: string;
    statuses: Readonly<Record<AppStatus, string>>;
    module: string;
    action: string;
    data: Data;
  };

/** REQUEST type → settings of its server action. They are added when a row is first used, so before its type is dispatched. */
export const ACTIONS_CONFIG_CACHE = new Map<string, ApiActionSettings>();
