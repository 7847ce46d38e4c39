import type { Member } from '../../sandbox/marketplace/records';
import type { Control } from '../../sandbox/server/control';
import { modalNavigate, NAVIGATE } from '../actions/app/navigation';
import { getActiveFlowRoot } from '../model/navigation/navigationState';
import type { Side } from '../model/records/common';
import { type Client, clientsForTests } from './client';

/** Creates open dates for the owner's home. Returns them with both members, the home and the sitter's profile. */
function createOpenSit({ make, marketplace }: Control, owner?: Member, sitter?: Member) {
  const profile = sitter && marketplace.profileOf(sitter.id);
  if (!owner || !sitter || !profile)
    throw new Error("This world lacks the owner, the sitter or the sitter's profile");
  const [home] = marketplace.listingsOf(owner.id);
  return { make, owner, sitter, profile, home, sit: make.sit(home, { from: 10, to: 17 }) };
}

/** Creates open dates and a past sit for the owner and the sitter who exist in every world. */
export function preparePair(control: Control) {
  const find = (side: Side) => control.marketplace.memberByEmail(`${side}@example.com`);
  const pair = createOpenSit(control, find('owner'), find('sitter'));
  return { ...pair, past: control.make.sit(pair.home, { from: -20, to: -13, sitter: pair.sitter }) };
}

export type PreparedPair = ReturnType<typeof preparePair>;

/** For tests with two members: an owner who has a home with open dates, and a sitter with a profile. */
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
    const pair = createOpenSit(control(), owner, newSitter('Gus Reed'));

    /** Signs in, and clears the recorded requests. */
    async function signIn(side: Side) {
      const client = await clients.start();
      await client.open();
      await client.signIn(pair[side].settings.email);
      control().requests.clear();
      return client;
    }

    /** Opens the conversation of the two as the member of that side. */
    function showThread({ store }: Client, side: Side) {
      const { owner, sitter, profile, home } = pair;
      const contactType = side === 'owner' ? 'sitter' : 'owner';
      const params = { ownerId: owner.id, sitterId: sitter.id, profileId: profile.id, listingId: home.id };
      store.dispatch(modalNavigate({ scene: 'Conversation', params: { ...params, contactType } }));
    }
    return { ...pair, profileId: pair.profile.id, newSitter, signIn, showThread };
  }

  /** The requests that the server has received whose path contains the text. */
  const sent = (part: string) =>
    control()
      .requests.entries()
      .filter(({ path }) => path.includes(part));

  return { ...clients, createOwnerAndSitter, sent };
}

/** Opens two pages that belong together, and returns the key of the first. */
export function openPageGroup({ store }: Client) {
  store.dispatch({ type: NAVIGATE, routeName: 'Notifications', key: 'flow' });
  store.dispatch({
    type: NAVIGATE,
    routeName: 'Conversations',
    key: 'last-page',
    params: { callerScene: 'flow' },
  });
  return 'flow';
}

/** The keys of the pages from `openPageGroup` that are still open. */
export const openPages = (client: Client) =>
  getActiveFlowRoot(client.state().navigation)
    .flowScene.routes.map(({ key }) => key)
    .filter((key) => key === 'flow' || key === 'last-page');
