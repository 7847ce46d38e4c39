import type { ApiAction, Change } from '../actions/actionTypes';
import { selectors } from '../selectors/selectors';
import type { RootState } from '../store/types';
import { useAppSelector } from './useAppSelector';
import { useQueuedSend } from './useSend';

type ApiChange = ApiAction & Change;

/**
 * An optimistic update of a switch on a record, such as a heart: a press changes it at once, an error reply changes it back.
 */
export function useOptimisticToggle(
  isStored: (state: RootState) => boolean,
  turnOn: ApiChange,
  turnOff: ApiChange,
) {
  // One selector for both values. With two, the component would re-render once more when the server confirms the change.
  const isOn = useAppSelector((state) => {
    const latestChange = selectors.app.getLatestChangeInFlight(state, turnOn, turnOff);
    return latestChange ? latestChange === turnOn : isStored(state);
  });
  const send = useQueuedSend();
  return { isOn, toggle: () => send(isOn ? turnOff : turnOn) };
}
