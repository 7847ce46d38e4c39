import type { OutgoingMessage } from '../../model/conversations';
import { restoreOutbox } from './outbox';

const toGus = { contactType: 'sitter', ownerId: '1', sitterId: '2' };
const left = { ...toGus, body: 'Hi', requestSentAt: 1_894_615_207_000, newestKnownId: '9' };

test.each([
  ['a text that waited', { ...toGus, body: 'Hi', stage: 'waiting' }, 'returned'],
  ['one that was under way', { ...left, stage: 'underWay' }, 'inDoubt'],
  ['one that the server has refused', { ...left, stage: 'returned' }, 'returned'],
  ['a photo that was uploaded', { ...toGus, tmpId: '3', stage: 'uploading' }, 'returned'],
  // As earlier versions stored them, without a stage.
  ['a text that waited then', { ...toGus, body: 'Hi' }, 'returned'],
  ['one that was under way then', left, 'inDoubt'],
  ['one without an answer then', { ...left, isReturned: true, requestEndedAt: 1_894_615_222_000 }, 'inDoubt'],
  ['one that had come back then', { ...toGus, body: 'Hi', isReturned: true }, 'returned'],
])('a start takes %s as it should', (_what, stored, stage) => {
  expect(restoreOutbox([stored as OutgoingMessage])).toEqual([{ ...stored, stage }]);
});
