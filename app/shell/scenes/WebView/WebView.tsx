import { useState } from 'react';
import { LayoutAnimation, StyleSheet, View } from 'react-native';
import { actions } from '../../../actions/actions';
import { showToast, track } from '../../../actions/everyday';
import { AppConfig } from '../../../config/AppConfig';
import { Linear } from '../../../design/animation/layoutAnimations';
import { inertProps } from '../../../design/base/inertProps';
import { Loader } from '../../../design/Loader';
import { Palette, Size } from '../../../design/tokens';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useBackPress } from '../../../hooks/useBackPress';
import { useIsFocused } from '../../../hooks/useIsFocused';
import { useProgress } from '../../../hooks/useProgress';
import { useRoute } from '../../../hooks/useRoute';
import { useScene } from '../../../hooks/useScene';
import type { EventType } from '../../../model/analytics/events';
import type { SceneProps } from '../../../model/navigation/params';
import { isPlansPage, webPages } from '../../../model/webPages';
import { WebPage } from '../../../platform/webPage';
import { FAILURE } from '../../../platform/webPage/failure';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { NavigationHeaderView } from '../../../widgets/NavigationHeader';
import { KeyboardRoom } from './KeyboardRoom';
import { getHeaders, getScriptBeforeContent, isOfSite } from './siteAccess';
import { usePayment } from './usePayment';

/** The messages that the marketplace's pages send to the app. */
export const MESSAGE_TYPES = {
  RELOAD_AFTER_PAYMENT: 'Reload After Payment',
  TRACK_ANALYTICS_EVENT: 'Track Analytics Event',
  CLOSE_WEBVIEW: 'Close Webview',
} as const;

interface PageMessage {
  type?: unknown;
  /** For `TRACK_ANALYTICS_EVENT`. */
  payload?: { analyticsEventType: EventType; properties?: object };
}

const { platformOS, version, revision } = AppConfig;
const USER_AGENT = `KWKApp/${platformOS === 'ios' ? 'iOS' : 'Android'}/${version}-${revision}`;

/** Pages without plans on which members may pay, for example for a background check. */
const OTHER_PAGES_WITH_PAYMENTS = [webPages.SORT_MY_MEMBERSHIP.uri, webPages.MY_VERIFICATIONS.uri];

const { renewSession } = actions.app;

/** Shows a web page inside the app. */
export function WebView({ params: { pageDetails, title, onBackPress } }: SceneProps<'WebView'>) {
  const { uri, pageTitle, hideAppHeader } = pageDetails;
  const testID = useScene('WebView', pageDetails);
  const { key } = useRoute();
  const dispatch = useAppDispatch();
  const { token } = useAppSelector(selectors.getSession);
  const { isRunning: isRenewing } = useProgress(renewSession());
  const [restarts, setRestarts] = useState(0);
  const [pageToken, setPageToken] = useState(token);
  const [rejectedToken, setRejectedToken] = useState('');
  const [loadedPageKey, setLoadedPageKey] = useState('');
  const [hasFailed, setHasFailed] = useState(false);

  /**
   * Closes this page only, not whatever is on top. The web page may send `CLOSE_WEBVIEW` twice, or only after a pressed
   * notification has opened a scene over it.
   */
  function close() {
    onBackPress?.();
    dispatch(actions.app.navigation.finish({ callerScene: key }));
  }
  useBackPress(close);
  const { hasPaid, reloadAfterPayment } = usePayment(pageDetails, close, restarts);
  const isFocused = useIsFocused();

  function onLoadEnd(loadedKey: string) {
    LayoutAnimation.configureNext(Linear);
    setLoadedPageKey(loadedKey);
  }

  /** If the session has expired, renews it. If that brings a new token, the page loads once more. */
  function onFail(status?: number) {
    const mayBeRenewed = status === 401 && pageToken && !rejectedToken;
    if (!mayBeRenewed || !isOfSite(uri)) return setHasFailed(true);
    if (token === pageToken) dispatch(renewSession({ forceReload: true }));
    setRejectedToken(pageToken);
  }

  /** The phone has ended the page's process. Opens its first address anew: a reload could send a payment a second time. */
  function onEnd() {
    setRestarts(restarts + 1);
    setPageToken(token);
    setRejectedToken('');
    setHasFailed(false);
  }

  /** Ignores messages from other sites, because links may have led the web view anywhere. */
  function onMessageReceived({ text, origin }: { text: string; origin: string }) {
    if (!isOfSite(origin)) return;
    let message: PageMessage | null;
    try {
      message = JSON.parse(text);
    } catch {
      dispatch(showToast(texts.toast.errorParsingWebViewMessage));
      return;
    }
    switch (message?.type) {
      case MESSAGE_TYPES.RELOAD_AFTER_PAYMENT:
        reloadAfterPayment();
        break;
      case MESSAGE_TYPES.TRACK_ANALYTICS_EVENT:
        if (message.payload) dispatch(track(message.payload.analyticsEventType, message.payload.properties));
        break;
      case MESSAGE_TYPES.CLOSE_WEBVIEW:
        close();
    }
  }

  /** After a 401: the session isn't renewed yet, the renewal has failed, or it has extended the session without a new token. */
  const isNewTokenMissing = rejectedToken !== '' && ['', rejectedToken].includes(token);
  const pageKey = `${rejectedToken && !isNewTokenMissing ? 'renewed' : 'first'} ${restarts}`;
  const isLoaded = loadedPageKey === pageKey && !(isNewTokenMissing && isRenewing);
  const hasLoadFailed = hasFailed || (isNewTokenMissing && !isRenewing);
  const isShown = isLoaded && !hasPaid;
  const mayTakePayments = isPlansPage(pageDetails) || OTHER_PAGES_WITH_PAYMENTS.includes(uri);
  return (
    <View style={styles.scene} testID={testID()}>
      {!isShown && <Loader white absoluteFill />}
      {hideAppHeader && isShown && !hasLoadFailed ? (
        <View style={styles.topInset} />
      ) : (
        <NavigationHeaderView grey title={title || pageTitle} borderThreshold={null} leftAction={close} />
      )}
      <View
        {...inertProps(!isShown)}
        style={[styles.page, !isShown && styles.hidden]}
        testID={testID('Page', 'View')}
      >
        <WebPage
          key={pageKey}
          address={uri}
          headers={getHeaders(uri, token)}
          userAgent={USER_AGENT}
          scriptBeforeContent={getScriptBeforeContent()}
          onMessage={onMessageReceived}
          onLoadEnd={() => onLoadEnd(pageKey)}
          onLoadError={onFail}
          onNextPageError={mayTakePayments ? undefined : () => dispatch(showToast(FAILURE))}
          onProcessEnd={onEnd}
          opensAnyApp={isOfSite(uri)}
          // The editors of profiles and listings are the only pages with a header of their own.
          isEditor={hideAppHeader}
          isFocused={isShown && isFocused}
          style={styles.page}
        />
      </View>
      <KeyboardRoom />
    </View>
  );
}

const styles = StyleSheet.create({
  scene: {
    flex: 1,
    paddingBottom: Size.SafeArea.Bottom,
    backgroundColor: Palette.Utility.White.color(),
  },
  topInset: { height: Size.SafeArea.Top },
  page: { flex: 1 },
  hidden: { opacity: 0, pointerEvents: 'none' },
});
