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

/**
 * Receives pushes from the sandbox. As on a phone, they are those of the member who was attached last, also after a
 * restart.
 */
export const browserChannel = {
  open(deliver: (push: Partial<Push>) => void): () => void {
    channel = { deliver, memberId: '' };
    listenFor(phoneStorage.get(KEY) ?? '');
    return () => {
      channel?.close?.();
      channel = undefined;
    };
  },

  /** A contact key ends with the member's id. The key that a logout sets has none. */
  attachMember(contactKey: string): void {
    const memberId = /\d+$/.exec(contactKey)?.[0] ?? '';
    phoneStorage.set(KEY, memberId);
    listenFor(memberId);
  },
};
