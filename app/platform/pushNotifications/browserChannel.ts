import { phoneStorage } from '../browserStorage';
import { sandbox } from '../sandbox';
import type { Push } from './events';

const KEY = 'pushesOf';

let channel: { deliver: (push: Partial<Push>) => void; memberId: string; close?: () => void } | undefined;

function listenFor(memberId: string): void {
  if (!channel || channel.memberId === memberId) return;
  channel.close?.();
  channel.memberId = memberId;
  channel.close = memberId ? sandbox.listen(`pushes?memberId=${memberId}`, channel.deliver) : undefined;
}

/** Like a phone, a browser gets the pushes of the member to whom it was tied last, also after a new start. */
export const browserChannel = {
  open(deliver: (push: Partial<Push>) => void): () => void {
    channel = { deliver, memberId: '' };
    listenFor(phoneStorage.get(KEY) ?? '');
    return () => {
      channel?.close?.();
      channel = undefined;
    };
  },

  /** A contact key ends in its member's id; the key of a logout names nobody. */
  attachMember(contactKey: string): void {
    const memberId = /\d+$/.exec(contactKey)?.[0] ?? '';
    phoneStorage.set(KEY, memberId);
    listenFor(memberId);
  },
};
