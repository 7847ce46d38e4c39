import type { ApiAction, Change } from '../actions/actionTypes';
import { selectors } from '../selectors/selectors';
import type { RootState } from '../store/types';
import { useAppSelector } from './useAppSelector';
import { useQueuedSend } from './useSend';

type ApiChange = ApiAction & Change;

/** A mark on a record, such as a heart: a press turns it at once, and a refusal turns it back. */
export function useOptimisticToggle(
  isStored: (state: RootState) => boolean,
  turnOn: ApiChange,
  turnOff: ApiChange,
) {
  // Read as one, or the mark would be drawn once more when the server agrees.
  const isOn = useAppSelector((state) => {
    const latestChange = selectors.app.getLatestChangeInFlight(state, turnOn, turnOff);
    return latestChange ? latestChange === turnOn : isStored(state);
  });
  const send = useQueuedSend();
  return { isOn, toggle: () => send(isOn ? turnOff : turnOn) };
}
