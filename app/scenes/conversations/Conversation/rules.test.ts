import { addDays } from 'date-fns/addDays';
import { toISODate } from '../../../model/dates';
import type { Application } from '../../../model/records/assignments';
import type { Message } from '../../../model/records/messages';
import {
  awaitsDateChangeAnswer,
  isActiveApplication,
  isCancellableInvitation,
  isOpenInvitation,
  isPendingApplication,
} from './cards/rules';
import { getVisibleItems } from './visibleItems';

test('only the newest status message of each application is visible', () => {
  const about = (id: string) => ({ application: { id } });
  const messages: Message[] = [
    { id: 'finished', type: 'assignment-finished', body: about('1') },
    { id: 'newest', type: 'application-confirmed', body: about('1') },
    { id: 'text', type: 'message', body: 'Hello' },
    { id: 'older', type: 'datechange-accepted', body: about('1') },
    { id: 'evenOlder', type: 'sitconfirmation-declined', body: about('1') },
    { id: 'other', type: 'application-declined', body: about('2') },
    { id: 'bare', type: 'application-declined' },
    { id: 'oldest', type: 'assignment-datechange', body: about('1') },
    { id: 'applied', type: 'assignment-application', body: { applications: [{ id: '1' }, { id: '3' }] } },
  ];
  const { items, renderedApplications } = getVisibleItems(messages);
  expect(items.map(({ id }) => id)).toEqual(['finished', 'newest', 'text', 'other', 'bare', 'applied']);
  expect(renderedApplications).toEqual(['1', '2']);
});

test('the words of an older status message become a message, which stays the same object', () => {
  const sent = { sentBy: 'contact', sendDate: '2024-03-05T12:00:00Z' } as const;
  const body = { application: { id: '1' }, message: 'My mother is ill' };
  const messages: Message[] = [
    { id: 'deleted', type: 'assignment-deleted', body },
    { ...sent, id: 'explained', type: 'assignment-unconfirmed', body },
  ];
  const { items } = getVisibleItems(messages);
  expect(items).toEqual([messages[0], { ...sent, id: 'explained', type: 'message', body: body.message }]);
  expect(getVisibleItems(messages).items[1]).toBe(items[1]);
});

const sit = (days: number, isDeleted = false) =>
  ({ startDate: toISODate(addDays(new Date(), days)), isDeleted }) as Application['assignment'];
const changed = { hasAssignmentDatesChanged: true };

test.each<[string, Partial<Application>, string]>([
  ['an application for a sit that begins today', {}, 'pending active open openForOwner'],
  ['an application for a sit that began yesterday', { assignment: sit(-1) }, 'pending open openForOwner'],
  [
    'an application that is not in the store',
    { id: undefined, assignment: undefined },
    'pending open openForOwner',
  ],
  ['an application with a status card', { id: 'withCard' }, 'open openForOwner'],
  ['an accepted invitation', { isInvited: true, isInvitationAcknowledged: true }, 'pending'],
  ['an application for a confirmed sit', { isConfirmed: true }, 'openForOwner'],
  ['a chosen application with changed dates', { hasOwnerConfirmed: true, ...changed }, 'asks'],
  [
    'an open invitation with changed dates',
    { isInvited: true, ...changed },
    'pending active open openForOwner',
  ],
  ['an application for deleted dates', { assignment: sit(5, true), ...changed }, ''],
  [
    'an application whose dates have passed',
    { assignment: sit(-9), endDate: sit(-1)?.startDate, ...changed },
    '',
  ],
  ['a cancelled application', { hasSitterCancelled: true, ...changed }, ''],
])('the cards that list %s', (_, fields, expected) => {
  const application = { id: '1', assignment: sit(0), ...fields };
  const cards = {
    pending: isPendingApplication(application, ['withCard']),
    active: isActiveApplication(application, ['withCard']),
    open: isOpenInvitation(application),
    openForOwner: isCancellableInvitation(application),
    asks: awaitsDateChangeAnswer(application),
  };
  expect(
    Object.entries(cards)
      .flatMap(([card, isListing]) => (isListing ? card : []))
      .join(' '),
  ).toBe(expected);
});
