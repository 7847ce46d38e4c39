import { Linking } from 'react-native';
import { AppConfig } from '../config/AppConfig';

/** The default of optional callbacks. */
export function noop() {}

export function* iterate<Value>(record?: Record<string, Value> | null): Generator<[string, Value]> {
  yield* Object.entries(record ?? {});
}

/** A copy of the list without its first element equal to the item. */
export function removeListItem<Item>(list: readonly Item[], item: Item): Item[] {
  const first = list.indexOf(item);
  return list.filter((_, index) => index !== first);
}

/** A copy of the list without the item when it was there, else with it at the end. */
export function addRemoveListItem<Item>(list: readonly Item[], item: Item): Item[] {
  return list.includes(item) ? removeListItem(list, item) : [...list, item];
}

export function arraySimpleContentEqual(
  a?: readonly unknown[] | null,
  b?: readonly unknown[] | null,
): boolean {
  return Boolean(a && b && a.length === b.length && a.every((item, index) => item === b[index]));
}

/** Looks random, yet the same seed gives the same number at every drawing. May be negative. */
export function randomUnsigned(seed: number, min: number, max: number): number {
  return Math.floor(Math.sin(seed) * (max - min) + min);
}

export function random(seed: number, min: number, max: number): number {
  return Math.abs(randomUnsigned(seed, min, max));
}

/** From 0 up to, not including, 1. */
export function random01(seed: number): number {
  return Math.abs(Math.sin(seed) * 10) % 1;
}

/**
 * Runs the operation once a burst of calls has been quiet for `wait` ms, with the arguments of the last call;
 * with `immediate`, on the first call of the burst instead. `cancel` drops what is still waiting.
 */
export function debounce<Args extends unknown[]>(
  operation: (...args: Args) => unknown,
  wait: number,
  immediate = false,
): ((...args: Args) => void) & { cancel(): void } {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const debounced = (...args: Args) => {
    const runsNow = immediate && timer === undefined;
    clearTimeout(timer);
    timer = setTimeout(() => {
      timer = undefined;
      if (!immediate) {
        operation(...args);
      }
    }, wait);
    if (runsNow) {
      operation(...args);
    }
  };
  const cancel = () => {
    clearTimeout(timer);
    timer = undefined;
  };
  return Object.assign(debounced, { cancel });
}

/** Opens the address outside the app when the system can. The result does not wait for the opening itself. */
export async function openLink(url: string): Promise<void> {
  const reportInvalid = () => console.error(`The URL is invalid: ${url}`);
  if (await Linking.canOpenURL(url)) {
    // An opening may fail at once or later; neither is a fault of the caller's.
    new Promise((resolve) => resolve(Linking.openURL(url))).catch(reportInvalid);
  } else if (AppConfig.environment.debugOutput) {
    reportInvalid();
  }
}

/** The address is a member's own text, so it is encoded: "&" or "#" in it must not cut the query. */
export function openMap(address: string): Promise<void> {
  return openLink(`${AppConfig.isAndroid ? 'geo:' : 'maps:'}?address=${encodeURIComponent(address)}`);
}

/** With `prompt`, iOS asks the member before it dials. */
export function phoneCall(number: string | number, prompt = false): Promise<void> {
  return openLink(`${prompt && AppConfig.isIOS ? 'telprompt:' : 'tel:'}${number}`);
}

/** Country names arrive in lower case. */
export function temporarilyFixCountryNameCase(name: string): string {
  return name
    .replace(/(^|\s)\w/g, (start) => start.toUpperCase())
    .replace(/\s(And|Of|The)(?=\s|$)/g, (word) => word.toLowerCase());
}
