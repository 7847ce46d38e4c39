/*
 * Checks two rules for the cards of an application: its stage, both before and after the sit is
 * over, and the sentence about changed dates.
 */
import type { Application } from '../../../../model/records/assignments';
import { dateChangeSentence } from './dateChangeSentence';
import { type Stage, stageOf } from './stageOf';

const agreed = { isConfirmed: true, hasOwnerConfirmed: true, hasSitterConfirmed: true };
const changed = { hasAssignmentDatesChanged: true };

// The order of the checks in `stageOf` decides these rows: a decline beats an agreement, and an
// agreement beats changed dates. The last row stays 'pending' even when the sit is over, because
// 'lapsed' requires `isConfirmed` to be falsy.
test.each<[string, Partial<Application>, ahead: Stage, over: Stage]>([
  ['nothing decided', {}, 'pending', 'lapsed'],
  ['agreed, then declined', { ...agreed, hasSitterDeclined: true }, 'closed', 'closed'],
  ['agreed, with changed dates', { ...agreed, ...changed }, 'confirmed', 'confirmed'],
  ['invited, with changed dates', { isInvited: true, ...changed }, 'invited', 'lapsed'],
  ['an accepted invitation', { isInvited: true, isInvitationAcknowledged: true }, 'pending', 'lapsed'],
  ['chosen, with changed dates', { hasOwnerConfirmed: true, ...changed }, 'datesChanged', 'lapsed'],
  ['chosen', { hasOwnerConfirmed: true }, 'requested', 'lapsed'],
  ['confirmed without the sitter', { isConfirmed: true, hasOwnerConfirmed: true }, 'pending', 'pending'],
])('the stage of %s', (_, application, ahead, over) => {
  expect([stageOf(application, false), stageOf(application, true)]).toEqual([ahead, over]);
});

// A missing old date falls back to the new one. With only a start of 4 March, the end becomes the
// new 11 March, and the range is still named.
test.each([
  [{ startDate: '2024-03-04', endDate: '2024-03-10' }, 'You applied for 04 Mar - 10 Mar 2024. '],
  [{ startDate: '2024-03-04' }, 'You applied for 04 Mar - 11 Mar 2024. '],
  [{ startDate: '2024-03-05', endDate: '2024-03-11' }, ''],
  [{}, ''],
])('the original dates %j are named only if they differ', (oldDates, beginning) => {
  expect(dateChangeSentence(oldDates, { startDate: '2024-03-05', endDate: '2024-03-11' })).toBe(
    `${beginning}The dates of this sit have changed. Are you still available?`,
  );
});
