import { findMissingMessages, hasTextArrived, isSameText, type MessageInDoubt } from './conversations';
import type { Message } from './records/messages';

const letter = {
  type: 'assignment-invitation',
  body: { message: 'Hi', applications: [{ assignmentId: '7' }] },
};
const told = (type: string, assignmentId = '7') => ({ type, body: { application: { assignmentId } } });

test.each([
  ['moved dates leave it standing', told('assignment-datechange'), true],
  ['a confirmation too', told('application-confirmed'), true],
  ['deleted dates get no other', told('assignment-deleted'), true],
  ['after a decline it is a former one', told('application-declined'), false],
  ['so it is after what nobody knows here', told('something-new'), false],
  ['what concerns other dates says nothing', told('application-declined', '8'), true],
])('a letter is found by its words: %s', (_what, since, isFound) => {
  expect(hasTextArrived([since, letter], ['7'], 'Hi')).toBe(isFound);
  expect(hasTextArrived([since, letter], ['7'], 'Hello')).toBe(false);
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
])('the server may write "%s" as "%s": %s', (sent, held, isSame) => {
  expect([isSameText(sent, held), isSameText(held, sent)]).toEqual([isSame, isSame]);
});

test('a text that the server tells as null is none', () => {
  const silent = { ...letter, body: { ...letter.body, message: null } } as unknown as typeof letter;
  const empty = { type: 'message', body: null } as unknown as typeof letter;
  expect(hasTextArrived([empty, silent], ['7'])).toBe(true);
  expect([isSameText(null, ''), isSameText(null, 'Hi')]).toEqual([true, false]);
});

test('for several dates it is enough that the words came for some, if each has a letter', () => {
  const earlier = { ...letter, body: { message: 'Hello', applications: [{ assignmentId: '8' }] } };
  expect(hasTextArrived([letter, earlier], ['7', '8'], 'Hi')).toBe(true);
  expect(hasTextArrived([letter, earlier], ['7', '8'], 'Hey')).toBe(false);
  expect(hasTextArrived([letter], ['7', '8'], 'Hi')).toBeUndefined();
});

const parties = { contactType: 'sitter', ownerId: '1', sitterId: '2' } as const;
const toGus = { ...parties, stage: 'inDoubt', requestSentAt: 0, newestKnownId: null } as const;
const photo: MessageInDoubt = { ...toGus, tmpId: '3', photoId: '4', file: 'remote/media/uploads/4.jpg' };
const shown = (publicId?: string | null) => ({
  id: '9',
  type: 'message-photo',
  photo: publicId === undefined ? undefined : { publicId: publicId as string },
});

test.each<[string, MessageInDoubt, object, boolean]>([
  ['by its words', { ...toGus, body: 'Ok' }, { id: '9', type: 'message', body: 'Ok' }, true],
  ['by none', { ...toGus, body: 'Ok' }, { id: '9', type: 'message', body: null }, false],
  [
    'but not by one sent since',
    { ...toGus, body: 'Ok', others: ['9'] },
    { id: '9', type: 'message', body: 'Ok' },
    false,
  ],
  ['by its file', photo, shown('media/uploads/4'), true],
  ['but not by another', photo, shown('media/uploads/5.jpg'), false],
  [
    'nor by one whose name begins alike',
    { ...photo, file: 'media/cat.1.jpg' },
    shown('media/cat.2.jpg'),
    false,
  ],
  ['by its kind, where the thread names no file', photo, shown(null), true],
  ['or the upload named none', { ...photo, file: undefined }, shown('media/uploads/4.jpg'), true],
  ['but not by a photo sent since', { ...photo, file: undefined, others: ['9'] }, shown(), false],
])('an unheard message is found %s', (_how, message, sent, isFound) => {
  expect(findMissingMessages([message], [sent as Message])).toHaveLength(isFound ? 0 : 1);
});
