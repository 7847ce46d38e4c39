import type { ApiAction, Change } from '../actions/actionTypes';
import { selectors } from '../selectors/selectors';
import type { RootState } from '../store/types';
import { useAppSelector } from './useAppSelector';
import { useSendInTurn } from './useSend';

type Turn = ApiAction & Change;

/** A mark on a record, such as a heart: a press turns it at once, and a refusal turns it back. */
export function useMark(isStored: (state: RootState) => boolean, marking: Turn, unmarking: Turn) {
  // Read as one, or the mark would be drawn once more when the server agrees.
  const isMarked = useAppSelector((state) => {
    const lastWord = selectors.app.getLastWord(state, marking, unmarking);
    return lastWord ? lastWord === marking : isStored(state);
  });
  const send = useSendInTurn();
  return { isMarked, toggle: () => send(isMarked ? unmarking : marking) };
}
