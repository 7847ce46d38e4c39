import { findMissingMessages, hasTextArrived, isSameText, type MessageInDoubt } from './conversations';
import type { Message } from './records/messages';

const invitation = {
  type: 'assignment-invitation',
  body: { message: 'Hi', applications: [{ assignmentId: '7' }] },
};
const eventAbout = (type: string, assignmentId = '7') => ({ type, body: { application: { assignmentId } } });

test.each([
  ['is found after a change of dates', eventAbout('assignment-datechange'), true],
  ['is found after a confirmation', eventAbout('application-confirmed'), true],
  ['is found after its dates were deleted', eventAbout('assignment-deleted'), true],
  ['is not found after a decline', eventAbout('application-declined'), false],
  ['is not found after an unknown event', eventAbout('something-new'), false],
  ['is found after an event about other dates', eventAbout('application-declined', '8'), true],
  [
    'is found after an application with an empty entry',
    { type: 'assignment-application', body: { applications: [null] } },
    true,
  ],
])('the text of an invitation %s', (_what, since, isFound) => {
  expect(hasTextArrived([since, invitation], ['7'], 'Hi')).toBe(isFound);
  expect(hasTextArrived([since, invitation], ['7'], 'Hello')).toBe(false);
  expect(hasTextArrived([since], ['7'], 'Hi')).toBe(isFound ? undefined : false);
});

test.each([
  ['Woof 🐕, Zoë & Co', 'Woof &#128021;, Zo&euml; &amp; Co', true],
  ['Zoe\u0308\n ', 'Zoë', true],
  ['Ça va\u00a0?\r\nOui', 'Ça va&nbsp;?\nOui', true],
  ['👍', '👎', false],
  ['Woof 🐕', 'Woof', false],
  ['Annamaria', 'Anna Maria', false],
  ['R&D; anna', 'R&D; Anna', false],
])('the server may write "%s" as "%s": %s', (sent, stored, isSame) => {
  expect([isSameText(sent, stored), isSameText(stored, sent)]).toEqual([isSame, isSame]);
});

test('a text that is null in a reply counts as empty', () => {
  const withoutText = {
    ...invitation,
    body: { ...invitation.body, message: null },
  } as unknown as typeof invitation;
  const empty = { type: 'message', body: null } as unknown as typeof invitation;
  expect(hasTextArrived([empty, withoutText], ['7'])).toBe(true);
  expect([isSameText(null, ''), isSameText(null, 'Hi')]).toEqual([true, false]);
});

test('for several dates one match is enough, if there is an invitation for each', () => {
  const earlier = { ...invitation, body: { message: 'Hello', applications: [{ assignmentId: '8' }] } };
  expect(hasTextArrived([invitation, earlier], ['7', '8'], 'Hi')).toBe(true);
  expect(hasTextArrived([invitation, earlier], ['7', '8'], 'Hey')).toBe(false);
  expect(hasTextArrived([invitation], ['7', '8'], 'Hi')).toBeUndefined();
});

const parties = { contactType: 'sitter', ownerId: '1', sitterId: '2' } as const;
const inDoubt = { ...parties, stage: 'inDoubt', requestSentAt: 0, newestKnownId: null } as const;
const photo: MessageInDoubt = { ...inDoubt, tmpId: '3', photoId: '4', file: 'remote/media/uploads/4.jpg' };
const shown = (publicId?: string | null) => ({
  id: '9',
  type: 'message-photo',
  photo: publicId === undefined ? undefined : { publicId: publicId as string },
});

test.each<[string, MessageInDoubt, object, boolean]>([
  ['is found by its text', { ...inDoubt, body: 'Ok' }, { id: '9', type: 'message', body: 'Ok' }, true],
  [
    'is not found in a message without a text',
    { ...inDoubt, body: 'Ok' },
    { id: '9', type: 'message', body: null },
    false,
  ],
  [
    'is not found in a message that was sent later',
    { ...inDoubt, body: 'Ok', otherMessageIds: ['9'] },
    { id: '9', type: 'message', body: 'Ok' },
    false,
  ],
  ['is found by the file of its photo', photo, shown('media/uploads/4'), true],
  ['is not found by another file', photo, shown('media/uploads/5.jpg'), false],
  [
    'is not found by a file whose name begins alike',
    { ...photo, file: 'media/cat.1.jpg' },
    shown('media/cat.2.jpg'),
    false,
  ],
  ['is found by its type, if the thread names no file', photo, shown(null), true],
  [
    'is found by its type, if the upload named no file',
    { ...photo, file: undefined },
    shown('media/uploads/4.jpg'),
    true,
  ],
  [
    'is not found in a photo that was sent later',
    { ...photo, file: undefined, otherMessageIds: ['9'] },
    shown(),
    false,
  ],
])('a message in doubt %s', (_how, message, sent, isFound) => {
  expect(findMissingMessages([message], [sent as Message])).toHaveLength(isFound ? 0 : 1);
});
