import {
  applicationsByType,
  applicationsHelper,
  declineOthers,
  isInCorrectGroup,
  isPauseLimitReached,
} from './applicationGroups';
import type { Application } from './records/assignments';

const agreed = { isConfirmed: true, hasOwnerConfirmed: true, hasSitterConfirmed: true };

test.each<[string, Partial<Application>]>([
  ['applications', {}],
  ['applications', { isInvited: true, hasSitterConfirmed: true }],
  ['applications', { hasOwnerConfirmed: true, hasSitterConfirmed: true }],
  ['invitations', { isInvited: true }],
  ['pendingApplication', { isInvited: true, hasOwnerConfirmed: true }],
  ['confirmed', agreed],
  ['declined', { ...agreed, hasSitterCancelled: true }],
  ['declined', { hasOwnerDeclined: true, isInvited: true }],
])('the application is only in the group %s after a change to %o', (name, flags) => {
  const single = name === 'confirmed' || name === 'pendingApplication';
  const starts: Partial<Application>[] = [{}, { isInvited: true }, agreed, { hasSitterDeclined: true }];
  for (const start of starts) {
    const before = applicationsHelper([{ id: 'a', ...start }]);
    const groups = applicationsHelper([{ id: 'a', ...flags, isShortlisted: true }], before);
    const expected = { [name]: single ? 'a' : ['a'], shortlisted: ['a'], allApplications: ['a'] };
    expect(groups).toEqual({ ...applicationsByType, ...expected });
  }
});

test('an application that is grouped again moves to the end, which is only needed after a change', () => {
  const groups = applicationsHelper([{ id: 'a' }, { id: 'b' }, { id: 'c' }]);
  expect(applicationsHelper([{ id: 'a' }], groups).applications).toEqual(['b', 'c', 'a']);
  expect(isInCorrectGroup(groups, { id: 'a' })).toBe(true);
  expect(isInCorrectGroup(groups, { id: 'a', isShortlisted: true })).toBe(false);
  expect(isInCorrectGroup(groups, { id: 'a', hasOwnerDeclined: true })).toBe(false);
  expect(isInCorrectGroup(groups, { id: 'd' })).toBe(false);
});

test('declining the others leaves out the chosen sitter', () => {
  const chosen = { id: 'a', ...agreed, isShortlisted: true };
  const groups = applicationsHelper([chosen, { id: 'b' }, { id: 'c', isInvited: true }]);
  expect(declineOthers(groups)).toMatchObject({ confirmed: 'a', declined: ['c', 'b'] });
});

test.each([
  [{ isReviewing: true, pendingApplicationsCount: 5 }, true],
  [{ isReviewing: true, pendingApplicationsCount: 4 }, false],
  [{ isReviewing: true }, false],
  [{ pendingApplicationsCount: 7 }, false],
])('%j has reached the pause limit: %s', (sit, isReached) => {
  expect(isPauseLimitReached(sit)).toBe(isReached);
});
