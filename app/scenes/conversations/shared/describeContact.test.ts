/*
 * Checks the row of a conversation list for one contact, varied by the latest message and by the
 * state of the contact.
 */
import { describeContact } from './describeContact';

const ivy = { name: 'Ivy', photo: { id: '1' }, isActive: true };
const latest = {
  type: 'message',
  body: 'Hello',
  sentBy: 'contact',
  sendDate: '2020-01-01T10:00:00Z',
} as const;

test.each([
  ['an unread message', ivy, latest, { name: 'Ivy', preview: 'Hello', isUnread: true }],
  ['an own message', ivy, { ...latest, sentBy: 'me' as const }, { isUnread: false }],
  ['no message', ivy, null, { preview: '', time: '', isUnread: false }],
  ['an inactive contact', { ...ivy, isActive: false }, latest, { name: 'Ivy', preview: 'Inactive for now' }],
  [
    'a contact who has left',
    { ...ivy, isRedacted: true },
    latest,
    {
      name: 'Former member',
      photo: undefined,
      time: '',
      isUnread: false,
      preview: 'Conversation no longer available.',
    },
  ],
])('%s', (_case, contact, message, expected) => {
  // `toMatchObject` compares only the listed fields, so each case names just what it is about. A
  // listed `photo: undefined` does count: a photo left in place would fail.
  expect(describeContact(contact, message)).toMatchObject(expected);
});
