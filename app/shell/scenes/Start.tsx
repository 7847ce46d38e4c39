import { useEffect, useState } from 'react';
import { actions } from '../../actions/actions';
import { useAppDispatch } from '../../hooks/useAppDispatch';
import { useProgress } from '../../hooks/useProgress';
import { LoadFailed } from '../../widgets/LoadFailed';
import { Loader } from './Loader';

/** The loader during the start. If the account can't be loaded, "Try again" repeats the start. */
export function Start() {
  const dispatch = useAppDispatch();
  const { hasFailed } = useProgress(actions.api.account.load());
  // The last attempt counts as failed until the new start has requested the account again.
  const [isRestarting, setRestarting] = useState(false);
  useEffect(() => {
    if (!hasFailed) setRestarting(false);
  }, [hasFailed]);

  function restart() {
    setRestarting(true);
    dispatch(actions.app.init());
  }

  return hasFailed && !isRestarting ? <LoadFailed onRetry={restart} /> : <Loader />;
}
