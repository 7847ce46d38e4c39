import { useDispatch } from 'react-redux';
import type { Dispatch } from 'redux';

/** Doesn't accept changes for the server, because components send those with `useSend`. */
type AppDispatch = <Action extends { type: string; isServerChange?: never }>(action: Action) => Action;

export const useAppDispatch = useDispatch.withTypes<Dispatch>() as () => AppDispatch;
