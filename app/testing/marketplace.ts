import type { Member } from '../../sandbox/marketplace/records';
import type { Control } from '../../sandbox/server/control';
import { modalNavigate, NAVIGATE } from '../actions/app/navigation';
import { getActiveFlowRoot } from '../model/navigation/navigationState';
import type { Side } from '../model/records/common';
import { type Client, clientsForTests } from './client';

/** The two with their home and profile, and with open dates. */
function pairOf({ make, marketplace }: Control, owner?: Member, sitter?: Member) {
  const profile = sitter && marketplace.profileOf(sitter.id);
  if (!owner || !sitter || !profile) throw new Error('This world has no owner and no sitter.');
  const [home] = marketplace.listingsOf(owner.id);
  return { make, owner, sitter, profile, home, sit: make.sit(home, { from: 10, to: 17 }) };
}

/** The quiet world's own owner and sitter, with a sit that they have behind them. */
export function castOf(control: Control) {
  const find = (side: Side) => control.marketplace.memberByEmail(`${side}@example.com`);
  const pair = pairOf(control, find('owner'), find('sitter'));
  return { ...pair, past: control.make.sit(pair.home, { from: -20, to: -13, sitter: pair.sitter }) };
}

export type Cast = ReturnType<typeof castOf>;

/** For tests of what owners and sitters do with each other: Ada has a home with open dates, Gus a profile. */
export function marketplaceForTests() {
  const clients = clientsForTests('quiet');
  const { control } = clients;

  function createOwnerAndSitter() {
    const { make } = control();
    const owner = make.combined({ name: 'Ada Moss' });
    make.listing(owner, { pets: [make.pet('cat', 'Pixel'), make.pet('dog', 'Bruno')] });
    const newSitter = (name: string) => {
      const member = make.sitter({ name });
      make.profile(member);
      return member;
    };
    const pair = pairOf(control(), owner, newSitter('Gus Reed'));

    /** The requests of signing in are forgotten. */
    async function signIn(side: Side) {
      const client = await clients.start();
      await client.open();
      await client.signIn(pair[side].settings.email);
      control().requests.clear();
      return client;
    }

    /** Their conversation comes on top, as the member of that side has it. */
    function showThread({ store }: Client, side: Side) {
      const { owner, sitter, profile, home } = pair;
      const contactType = side === 'owner' ? 'sitter' : 'owner';
      const params = { ownerId: owner.id, sitterId: sitter.id, profileId: profile.id, listingId: home.id };
      store.dispatch(modalNavigate({ scene: 'Conversation', params: { ...params, contactType } }));
    }
    return { ...pair, profileId: pair.profile.id, newSitter, signIn, showThread };
  }

  /** The requests whose path holds the text, as the server received them. */
  const sent = (part: string) =>
    control()
      .requests.entries()
      .filter(({ path }) => path.includes(part));

  return { ...clients, createOwnerAndSitter, sent };
}

/** Stacks two pages on the scene that shows, and gives the key of the first. */
export function openFlow({ store }: Client) {
  store.dispatch({ type: NAVIGATE, routeName: 'Notifications', key: 'flow' });
  store.dispatch({
    type: NAVIGATE,
    routeName: 'Conversations',
    key: 'last-page',
    params: { callerScene: 'flow' },
  });
  return 'flow';
}

/** The keys of the pages that `openFlow` has stacked and that are still open. */
export const openPages = (client: Client) =>
  getActiveFlowRoot(client.state().navigation)
    .flowScene.routes.map(({ key }) => key)
    .filter((key) => key === 'flow' || key === 'last-page');
