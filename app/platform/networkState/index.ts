import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import type { NetworkState, NetworkStateService } from './types';

// Otherwise the library checks the internet connection every minute, with a request to a host of its own choice.
NetInfo.configure({ reachabilityShouldRun: () => false });

type Details = { [name in 'cellularGeneration' | 'carrier' | 'ipAddress']?: string | null };

/** The available details depend on the type and the platform. */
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
