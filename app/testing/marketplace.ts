import { NAVIGATE } from '../actions/app/navigation';
import { getActiveFlowRoot } from '../model/navigation/navigationState';
import type { Side } from '../workflows/marketplace/sides';
import { type Client, clientsForTests } from './client';

/** For tests of what owners and sitters do with each other: Ada has a home with open dates, Gus a profile. */
export function marketplaceForTests() {
  const clients = clientsForTests('quiet');
  const { control } = clients;

  function meet() {
    const { make } = control();
    const owner = make.combined({ name: 'Ada Moss' });
    const home = make.listing(owner, { pets: [make.pet('cat', 'Pixel'), make.pet('dog', 'Bruno')] });
    const newSitter = (name: string) => {
      const member = make.sitter({ name });
      make.profile(member);
      return member;
    };
    const sitter = newSitter('Gus Reed');
    const profileId = control().marketplace.profileOf(sitter.id)?.id ?? '';
    const sit = make.sit(home, { from: 10, to: 17 });

    /** The requests of signing in are forgotten. */
    async function signIn(side: Side) {
      const client = await clients.start();
      await client.open();
      await client.signIn({ owner, sitter }[side].settings.email);
      control().requests.clear();
      return client;
    }
    return { make, owner, sitter, newSitter, home, profileId, sit, signIn };
  }

  /** The requests whose path holds the text, as the server received them. */
  const sent = (part: string) =>
    control()
      .requests.entries()
      .filter(({ path }) => path.includes(part));

  return { ...clients, meet, sent };
}

/** Stacks two pages on the scene that shows, and gives the key of the first. */
export function openFlow({ store }: Client) {
  store.dispatch({ type: NAVIGATE, routeName: 'Notifications', key: 'flow' });
  store.dispatch({ type: NAVIGATE, routeName: 'Conversations', key: 'last-page' });
  return 'flow';
}

/** The keys of the pages that `openFlow` has stacked and that are still open. */
export const openPages = (client: Client) =>
  getActiveFlowRoot(client.state().navigation)
    .flowScene.routes.map(({ key }) => key)
    .filter((key) => key === 'flow' || key === 'last-page');
