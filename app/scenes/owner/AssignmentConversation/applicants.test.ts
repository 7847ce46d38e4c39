/*
 * Pins down the rules for the rows of applicants: which application stands for a sitter, in what
 * order the rows come, which label and pin they get, and how times are shortened. The tables pass
 * plain flags to the functions, without a store or a screen.
 */
import type { Application } from '../../../model/records/assignments';
import { newestOfEachSitter, shortenTime, showsShortlistPin, statusOf } from './applicants';

// Application 2 is dropped because sitter a already has 6, which stays although it is declined.
// Then 5 and 3 lead without a message, in their given order, followed by 4 from day 2 and 6 from
// day 1.
test('each sitter has one row, for the newest application: first those without a message, then by the latest message', () => {
  const wrote = (day: number) => ({ sendDate: `2025-03-0${day}T10:00:00Z` });
  const newestFirst: Application[] = [
    { id: '6', sitterId: 'a', lastMessage: wrote(1), hasOwnerDeclined: true },
    { id: '5', sitterId: 'b', lastMessage: null },
    { id: '4', sitterId: 'c', lastMessage: wrote(2) },
    { id: '3', sitterId: 'd' },
    { id: '2', sitterId: 'a', lastMessage: wrote(1) },
  ];
  expect(newestOfEachSitter(newestFirst).map(({ id }) => id)).toEqual(['5', '3', '4', '6']);
});

/**
 * The id '1' in `TAKEN` matches the default id of the applications in the label test.
 */
const OPEN = { hasSitter: false };
const TAKEN = { hasSitter: true, confirmedId: '1' };

// Several rows set two flags at once to fix which one wins: inactive before declined, declined
// before cancelled, cancelled before invited. The row with id '2' is confirmed but isn't the
// application named by `confirmedId`.
test.each([
  [{ sitterIsActive: false, hasOwnerDeclined: true }, OPEN, null],
  [{ hasSitterDeclined: true, hasOwnerCancelled: true }, TAKEN, 'declined'],
  [{ hasSitterCancelled: true, isInvited: true }, OPEN, 'cancelled'],
  [{ isConfirmed: true }, TAKEN, 'confirmed'],
  [{ isConfirmed: true, id: '2' }, TAKEN, null],
  [{ isInvited: true }, OPEN, 'invited'],
  [{ isInvited: true }, TAKEN, null],
  [{ isInvited: true, isInvitationAcknowledged: true }, OPEN, 'applied'],
])('%j for dates %j is labelled %s', (flags, datesState, label) => {
  // The flags are spread last, so a row of the table can replace the default id or make the sitter
  // inactive.
  expect(statusOf({ id: '1', sitterIsActive: true, ...flags }, datesState)).toBe(label);
});

// A declined application loses its pin, but gets it back when it is cancelled as well, as in the
// last row.
test.each([
  [{}, OPEN, true],
  [{}, TAKEN, false],
  [{ sitterIsRedacted: true }, OPEN, false],
  [{ hasOwnerDeclined: true }, OPEN, false],
  [{ hasOwnerDeclined: true, hasSitterCancelled: true }, OPEN, true],
])('shortlisted %j for dates %j has a pin: %s', (flags, datesState, hasPin) => {
  expect(showsShortlistPin({ isShortlisted: true, ...flags }, datesState)).toBe(hasPin);
});

test('only the plural units are shortened', () => {
  expect(['5 minutes ago', '3 days ago', 'an hour ago'].map(shortenTime)).toEqual([
    '5 min ago',
    '3 d ago',
    'an hour ago',
  ]);
});
