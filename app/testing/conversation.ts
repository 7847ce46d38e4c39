import type { Side } from '../model/records/common';
import { marketplaceForTests } from './marketplace';
import { showScene } from './showScene';

/** For tests of the conversation between the owner and the sitter of `marketplaceForTests`. */
export function conversationForTests() {
  const clients = marketplaceForTests();

  function createOwnerAndSitter() {
    const pair = clients.createOwnerAndSitter();
    const { owner, sitter, home, profileId } = pair;
    const ids = { ownerId: owner.id, sitterId: sitter.id, listingId: home.id, profileId };

    /** Opens the conversation as one of the two members, and waits until everything has loaded. */
    async function open(side: Side) {
      const contactType = side === 'owner' ? 'sitter' : 'owner';
      const member = pair[side].settings.email;
      const app = await showScene('Conversation', { ...ids, contactType }, { clients, member });
      // Cards send their loads only when they mount, so loading takes several rounds.
      const settled = async () => {
        for (let seen = -1; seen !== app.seen.length; await app.settled()) seen = app.seen.length;
      };
      await settled();
      return { ...app, settled };
    }
    return { ...pair, ids, open };
  }

  return { ...clients, createOwnerAndSitter };
}
