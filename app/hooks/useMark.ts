import type { ApiAction, Change } from '../actions/actionTypes';
import { useProgress } from './useProgress';
import { useSendInTurn } from './useSend';

type Turn = ApiAction & Change;

/** A mark on a record, such as a heart: a press turns it at once, and a refusal turns it back. */
export function useMark(isStored: boolean, marking: Turn, unmarking: Turn) {
  const [isMarking, isUnmarking] = [useProgress(marking).isRunning, useProgress(unmarking).isRunning];
  const isMarked = isMarking === isUnmarking ? isStored : isMarking;
  const send = useSendInTurn();
  return { isMarked, toggle: () => send(isMarked ? unmarking : marking) };
}
