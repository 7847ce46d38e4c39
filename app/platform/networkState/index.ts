import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import type { NetworkState, NetworkStateService } from './types';

// Without this the library asks a host of its own choice, every minute, whether the internet is there.
NetInfo.configure({ reachabilityShouldRun: () => false });

type Details = { [name in 'cellularGeneration' | 'carrier' | 'ipAddress']?: string | null };

/** Which details there are depends on the type and the platform. */
function read({ type, details }: NetInfoState): NetworkState {
  const { cellularGeneration, carrier, ipAddress } = (details ?? {}) as Details;
  return {
    type,
    cellularGeneration: cellularGeneration ?? undefined,
    carrier: carrier ?? undefined,
    ipAddress: ipAddress ?? undefined,
  };
}

export const networkState: NetworkStateService = {
  fetch: async () => read(await NetInfo.fetch()),
  subscribe: (listener) => NetInfo.addEventListener((state) => listener(read(state))),
};
