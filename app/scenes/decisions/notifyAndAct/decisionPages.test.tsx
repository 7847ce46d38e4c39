import { screen, userEvent, waitFor } from '@testing-library/react-native';
import type { Step } from '../../../../sandbox/worlds/history';
import { actions, settings } from '../../../actions/actions';
import type { Side } from '../../../model/records/common';
import { conversationForTests } from '../../../testing/conversation';
import { showScene } from '../../../testing/showScene';
import { outcome, success } from '../../../testing/stateAfter';
import { texts } from '../../../texts/texts';

const clients = conversationForTests();
const AGREED: Step[] = ['application-confirmed', 'assignment-confirmed'];

const DECISIONS = {
  ApplicationDecline: { side: 'owner', toast: texts.toast.applicationDeclined },
  ApplicationUnconfirm: {
    side: 'owner',
    history: ['application-confirmed'],
    toast: texts.toast.applicationUnconfirmed,
  },
  AssignmentUnconfirm: { side: 'owner', history: AGREED, toast: texts.toast.sitUnconfirmed },
  InvitationCancel: { side: 'owner', isInvited: true, toast: texts.toast.invitationCancelled },
  ApplicationsBatchDecline: { side: 'owner', history: AGREED, toast: texts.toast.batchNotificationSent },
  ApplicationCancel: { side: 'sitter', toast: texts.toast.applicationCancelled },
  SitConfirmationDecline: {
    side: 'sitter',
    history: ['application-confirmed'],
    toast: texts.toast.sitConfirmationDeclined,
  },
  InvitationDecline: { side: 'sitter', isInvited: true, toast: texts.toast.invitationDeclined },
  DateChangeDecline: {
    side: 'sitter',
    history: ['assignment-datechange'],
    toast: texts.toast.dateChangeDeclined,
  },
} satisfies Record<string, Circumstances>;

type Circumstances = { side: Side; history?: Step[]; isInvited?: boolean; toast: string };
type Name = keyof typeof DECISIONS;

async function openDecision(scene: Name) {
  const { side, history, isInvited = false }: Circumstances = DECISIONS[scene];
  const pair = clients.createOwnerAndSitter();
  const { id } = pair.make.application(pair.sit, pair.sitter, { history, isInvited });
  const params = { applicationId: id, assignmentId: pair.sit.id, listingId: pair.home.id };
  const app = await showScene(scene, params, { clients, member: pair[side].settings.email });
  await app.settled();
  clients.control().requests.clear();
  return app;
}

const press = async (text: string | RegExp) => userEvent.press(await screen.findByText(text));
const write = (text: string) => userEvent.paste(screen.getByLabelText(/^Write your/), text);
const decisions = () => clients.sent('/api/').filter(({ method }) => method !== 'GET');
const WITH_MESSAGE = "Yes, I'll drop them a line";
const WITHOUT_MESSAGE = /^No thanks|^Unconfirm without/;

describe.each(Object.keys(DECISIONS) as Name[])('%s', (scene) => {
  test.each([undefined, 'So sorry'])('is sent with the message %s, and its pages close', async (message) => {
    const app = await openDecision(scene);
    if (message) {
      await press(WITH_MESSAGE);
      await write(message);
    }
    await press(message ? 'Send' : WITHOUT_MESSAGE);
    await press('OK');
    await app.settled();
    expect(decisions().map(({ body }) => (body as { message?: string }).message)).toEqual([message]);
    expect(app.toasts()).toEqual([DECISIONS[scene].toast]);
    expect(app.stack()).not.toContain(scene);
  });
});

test.each(Object.keys(DECISIONS) as Name[])(
  'the editor of %s keeps its text after the popup was cancelled',
  async (scene) => {
    const app = await openDecision(scene);
    await press(WITH_MESSAGE);
    await write('So sorry');
    await press('Send');
    await press('Cancel');
    await app.dispatch(actions.app.navigation.back());
    await press(WITH_MESSAGE);
    expect(screen.getByLabelText(/^Write your/)).toHaveDisplayValue('So sorry');
    expect(decisions()).toEqual([]);
  },
);

test.each([
  ['ApplicationUnconfirm', true],
  ['AssignmentUnconfirm', true],
  ['ApplicationsBatchDecline', true],
  ['ApplicationDecline', false],
  ['InvitationDecline', false],
] as const)('the editor of %s rejects an empty text: %s', async (scene, refuses) => {
  const app = await openDecision(scene);
  await press(WITH_MESSAGE);
  await press('Send');
  expect(app.toasts()).toEqual(refuses ? [texts.toast.messageCanNotBeEmpty] : []);
  expect(screen.queryAllByText('OK')).toHaveLength(refuses ? 0 : 1);
});

test('the page names the sitter whose application is unconfirmed', async () => {
  await openDecision('ApplicationUnconfirm');
  expect(screen.getByText(/^You are unconfirming Gus's application\./)).toBeOnTheScreen();
});

test.each(['ApplicationDecline', 'ApplicationsBatchDecline'] as const)(
  '%s is not sent again if the member goes back from the editor during its request',
  async (scene) => {
    const app = await openDecision(scene);
    const release = clients.control().fail({ path: '/api/v3/owner/*', effect: 'stall' });
    await press(WITH_MESSAGE);
    await write('So sorry');
    await press('Send');
    await press('OK');
    await app.dispatch(actions.app.navigation.back());
    await press(WITHOUT_MESSAGE);
    expect(screen.queryByText('OK')).toBeNull();
    release();
    await app.settled();
    expect(decisions()).toHaveLength(1);
    expect(app.stack()).not.toContain(scene);
  },
);

test('the pages of a decision close before the conversation has been reloaded', async () => {
  const { open, make, sit, sitter } = clients.createOwnerAndSitter();
  make.application(sit, sitter);
  const app = await open('owner');
  await press('Decline');
  const release = clients.control().fail({ path: '/api/v3/owner/conversations/*', effect: 'stall' });
  await press(WITHOUT_MESSAGE);
  await press('OK');
  await waitFor(() => expect(app.toasts()).toEqual([texts.toast.applicationDeclined]), { timeout: 20_000 });
  expect(app.scene()).toBe('Conversation');
  release();
  await app.settled();
}, 60_000);

const params = { applicationId: '7', assignmentId: '3', listingId: '1' };

test('an application that fails to load cannot be decided on', async () => {
  const { sitter } = clients.createOwnerAndSitter();
  const lost = { ...params, applicationId: '999999' };
  const app = await showScene('ApplicationCancel', lost, { clients, member: sitter.settings.email });
  await app.settled();
  expect(screen.getByText('Try again')).toBeOnTheScreen();
  expect(screen.queryByText(WITH_MESSAGE)).toBeNull();
});

test('a decision is not sent again while it is running, but can be after a failure', async () => {
  const { loadAssignment, unconfirmConfirmedAssignment } = settings.owner;
  const sit = { id: '3', listingId: '1', startDate: '2024-12-28', endDate: '2025-01-04' };
  const loaded = success(loadAssignment, { ...sit, listing: { id: '1' } }, sit);
  const app = await showScene('AssignmentUnconfirm', params, { after: [loaded] });
  expect(screen.getByText(/booked for 28 Dec 2024 - 04 Jan 2025\./)).toBeOnTheScreen();

  const sent = () => app.dispatched(actions.api.owner.unconfirmConfirmedAssignment);
  for (const [status, count] of [
    ['REQUESTED', 1],
    ['FAILURE', 1],
    ['SUCCESS', 2],
  ] as const) {
    await press(WITHOUT_MESSAGE);
    const confirmation = screen.queryByText('OK');
    if (confirmation) await userEvent.press(confirmation);
    expect(sent()).toHaveLength(count);
    await app.dispatch(outcome(unconfirmConfirmedAssignment, status, sit, sit));
  }
  expect(sent()[0]).toMatchObject({ data: { id: '3', applicationId: '7' } });
});
