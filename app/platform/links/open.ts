import { buildSetting } from '../buildSettings';
import { device } from '../device';
import { links } from './index';

/** Members write addresses too: no other scheme may start another app, or one of this app's own links. */
const ALLOWED_SCHEMES = /^(https?|mailto|tel|telprompt|geo|maps):/i;

/** Opens the address outside the app when the system can. The result does not wait for the opening itself. */
export async function openLink(url: string): Promise<void> {
  const reportInvalid = () => {
    // A crash report tells what was written to the console, and this may be the address of a home.
    if (__DEV__) console.error(`The URL is invalid: ${url}`);
  };
  if (ALLOWED_SCHEMES.test(url) && (await links.canOpenURL(url))) {
    // An opening may fail at once or later; neither is a fault of the caller's.
    new Promise((resolve) => resolve(links.openURL(url))).catch(reportInvalid);
  } else {
    reportInvalid();
  }
}

/** This app's own links, by each name that a phone may know it by, and what does more than open an app. */
const BLOCKED_SCHEMES = new RegExp(
  `^(kindlewick|${buildSetting('APP_BUNDLE_ID')}|fb(\\d+|connect)|com.googleusercontent.apps.+|intent|file|content|javascript):`,
  'i',
);

/**
 * Opens the app to which a page of the web leads. Phones deny that they can open what this app hasn't declared, so they aren't
 * asked about `any`. A failure is told nobody: the page has other ways, and its address may hold a key.
 */
export async function openApp(url: string, opensAnyApp: boolean): Promise<void> {
  if (BLOCKED_SCHEMES.test(url)) return;
  try {
    if (opensAnyApp || (await links.canOpenURL(url))) await links.openURL(url);
  } catch {}
}

/** The address is a member's own text, so it is encoded: "&" or "#" in it must not cut the query. */
export function openMap(address: string): Promise<void> {
  return openLink(
    `${device.os === 'android' ? 'geo:0,0?q=' : 'maps:?address='}${encodeURIComponent(address)}`,
  );
}

/** With `prompt`, iOS asks the member before it dials. */
export function phoneCall(number: string | number, prompt = false): Promise<void> {
  return openLink(`${prompt && device.os === 'ios' ? 'telprompt:' : 'tel:'}${number}`);
}
