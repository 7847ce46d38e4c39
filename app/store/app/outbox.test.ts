import type { OutgoingMessage } from '../../model/conversations';
import { restoreOutbox } from './outbox';

const conversation = { contactType: 'sitter', ownerId: '1', sitterId: '2' };
const sent = { ...conversation, body: 'Hi', requestSentAt: 1_894_615_207_000, newestKnownId: '9' };

// A message with the stage "returned" goes back into the message box.
test.each([
  ['a waiting text is returned', { ...conversation, body: 'Hi', stage: 'waiting' }, 'returned'],
  ['a text in flight is in doubt', { ...sent, stage: 'inFlight' }, 'inDoubt'],
  ['a text that the server has rejected is returned', { ...sent, stage: 'returned' }, 'returned'],
  [
    'a photo that was being uploaded is returned',
    { ...conversation, tmpId: '3', stage: 'uploading' },
    'returned',
  ],
  // Earlier versions stored messages without a stage.
  ['a waiting text without a stage is returned', { ...conversation, body: 'Hi' }, 'returned'],
  ['a text in flight without a stage is in doubt', sent, 'inDoubt'],
  [
    'a text whose reply was lost, without a stage, is in doubt',
    { ...sent, isReturned: true, requestEndedAt: 1_894_615_222_000 },
    'inDoubt',
  ],
  [
    'a returned text without a stage stays returned',
    { ...conversation, body: 'Hi', isReturned: true },
    'returned',
  ],
])('after a restart, %s', (_what, stored, stage) => {
  expect(restoreOutbox([stored as OutgoingMessage])).toEqual([{ ...stored, stage }]);
});
