import { actions } from '../../actions/actions';
import { reportError } from '../../actions/requests/reportError';
import { AppConfig } from '../../config/AppConfig';
import { links } from '../../platform/links';
import type { AppStore } from '../configureStore';

/**
 * Dispatches links that open the app. A link may arrive before the member is signed in, so `startFlow` also finds it in
 * `AppConfig`.
 */
export function receiveLinks({ dispatch }: AppStore) {
  const receive = ({ url }: { url: string }) => {
    AppConfig.launchOptions = { ...AppConfig.launchOptions, linkingUrl: url };
    dispatch(actions.app.linking.linkOpened({ data: { url, calledFromHandler: true } }));
  };
  const stop = links.subscribe(receive);
  links
    .getLaunchURL()
    .then((url) => url && receive({ url }))
    .catch(reportError);
  return stop;
}
