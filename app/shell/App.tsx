import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import type { LaunchOptions } from '../config/AppConfig';
import { actions } from '../config/actions';
import { AppNavigator } from './navigation/AppNavigator';

export function App({ initialProps }: { initialProps: LaunchOptions }) {
  const dispatch = useDispatch();
  useEffect(() => {
    dispatch(actions.app.init(initialProps));
  }, [dispatch, initialProps]);
  return <AppNavigator />;
}
