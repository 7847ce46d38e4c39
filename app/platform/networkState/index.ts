import NetInfo, { type NetInfoState, NetInfoStateType } from '@react-native-community/netinfo';
import type { NetworkState, NetworkStateService } from './types';

// Without this the library asks a host of its own choice, every minute, whether the internet is there.
NetInfo.configure({ reachabilityShouldRun: () => false });

const read = (state: NetInfoState): NetworkState => ({
  type: state.type,
  cellularGeneration:
    state.type === NetInfoStateType.cellular ? (state.details.cellularGeneration ?? undefined) : undefined,
});

export const networkState: NetworkStateService = {
  fetch: async () => read(await NetInfo.fetch()),
  subscribe: (listener) => NetInfo.addEventListener((state) => listener(read(state))),
};
