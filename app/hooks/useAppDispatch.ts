import { useDispatch } from 'react-redux';
import type { Dispatch } from 'redux';

export const useAppDispatch = useDispatch.withTypes<Dispatch>();
