import { actions } from '../../actions/actions';
import { selectors } from '../../selectors/selectors';
import { texts } from '../../texts/texts';
import type { AppStore } from '../configureStore';

/** Shows a toast for each ERROR, such as a request without a reply, unless the action has `suppressError`. */
export function showErrors({ dispatch, getState, subscribe }: AppStore) {
  const readError = () => selectors.app.getApp(getState()).error;
  let lastCount = readError().count;
  return subscribe(() => {
    const { count, message } = readError();
    const isNew = count > lastCount;
    lastCount = count;
    if (isNew) {
      dispatch(actions.app.showToastMessage({ data: { message: texts.format(texts.error.api, message) } }));
    }
  });
}
