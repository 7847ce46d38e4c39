import type { Validity } from '../config/ApiConfig';
import type { MembershipType } from '../model/enums';
import type { Flow } from '../model/navigation/flows';
import type { SceneTarget } from '../model/navigation/params';
import type { Id } from '../model/records/common';
import type { SavedSearchFilter } from '../model/search/savedSearches';

/** The word that an action's statuses are filed under. It comes from the action's settings: a text could be misspelt. */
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
  /** Cursor of a further page: reducers then append instead of replacing. */
  startingAfter?: Id;
  [member: string]: unknown;
}

/** What the request layer and the store read beside an action's data. */
type RequestOptions = {
  /** Tells requests apart whose address names nothing, and whose `data` has no `id`. */
  id?: Id;
  /** Loads again even while an earlier answer is still valid or under way. Changes are always sent. */
  forceReload?: boolean;
  /**
   * Loads quietly, beside what is on show: that stays as it is while the request runs and when it fails, which nobody is
   * told, unless `suppressError` is false.
   */
  shadowUpdate?: boolean;
  /** A list comes with the rows of all its pages as one answer, as where its row says so. */
  allPages?: boolean;
  /** Query parameters. */
  filters?: object;
  /** Bits of the optional fields asked for, from the settings' `fields`. */
  fields?: readonly number[];
  headers?: Readonly<Record<string, string>>;
  /** Sent as it stands in place of `data`. */
  rawData?: string;
  /** The caller deals with an ERROR itself: the client state doesn't count it. */
  suppressError?: boolean;
};

/** These travel untouched to the status actions, where an after-effect reads them. A new one gets its line here. */
type Extras = {
  /** Key of the page at which a flow began. `useSend` adds that of the page that sends: the success closes the flow. */
  callerScene?: string;
  /** What takes the place of the flow once the change has succeeded. */
  next?: SceneTarget;
  /** No toast confirms the change. */
  suppressToastMessage?: boolean;

  /** `validateSession`, `offlineValidateSession`: the first of this run. */
  init?: boolean;
  /** `logout`: not the member's own doing. They are told, and what they have written stays for them. */
  sessionEnded?: boolean;
  /** `startFlow`: without it, the flow that fits the member's plan. */
  flow?: Flow;
  /** `createAccountWith…`: what the new member has chosen. */
  membershipType?: MembershipType;
  /** `updateSettings`: the last answer before the member's flow. */
  goToAppRoot?: boolean;
  /** `updateIncompleteMembershipPlan`: the prices in its currency are asked for beside it, with this promo code. */
  pricesPromoCode?: string;
  /** `updateMarketingAgreement`: the member changes an earlier answer, among the notification settings. */
  showToast?: boolean;
  /** `applyPromoCode`: closes the scene once the code counts. */
  navigateBack?: boolean;
  /** `copyToClipboard`: what is copied, and what confirms it in place of the general text. */
  text?: string;
  toast?: string;
  /** `searchListings`: only the counts by duration. */
  facetsOnly?: boolean;
  /** `updateSearchListingFiltersLocation`, `updateSearchProfilesFilters`: no scene closes. */
  skipBackNavigation?: boolean;
  /** `loadSavedSearchFilters`: the list alone, without places and new results. */
  isInitialCall?: boolean;
  /** `createApplication` of the server: who gets it. */
  ownerId?: Id;
  /** `updatePopUpSeenInAssignments`. */
  assignmentId?: Id;
};

/** What a task tells its caller with the DONE. */
export type TaskOutcome = {
  /** The type of the status that it has reached. */
  status?: string;
  isSignedIn?: boolean;
  /** Of a sign-in: the server doesn't take the credentials. */
  isRejected?: boolean;
  hasEnteredApp?: boolean;
  /** The same action was sent again meanwhile, and the progress is that run's to end. */
  isSuperseded?: boolean;
  /** `findPlaceForSavedSearch`: the saved search, with its place when one was found. */
  newSavedSearch?: SavedSearchFilter;
};

export type ActionOptions = RequestOptions & Extras;

/** Marks what changes something at the server. A scene sends it with `useSend`. */
export type Change = { readonly sends: true };

export const isChange = (action: object): action is Change => 'sends' in action;

export type ActionPayload = ActionOptions & { data?: object };

export type Verb = 'GET' | 'POST' | 'PUT' | 'DELETE';

export const AVAILABLE_ACTION_STATUSES = [
  'REQUEST',
  'REQUESTED',
  'SUCCESS',
  'FAILURE',
  'ERROR',
  'DONE',
  'RESET',
] as const;
export type ApiStatus = (typeof AVAILABLE_ACTION_STATUSES)[number];

export const APP_ACTION_STATUSES = ['REQUEST', 'REQUESTED', 'SUCCESS', 'ERROR', 'DONE'] as const;
export type AppStatus = (typeof APP_ACTION_STATUSES)[number];

/** A server operation as screens and workflows dispatch it. */
export type ApiAction = ActionOptions & { type: string; data: RequestData };

/** What the readers of an answer take: a list comes as a page, with its rows as `results`, or as the rows alone. */
export type ReplyKind = 'record' | 'list' | 'bare list' | 'sits by phase' | 'anything';

/** Where a change shows once it has arrived: by this it is recognised when its answer was lost. */
export interface DeliveryCheck {
  /** The loads that may show it, asked one after another until one has an answer. */
  loads(change: ApiAction): readonly ApiAction[];
  /**
   * The change's own record, as its answer would have brought it, if what is shown tells that the change has arrived. `null`
   * stands for a record that is gone. A list comes with all its rows, or tells that it has more.
   */
  find(loaded: unknown, change: ApiAction): object | undefined;
  /** Where it stands once it has moved on. */
  fallback?: DeliveryCheck;
  /** The store, or what follows the change, reads its record: an answer without one waits for the look that brings it. */
  needsRecord?: boolean;
}

/** Gives the middle part of the request's status key in place of its id. */
export type KeyGenerator = (action: ApiAction, settings: ApiActionSettings, id: unknown) => unknown;

type RecordsById = Readonly<Record<Id, object>>;

/** What row options read of the store's `api` tree. */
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

/** The record that the change concerns, as far as the server takes it whole. */
export type WholeRecord = (stored: StoredRecords, sent: RequestData) => object | undefined;

/** What a row of a server action says beside its words and its address. */
export interface RowOptions {
  /** Optional fields that a request may ask for. Their order fixes their bits. */
  fields?: readonly string[];
  /** Laid over the caller's data. */
  forcedData?: Readonly<Record<string, unknown>>;
  /** Laid under the caller's data. */
  defaultData?: Readonly<Record<string, unknown>>;
  /** The list is shown whole: one page after another is asked for, and all come as one answer. */
  allPages?: true;
  /** Of a load. Counts where the cache-time table has no entry for the module word. */
  dataValidTime?: Validity;
  keyGenerator?: KeyGenerator;
  /** The list that an answer replaces, one for each `searchType`: only the answer to the latest request counts. */
  fillsList?: string;
  /** Of that list: its further pages stay when the first comes again, and so do those on their way. */
  keepsPages?: boolean;
  /**
   * What this changes at the server, written like an address. Without it, a change changes its own address, and a load nothing;
   * but a thread is read by its load. Changes of the same go one after another, and loads that bring it are asked again
   * (`requests/overtaking.ts`). `:names:` are filled from the data.
   */
  affectedPath?: string;
  /** Why the same change is sent again while it is under way: two equal ones are two. */
  mayRepeatBecause?: string;
  /** Why nobody is told that the change has failed: members don't know of it. */
  silentBecause?: string;
  /** What tells a refusal of the change in words of its own, in place of the general ones. */
  errorReplyShownBy?: string;
  /** What tells whether a change without a clear answer has arrived, or a sentence why nothing does. */
  deliveryCheck?: DeliveryCheck | string;
  /**
   * The server takes the whole record, of which the sender names only the changes: the rest is what the phone holds when the
   * change goes out. The newest is asked for first, or an older copy would undo what was done meanwhile, here or by others.
   */
  wholeRecord?: WholeRecord;
  /** What the readers of the answer take, where the number of a GET's module word doesn't tell: `requests/checkReply.ts`. */
  replyKind?: ReplyKind;
  /** Lists hold such a record in a short form: it is all there only once this load has succeeded. */
  loadsFullRecord?: boolean;
  /** Members may have none. That is an answer too, `null`, whether the server tells it by a refusal or by nothing. */
  mayBeMissing?: true | 'but not by a refusal';
  /** An answer without this field ends as ERROR whatever its status code. */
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
 * What reducers and workflows read of a SUCCESS. Workflows also dispatch one themselves, without a request
 * behind it, so only the type is sure; a reducer names the reply it stores: `ApiSuccess<Listing>`.
 */
export interface ApiSuccess<Reply = unknown, Request = RequestData> {
  type: string;
  data?: Reply;
  requestData?: Request;
  action?: ApiAction;
  apiAction?: ApiActionSettings;
  actionKey?: string;
  statusCode?: number;
  /** When the request went out, in ms. */
  requestedAt?: number;
}

/** Ends every request that went out. `status` is the type of its outcome: SUCCESS, FAILURE or ERROR. */
export interface ApiDone<Reply = unknown, Request = RequestData> {
  type: string;
  data: Reply | null;
  requestData: Request;
  status: string;
  statusCode: number | null;
  action: ApiAction;
  apiAction: ApiActionSettings;
  actionKey: string;
  /** When the request went out, in ms. */
  requestedAt: number;
  /** Of a change that has failed: it may have arrived all the same, and nobody has heard of it. */
  isInDoubt?: true;
  /** Of a change: an earlier one may stand there, in other words. */
  mayBeEarlierChange?: true;
  /** The status keys of the later requests for the same list. The store has then heard nothing of this answer. */
  supersededBy?: readonly string[];
}

export interface AppActionSettings extends Readonly<Record<AppStatus, string>> {
  readonly module: ActionModule;
  readonly action: string;
}

/**
 * An operation of the client itself. Its handler ends it by dispatching it again, all members kept, with
 * `type` replaced by `statuses.DONE`.
 */
export type AppAction<Data = RequestData> = ActionOptions &
  TaskOutcome & {
    type: string;
    statuses: Readonly<Record<AppStatus, string>>;
    module: string;
    action: string;
    data: Data;
  };

/** REQUEST type → settings of its server action. Each stands here once its row is used, which names the type. */
export const ACTIONS_CONFIG_CACHE = new Map<string, ApiActionSettings>();
