import { clipboard } from '../clipboard';
import type { Links } from './types';

const OPENABLE = new Set(['http:', 'https:', 'mailto:', 'tel:', 'telprompt:', 'geo:', 'maps:']);

const openTab = (address: string) => window.open(address, '_blank', 'noopener');

/** Formats +442079460100 as +44 207 946 0100. */
const formatPhoneNumber = (number: string) =>
  number.replace(/^\+(1|\d\d)/, '$& ').replace(/\d{3}(?=\d{3})/g, '$& ');

/** Shows the number with the choice to call or to copy it, because most computers can't dial. */
async function offerCall(number: string) {
  clipboard.prepare();
  const { showPhoneSheet } = await import('../phoneSheet');
  const choice = await showPhoneSheet(formatPhoneNumber(number), [
    { name: 'call', label: 'Call' },
    { name: 'copy', label: 'Copy number' },
  ]);
  if (choice === 'call') openTab(`tel:${number}`);
  if (choice === 'copy') await clipboard.setString(number);
}

/** Browsers can't open the phone's map app, so its links open a map on the web. */
function toBrowserUrl(address: string) {
  const { protocol, pathname, searchParams } = new URL(address);
  if (protocol !== 'geo:' && protocol !== 'maps:') return address;
  const place = searchParams.get('address') ?? searchParams.get('q') ?? pathname;
  return `https://www.openstreetmap.org/search?query=${encodeURIComponent(place)}`;
}

export const links: Links = {
  canOpenURL: async (address) => URL.canParse(address) && OPENABLE.has(new URL(address).protocol),

  async openURL(address) {
    if (!(await links.canOpenURL(address))) throw new Error(`Nothing here opens ${address}`);
    const { protocol, pathname } = new URL(address);
    if (protocol === 'tel:' || protocol === 'telprompt:') await offerCall(pathname);
    else openTab(toBrowserUrl(address));
  },

  /** The page's own URL is the link, unless it is just the home page. */
  async getLaunchURL() {
    const { href, pathname } = globalThis.location ?? { href: '', pathname: '/' };
    return pathname === '/' ? null : href;
  },

  // A browser loads the page again for every link.
  subscribe: () => () => undefined,
};
