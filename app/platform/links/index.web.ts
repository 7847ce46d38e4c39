import type { Links } from './types';

const OPENABLE = new Set(['http:', 'https:', 'mailto:', 'tel:', 'sms:']);

export const links: Links = {
  canOpenURL: async (address) => URL.canParse(address) && OPENABLE.has(new URL(address).protocol),

  async openURL(address) {
    if (!(await links.canOpenURL(address))) throw new Error(`Nothing here opens ${address}`);
    window.open(address, '_blank', 'noopener');
  },

  /** The page's own address is the link, unless it is the plain front door. */
  async getLaunchURL() {
    const { href, pathname } = globalThis.location ?? { href: '', pathname: '/' };
    return pathname === '/' ? null : href;
  },

  // A browser starts the page again for every link.
  subscribe: () => () => undefined,
};
