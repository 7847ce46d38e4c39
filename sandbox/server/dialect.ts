import { withShortRecords } from './shortRecords';

/** How the marketplace words its answers, where its interface leaves that open. All absent: as always. */
export interface Dialect {
  /** Otherwise ids are texts. */
  ids?: 'numbers';
  emptyTexts?: 'null' | 'absent';
  emptyLists?: 'null' | 'absent';
  /** How it says that there is no such thing; 200 and 204 come without a body. */
  none?: 400 | 403 | 404 | 204 | 200;
  /** A page doesn't say whether others follow, hardly ever how many rows there are, and when empty nothing at all. */
  pages?: 'bare';
  /** Each record has only the fields that are named for it in that place. */
  records?: 'short';
  /** Refuses the loads that no client is known to send. */
  strict?: true;
}

/** Together they cover every way. */
export const DIALECTS = {
  terse: { emptyTexts: 'absent', emptyLists: 'absent', none: 204, pages: 'bare', records: 'short' },
  numeric: { ids: 'numbers', emptyTexts: 'null', emptyLists: 'null', none: 400, strict: true },
  guarded: { records: 'short', none: 403, strict: true },
  silent: { ids: 'numbers', emptyLists: 'null', none: 200, pages: 'bare', strict: true },
} as const satisfies Record<string, Dialect>;

const isId = (field: string) => /^id$|Ids?$/.test(field);

const numberIn = (value: unknown) =>
  typeof value === 'string' && /^[1-9]\d{0,14}$/.test(value) ? Number(value) : value;

const EMPTY = { null: null, absent: undefined };

/** For `JSON.stringify`, which calls the answer itself "": a list there is one of records or of ids. */
const dialectReplacer =
  ({ ids, emptyTexts, emptyLists }: Dialect) =>
  (field: string, value: unknown): unknown => {
    const isWhole = field === '';
    if (Array.isArray(value)) {
      if (value.length === 0)
        return emptyLists && !(isWhole && emptyLists === 'absent') ? EMPTY[emptyLists] : value;
      return ids && (isWhole || isId(field)) ? value.map(numberIn) : value;
    }
    // What stands in a list keeps its place.
    if (value === '' && emptyTexts && !/^\d+$/.test(field)) return EMPTY[emptyTexts];
    return ids && isId(field) ? numberIn(value) : value;
  };

type Page = { results: unknown[]; hasMore: boolean; count: number };

const isPage = (reply: unknown): reply is Page =>
  typeof reply === 'object' && reply !== null && 'results' in reply && 'hasMore' in reply;

/** Conversations are read by their `count`, and that of past sits is shown. */
const COUNTED = /(messages|conversations|past)\//;

const barePage = ({ results, count }: Page, operation: string): Partial<Page> => ({
  ...(results.length > 0 && { results }),
  ...(COUNTED.test(operation) && { count }),
});

/** The text of an answer, or of a push, which has no operation. */
export const serializeReply = (dialect: Dialect, reply: unknown, operation = ''): string => {
  const short = dialect.records === 'short' ? withShortRecords(operation, reply) : reply;
  const page = dialect.pages === 'bare' && isPage(short) ? barePage(short, operation) : short;
  return JSON.stringify(page, dialectReplacer(dialect));
};

/** Of all that stands here, the loads that clients have a name for and never send. */
export const NEVER_SENT = [
  'GET account/settings/',
  'GET account/notifications/subscriptions/',
  'GET sitter/applications/messages/',
  'GET sitter/invitations/',
];

export const lacksOperation = ({ strict }: Dialect, operation: string): boolean =>
  strict === true && NEVER_SENT.includes(operation);

/** The status of "there is none". Only a question is answered with nothing: a change of what isn't there can't pass for done. */
export const notFoundStatus = ({ none = 404 }: Dialect, method: string): number =>
  none < 300 && method !== 'GET' ? 404 : none;

export type DialectName = keyof typeof DIALECTS;
export const dialectNames = Object.keys(DIALECTS) as DialectName[];
export const isDialect = (name = ''): name is DialectName => Object.hasOwn(DIALECTS, name);
