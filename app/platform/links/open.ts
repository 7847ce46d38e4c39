import { buildSetting } from '../buildSettings';
import { device } from '../device';
import { links } from './index';

/**
 * Only these schemes are opened, because members write links too. Other schemes could start any app, or open this app's own
 * deep links.
 */
const ALLOWED_SCHEMES = /^(https?|mailto|tel|telprompt|geo|maps):/i;

/** Opens a URL outside the app, if the system can. Resolves without waiting for the other app. */
export async function openLink(url: string): Promise<void> {
  const reportInvalid = () => {
    // Not in release builds: crash reports contain what was logged, and the URL may hold a member's home address.
    if (__DEV__) console.error(`The URL is invalid: ${url}`);
  };
  if (ALLOWED_SCHEMES.test(url) && (await links.canOpenURL(url))) {
    // `openURL` may throw at once or reject later. Neither error reaches the caller.
    new Promise((resolve) => resolve(links.openURL(url))).catch(reportInvalid);
  } else {
    reportInvalid();
  }
}

/** Schemes of this app's own links and sign-ins, and schemes that can do more than open an app. */
const BLOCKED_SCHEMES = new RegExp(
  `^(kindlewick|${buildSetting('APP_BUNDLE_ID')}|fb(\\d+|connect)|com.googleusercontent.apps.+|intent|file|content|javascript):`,
  'i',
);

/**
 * Opens another app for a link on a web page. Phones report that they can't open schemes that this app hasn't declared, so
 * `opensAnyApp` skips that check. Errors are neither shown nor logged: the page offers other ways, and the URL may hold a
 * secret.
 */
export async function openApp(url: string, opensAnyApp: boolean): Promise<void> {
  if (BLOCKED_SCHEMES.test(url)) return;
  try {
    if (opensAnyApp || (await links.canOpenURL(url))) await links.openURL(url);
  } catch {}
}

/** Encodes the address, because it is text from a member: "&" or "#" would end the query. */
export function openMap(address: string): Promise<void> {
  return openLink(
    `${device.os === 'android' ? 'geo:0,0?q=' : 'maps:?address='}${encodeURIComponent(address)}`,
  );
}

/** With `prompt`, iOS asks the member before it dials. */
export function phoneCall(number: string | number, prompt = false): Promise<void> {
  return openLink(`${prompt && device.os === 'ios' ? 'telprompt:' : 'tel:'}${number}`);
}
