import { useState } from 'react';
import { View } from 'react-native';
import { actions } from '../../actions/actions';
import { Loader as LoadingPaw } from '../../design/Loader';
import { useAppDispatch } from '../../hooks/useAppDispatch';
import { useProgress } from '../../hooks/useProgress';
import { LoadFailed } from '../../widgets/LoadFailed';
import { styles } from './Blank';

/** The first thing that anybody sees, until the app knows who is there. Without their account it gets no further. */
export function Loader() {
  const dispatch = useAppDispatch();
  const { hasFailed } = useProgress(actions.api.account.load());
  // A start takes some steps before it asks for the account again.
  const [isStartingAgain, setStartingAgain] = useState(false);
  if (isStartingAgain && !hasFailed) setStartingAgain(false);

  function startAgain() {
    setStartingAgain(true);
    dispatch(actions.app.init({ data: {} }));
  }

  return (
    <View style={styles.container}>
      {hasFailed && !isStartingAgain ? <LoadFailed onRetry={startAgain} /> : <LoadingPaw />}
    </View>
  );
}
