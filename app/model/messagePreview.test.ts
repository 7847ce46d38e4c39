import { getNotificationMessage } from './messagePreview';

const march = { startDate: '2024-03-05', endDate: '2024-03-12' };
const newYear = { startDate: '2023-12-28', endDate: '2024-01-04' };
const MARCH = '05 Mar - 12 Mar 2024';

test.each([
  ['assignment-application', 'Assignment application', ' for '],
  ['assignment-invitation', 'Assignment invitation', ' for '],
  ['application-cancelled', 'Application cancelled', ' / '],
  ['application-declined', 'Application declined', ' / '],
  ['application-confirmed', 'Confirmation sent', ' / '],
  ['invitation-cancelled', 'Invitation cancelled', ' / '],
  ['invitation-declined', 'Invitation declined', ' / '],
  ['invitation-acknowledged', 'Invitation acknowledged', ' / '],
  ['assignment-datechange', 'Edited dates', ' / '],
  ['datechange-declined', 'Date changes declined', ' / '],
  ['datechange-accepted', 'Date changes accepted', ' / '],
  ['assignment-datedeleted', 'Dates deleted', ' / '],
  ['assignment-deleted', 'Dates deleted', ' / '],
  ['assignment-confirmed', 'Sit agreed', ' / '],
  ['assignment-unconfirmed', 'Sit unconfirmed', ' / '],
  ['sitconfirmation-declined', 'Declined confirmation', ' / '],
  ['assignment-finished', 'Welcome home', ', '],
])('%s reads "%s", with its dates when it has any', (type, phrase, joiner) => {
  const application = { ...march, oldDates: newYear };
  expect(getNotificationMessage({ type, body: { application, message: 'Hi' } })).toBe(
    phrase + joiner + MARCH,
  );
  expect(getNotificationMessage({ type, body: { application: {} } })).toBe(phrase);
});

test.each<[string, Parameters<typeof getNotificationMessage>[0], string]>([
  [
    'a removed contact',
    { body: 'Hi', isDeleted: true, isInactive: true },
    'Conversation no longer available.',
  ],
  ['an inactive contact', { body: 'Hi', isInactive: true }, 'Inactive for now'],
  ['a text, as stored', { type: 'message', body: 'Tom &amp; Ann, 100%s' }, 'Tom &amp; Ann, 100%s'],
  ['no body', { type: 'assignment-confirmed' }, ''],
  ['a body of null', { type: 'message', body: null as never }, ''],
  ['a photo with a caption', { type: 'message-photo', body: 'Our garden' }, 'Our garden'],
  ['a photo without a caption', { type: 'message-photo', body: '' }, ''],
  ['a photo about a sit', { type: 'message-photo', body: { application: march } }, 'New picture message'],
  ['a video about a sit', { type: 'message-video', body: { application: march } }, 'New Video'],
  [
    'several sits, one without dates',
    { type: 'assignment-invitation', body: { applications: [march, {}, newYear] } },
    `Assignment invitation for ${MARCH}, 28 Dec 2023 - 04 Jan 2024`,
  ],
  [
    'several sits, with an empty entry',
    { type: 'assignment-application', body: { applications: [null, march] } },
    `Assignment application for ${MARCH}`,
  ],
  [
    'a list of sits in an event about a single sit',
    { type: 'assignment-confirmed', body: { applications: [march] } },
    'Sit agreed',
  ],
  [
    'an event about no sit',
    { type: 'assignment-application', body: { applications: [], message: 'Hi' } },
    'Hi',
  ],
  ['an unknown event', { type: 'constructor', body: { application: march, message: 'Hi' } }, 'Hi'],
  ['an unknown event without a text', { type: 'review-received', body: { application: march } }, ''],
])('the preview for %s', (_, message, preview) => {
  expect(getNotificationMessage(message)).toBe(preview);
});
