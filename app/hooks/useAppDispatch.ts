import { useDispatch } from 'react-redux';
import type { Dispatch } from 'redux';

/** Takes no change of something at the server: what draws sends those with `useSend`. */
type AppDispatch = <Action extends { type: string; sends?: never }>(action: Action) => Action;

export const useAppDispatch = useDispatch.withTypes<Dispatch>() as () => AppDispatch;
