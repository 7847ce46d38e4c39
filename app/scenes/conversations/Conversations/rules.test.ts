import { conversationOf, getSnapOffset } from './rules';

test.each([
  [30, false, 0],
  [36, false, 0],
  [50, false, 72],
  [30, true, 72],
  [300, false, 300],
])('released at the offset %d (editing: %s), the inbox scrolls to %d', (offset, isEditing, resting) => {
  expect(getSnapOffset(offset, isEditing)).toBe(resting);
});

test.each([
  ['owner', 'me', { contactType: 'sitter', ownerId: 'sender', sitterId: 'recipient' }],
  ['owner', 'contact', { contactType: 'sitter', ownerId: 'recipient', sitterId: 'sender' }],
  ['sitter', 'me', { contactType: 'owner', ownerId: 'recipient', sitterId: 'sender' }],
  ['sitter', 'contact', { contactType: 'owner', ownerId: 'sender', sitterId: 'recipient' }],
] as const)('the conversation of an %s whose latest message is by %s', (membershipType, sentBy, expected) => {
  const entry = { id: '1', membershipType, sentBy, senderId: 'sender', recipientId: 'recipient' };
  expect(conversationOf(entry)).toMatchObject(expected);
});
