import { screen, userEvent } from '@testing-library/react-native';
import { actions } from '../actions/actions';
import type { Side } from '../model/records/common';
import { marketplaceForTests } from '../testing/marketplace';
import { showScene } from '../testing/showScene';
import { texts } from '../texts/texts';

const clients = marketplaceForTests();
const { api, app } = actions;
const press = async (text: string) => userEvent.press(await screen.findByText(text));

/** Writes and sends an invitation or an application. Both the reply and the delivery check after it are lost. */
async function sendWithLostReply(side: Side) {
  const { sit, home, owner, sitter, profileId } = clients.createOwnerAndSitter();
  const listingId = home.id;
  const draft = { listingId, profileId, assignments: [sit.id], message: 'Hello' };
  const isOwner = side === 'owner';
  const setting = {
    clients,
    member: { owner, sitter }[side].settings.email,
    after: isOwner
      ? [app.owner.updateInvitation({ data: draft }), app.owner.updateInvitationMessage({ data: draft })]
      : [app.sitter.updateApplication({ data: draft }), app.sitter.updateApplicationMessage({ data: draft })],
  };
  const client = isOwner
    ? await showScene('InvitationMessage', { profileId, listingId }, setting)
    : await showScene('ApplicationMessage', { listingId }, setting);
  await press('Continue');
  await client.settled();
  clients.control().fail({ method: 'POST', path: '*', effect: 'fail', carriesOut: true, times: 1 });
  clients.control().fail({ method: 'GET', path: '*', effect: 'fail' });
  await press(isOwner ? 'Send the invite' : 'Confirm and send');
  if (isOwner) await press('OK');
  await client.settled();
  clients.control().failures.turnAllOff();
  const list = isOwner
    ? api.owner.loadOwnerSitterInvitations({ data: { id: profileId }, forceReload: true })
    : api.sitter.loadSitterOwnerApplications({ data: { id: owner.id }, forceReload: true });
  const toast = isOwner ? 'Invitation has been sent' : 'Application has been sent';
  return { client, list, toast };
}

const { back, modalPush } = app.navigation;

test.each([
  ['owner', 'below another page', modalPush({ scene: 'Notifications' }), ['Conversation', 'Notifications']],
  ['sitter', 'below another page', modalPush({ scene: 'Notifications' }), ['Conversation', 'Notifications']],
  ['owner', 'in place of the editor', back(), ['Conversation']],
  ['sitter', 'in place of the editor', back(), ['Conversation']],
] as const)(
  'after a lost reply the conversation opens for the %s %s, once a list shows that the application has arrived',
  async (side, _, move, stack) => {
    const { client, list, toast } = await sendWithLostReply(side);
    expect(client.toasts()).toEqual([texts.error.notLoaded]);
    await client.dispatch(move);
    await client.dispatch(list);
    await client.settled();
    expect([client.stack().slice(1), client.toasts().slice(1)]).toEqual([stack, [toast]]);
    expect(clients.sent('/api/v3/').filter(({ method }) => method === 'POST')).toHaveLength(1);
  },
);
