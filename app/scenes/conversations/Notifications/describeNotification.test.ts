import type { NotificationBody } from '../../../model/records/notifications';
import { texts } from '../../../texts/texts';
import { describeNotification } from './describeNotification';

const march = { startDate: '2024-03-01', endDate: '2024-03-15' };
const newYear = { startDate: '2023-12-28', endDate: '2024-01-04' };
const names = { ownerName: 'Ada', sitterName: 'Gus', listingLocation: 'York' };

test.each<[string, NotificationBody, string]>([
  ['message', { sentBy: 'sitter', message: 'Hi' }, '💬|New message|Gus|Hi'],
  ['message-photo', { sentBy: 'owner' }, '📷|New picture message|Ada|'],
  [
    'assignment-application',
    { applications: [null, march] },
    '💌|Yay, a new application!|Gus|01 Mar - 15 Mar 2024',
  ],
  [
    'assignment-application',
    { applications: [march, newYear] },
    '💌|Yay, new applications!|Gus|01 Mar - 15 Mar 2024, 28 Dec 2023 - 04 Jan 2024',
  ],
  [
    'application-confirmed',
    { application: march },
    '🙌|Sit confirmation request|Ada / York|01 Mar - 15 Mar 2024',
  ],
  ['assignment-unconfirmed', {}, '😔|Sorry, sit unconfirmed!|Ada|'],
  ['assignment-unconfirmed', { ownerName: undefined }, '😔|Sorry, sit unconfirmed!|Gus|'],
  ['review-received', march, "⭐|Ooh, you've been reviewed!|for your sit in York|01 Mar - 15 Mar 2024"],
  ['owner-add-dates', {}, "📅|Going away?|Let's find you a sitter|"],
  ['reminders-added', {}, '📅|||'],
  ['constructor', {}, '|||'],
])('%s', (type, body, row) => {
  expect(Object.values(describeNotification({ type, body: { ...names, ...body } })).join('|')).toBe(row);
});

test('without a body, every type with a title has an emoticon and no incomplete text', () => {
  for (const type of Object.keys(texts.scene.notifications.title)) {
    const { emoticon, title, name, message } = describeNotification({ type });
    expect([type, Boolean(emoticon && title), message]).toEqual([type, true, '']);
    expect(name).not.toMatch(/undefined|null|%s|\/| $/);
  }
});
