import { useEffect, useState } from 'react';
import { actions } from '../../actions/actions';
import { useAppDispatch } from '../../hooks/useAppDispatch';
import { useProgress } from '../../hooks/useProgress';
import { LoadFailed } from '../../widgets/LoadFailed';
import { Loader } from './Loader';

/** The loader of the start, which can't go on without the account: "Try again" then starts anew. */
export function Start() {
  const dispatch = useAppDispatch();
  const { hasFailed } = useProgress(actions.api.account.load());
  // The account counts as failed until the new start has come as far.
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
