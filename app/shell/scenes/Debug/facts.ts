import { formatISO } from 'date-fns/formatISO';
import { AppConfig } from '../../../config/AppConfig';
import { toISODate } from '../../../model/dates';
import { getMembershipType } from '../../../model/membership';
import type { Cookie } from '../../../platform/cookies/types';
import { device } from '../../../platform/device';
import { networkState } from '../../../platform/networkState';
import { selectors } from '../../../selectors/selectors';
import type { RootState } from '../../../store/types';

const yesOrNo = (value: boolean) => (value ? 'Yes' : 'No');
const isoTime = (date: Date | null) => date && formatISO(date);

/** Facts from the store and the settings, as they are when the page opens. */
export function readFactsAtOpening(state: RootState) {
  const membership = selectors.getAccountCurrentMembershipPlan(state);
  const { isOwner, isSitter, isActive, isPartialMember } = getMembershipType(membership);
  const { expiryDate } = membership;
  return {
    userId: selectors.getAccountDetails(state).id,
    isOwner: yesOrNo(isOwner),
    isSitter: yesOrNo(isSitter),
    isActive: yesOrNo(isActive),
    isPartialMember: yesOrNo(isPartialMember),
    membershipExpiryDate: expiryDate && toISODate(expiryDate),
    environment: AppConfig.env,
    isConnected: yesOrNo(selectors.app.isConnected(state)),
    screenWidth: AppConfig.window.width,
    screenHeight: AppConfig.window.height,
    isTablet: yesOrNo(device.isTablet),
    systemVersion: device.osVersion,
  };
}

/** Facts that the phone returns asynchronously. */
export async function readFactsOfPhone() {
  const [uniqueID, connection, details] = await Promise.all([
    device.getUniqueId(),
    networkState.fetch(),
    device.getDetails(),
  ]);
  const { version, buildNumber, batteryLevel } = details;
  return {
    uniqueID,
    connectionType: connection.type,
    connectionEffectiveType: connection.type === 'cellular' ? connection.cellularGeneration : null,
    applicationName: details.applicationName,
    buildNumber,
    version,
    readableVersion: version && [version, buildNumber].filter(Boolean).join('.'),
    firstInstallTime: isoTime(details.firstInstallTime),
    lastUpdateTime: isoTime(details.lastUpdateTime),
    installReferrer: details.installReferrer,
    model: details.model,
    brand: details.brand,
    manufacturer: details.manufacturer,
    deviceType: details.deviceType,
    deviceName: details.deviceName,
    hasNotch: yesOrNo(details.hasNotch),
    isEmulator: yesOrNo(details.isEmulator),
    isLandscape: yesOrNo(details.isLandscape),
    IPAddress: details.ipAddress,
    batteryLevel: batteryLevel && batteryLevel > 0 ? batteryLevel * 100 : null,
    systemName: details.systemName,
    fontScale: details.fontScale,
    carrier: details.carrier,
  };
}

export type Facts = ReturnType<typeof readFactsAtOpening> &
  Partial<Awaited<ReturnType<typeof readFactsOfPhone>>>;

export const GROUPS: readonly { title: string; items: readonly (keyof Facts)[] }[] = [
  {
    title: 'User Information',
    items: ['userId', 'isOwner', 'isSitter', 'isActive', 'isPartialMember', 'membershipExpiryDate'],
  },
  { title: 'Build', items: ['environment', 'buildNumber', 'version', 'readableVersion'] },
  { title: 'Connection', items: ['isConnected', 'connectionType', 'connectionEffectiveType'] },
  {
    title: 'Application',
    items: ['applicationName', 'firstInstallTime', 'lastUpdateTime', 'installReferrer'],
  },
  {
    title: 'Device',
    items: ['screenWidth', 'screenHeight', 'model', 'brand', 'manufacturer', 'deviceType'],
  },
  {
    title: 'Device Extra',
    items: ['deviceName', 'hasNotch', 'isEmulator', 'isTablet', 'isLandscape', 'IPAddress', 'batteryLevel'],
  },
  { title: 'System', items: ['uniqueID', 'systemName', 'systemVersion', 'fontScale'] },
  { title: 'Carrier', items: ['carrier'] },
];

/** Whether the cookie could be used to take over the member's session. The site's session cookie is `_kwj`. */
export const isSecret = (name: string, { httpOnly }: Cookie) =>
  Boolean(httpOnly) || /^_kwj$|sess|token|auth|jwt|csrf/i.test(name);
