import type { DeviceOS } from '../device/types';
import { type PushEvent, type PushEventName, pushEvents } from './types';

/** A push notification, in the same form for all platforms. `toEvent` converts it to a platform's event. */
export type Push = {
  payload?: unknown;
  customKeys?: Record<string, unknown>;
  state: 'foreground' | 'background';
  kind: 'remote' | 'local' | 'silent';
};

const iosNames = {
  remote: pushEvents.REMOTE_NOTIFICATION,
  local: pushEvents.LOCAL_NOTIFICATION,
  silent: pushEvents.REMOTE_SILENTNOTIFICATION,
};

export function toEvent(os: DeviceOS, push: Push): { name: PushEventName; event: PushEvent } {
  const { payload, customKeys, state, kind } = push;
  if (os === 'ios') return { name: iosNames[kind], event: { payload, customKeys, state } };
  return {
    name: state === 'background' ? pushEvents.CLICKED : pushEvents.RECEIVED,
    event: { payload: payload === undefined ? undefined : JSON.stringify(payload), customKeys },
  };
}
