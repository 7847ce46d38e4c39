import { withShortRecords } from './shortRecords';

/** The format of replies, where the interface allows several. Without any field it is the usual one. */
export interface Dialect {
  /** By default ids are texts. */
  ids?: 'numbers';
  emptyTexts?: 'null' | 'absent';
  emptyLists?: 'null' | 'absent';
  /** The status for a missing record. With 200 and 204 the reply has no body. */
  missingStatus?: 400 | 403 | 404 | 204 | 200;
  /**
   * "bare": pages of lists lack `hasMore`, `count` where clients don't need it, and `results` if there are none. "counted": the
   * lists of conversations always have `hasMore: false`, and only their `count` is right.
   */
  pages?: 'bare' | 'counted';
  /** Records have only the fields that `shortRecords.ts` lists for the operation. */
  records?: 'short';
  /** Rejects loads that clients never send. */
  strict?: true;
  /** Latitudes and longitudes are texts, and `null` for a place without coordinates. */
  positions?: 'texts';
  /** An application keeps both confirmations when its sit is called off. */
  confirmations?: 'kept';
  /** The reply with all confirmed sits contains only the latest past one. */
  pastSits?: 'few';
  /** A sit has an empty review and feedback until they are written, and requests without `sentAt` until they are sent. */
  opinions?: 'prepared';
  /** The list of applications in a message may have empty entries. */
  applications?: 'sparse';
  /** Countries have a `name` and a `slug` in place of `countryName` and `countrySlug`. */
  countries?: 'short';
}

/** Together these cover all options but `missingStatus: 404`. */
export const DIALECTS = {
  terse: { emptyTexts: 'absent', emptyLists: 'absent', missingStatus: 204, pages: 'bare', records: 'short' },
  numeric: { ids: 'numbers', emptyTexts: 'null', emptyLists: 'null', missingStatus: 400, strict: true },
  guarded: { records: 'short', missingStatus: 403, strict: true },
  silent: { ids: 'numbers', emptyLists: 'null', missingStatus: 200, pages: 'bare', strict: true },
  loose: {
    pages: 'counted',
    positions: 'texts',
    confirmations: 'kept',
    pastSits: 'few',
    opinions: 'prepared',
    applications: 'sparse',
    countries: 'short',
  },
} as const satisfies Record<string, Dialect>;

const isId = (field: string) => /^id$|Ids?$/.test(field);

const numberIn = (value: unknown) =>
  typeof value === 'string' && /^[1-9]\d{0,14}$/.test(value) ? Number(value) : value;

const EMPTY = { null: null, absent: undefined };

type Country = { countryName: string; countrySlug: string };

/** Other forms of single fields, by the option that selects them. */
const otherForm = (dialect: Dialect, field: string, value: unknown): unknown => {
  if (dialect.positions) {
    if (field === 'coordinates') return value ?? { lat: null, lon: null };
    if (/^(lat|lon|latitude|longitude)$/.test(field)) return value === null ? null : String(value);
  }
  if (dialect.opinions) {
    if (field === 'review' || field === 'feedback') return value ?? {};
    if (field === 'reviewRequest' || field === 'feedbackRequest') return value ?? { message: '' };
  }
  if (!Array.isArray(value)) return value;
  if (dialect.applications && field === 'applications') return [null, ...value];
  if (dialect.countries && field === 'countries')
    return value.map(({ countryName, countrySlug }: Country) => ({ name: countryName, slug: countrySlug }));
  return value;
};

/**
 * Creates a replacer for `JSON.stringify`, which first calls it with the field "" and the whole reply. A reply that is a list
 * may be a list of ids.
 */
const dialectReplacer = (dialect: Dialect) => {
  const { ids, emptyTexts, emptyLists } = dialect;
  return (field: string, usual: unknown): unknown => {
    const value = otherForm(dialect, field, usual);
    const isWhole = field === '';
    if (Array.isArray(value)) {
      if (value.length === 0)
        return emptyLists && !(isWhole && emptyLists === 'absent') ? EMPTY[emptyLists] : value;
      return ids && (isWhole || isId(field)) ? value.map(numberIn) : value;
    }
    // An empty text inside a list stays, so that the other items keep their positions.
    if (value === '' && emptyTexts && !/^\d+$/.test(field)) return EMPTY[emptyTexts];
    return ids && isId(field) ? numberIn(value) : value;
  };
};

type Page = { results: unknown[]; hasMore: boolean; count: number };

const isPage = (reply: unknown): reply is Page =>
  typeof reply === 'object' && reply !== null && 'results' in reply && 'hasMore' in reply;

/** Lists that need their `count`: the app uses it to load conversations, and shows it for past sits. */
const COUNTED = /(messages|conversations|past)\//;

const barePage = ({ results, count }: Page, operation: string): Partial<Page> => ({
  ...(results.length > 0 && { results }),
  ...(COUNTED.test(operation) && { count }),
});

const countedPage = (page: Page, operation: string): Page =>
  operation.startsWith('GET messages/') ? { ...page, hasMore: false } : page;

const PAGES = { bare: barePage, counted: countedPage };

/** The JSON of a reply, or of a push, which has no operation. */
export const serializeReply = (dialect: Dialect, reply: unknown, operation = ''): string => {
  const short = dialect.records === 'short' ? withShortRecords(operation, reply) : reply;
  const page = dialect.pages && isPage(short) ? PAGES[dialect.pages](short, operation) : short;
  return JSON.stringify(page, dialectReplacer(dialect));
};

/** Loads that clients define but never send. */
export const NEVER_SENT = [
  'GET account/settings/',
  'GET account/notifications/subscriptions/',
  'GET sitter/applications/messages/',
  'GET sitter/invitations/',
];

export const lacksOperation = ({ strict }: Dialect, operation: string): boolean =>
  strict === true && NEVER_SENT.includes(operation);

/** The status for a missing record. 200 and 204 are only for GET: a change of a missing record must not look successful. */
export const notFoundStatus = ({ missingStatus = 404 }: Dialect, method: string): number =>
  missingStatus < 300 && method !== 'GET' ? 404 : missingStatus;

export type DialectName = keyof typeof DIALECTS;
export const dialectNames = Object.keys(DIALECTS) as DialectName[];
export const isDialect = (name = ''): name is DialectName => Object.hasOwn(DIALECTS, name);
