import type { Links } from './types';

const OPENABLE = new Set(['http:', 'https:', 'mailto:', 'tel:', 'telprompt:', 'geo:', 'maps:']);

/** A browser knows neither a phone's map nor its question before a call. */
function forBrowser(address: string) {
  const { protocol, pathname, searchParams } = new URL(address);
  if (protocol === 'telprompt:') return `tel:${pathname}`;
  if (protocol !== 'geo:' && protocol !== 'maps:') return address;
  const place = searchParams.get('address') ?? searchParams.get('q') ?? pathname;
  return `https://www.openstreetmap.org/search?query=${encodeURIComponent(place)}`;
}

export const links: Links = {
  canOpenURL: async (address) => URL.canParse(address) && OPENABLE.has(new URL(address).protocol),

  async openURL(address) {
    if (!(await links.canOpenURL(address))) throw new Error(`Nothing here opens ${address}`);
    window.open(forBrowser(address), '_blank', 'noopener');
  },

  /** The page's own address is the link, unless it is the plain front door. */
  async getLaunchURL() {
    const { href, pathname } = globalThis.location ?? { href: '', pathname: '/' };
    return pathname === '/' ? null : href;
  },

  // A browser starts the page again for every link.
  subscribe: () => () => undefined,
};
