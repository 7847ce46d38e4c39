import { LayoutAnimation, StyleSheet, View } from 'react-native';
import { connect, useStore } from 'react-redux';
import { actions } from '../../../actions/actions';
import { AppConfig } from '../../../config/AppConfig';
import { Linear } from '../../../design/animation/layoutAnimations';
import { AbstractScene } from '../../../design/base/AbstractScene';
import { sendScreenViewedAnalyticsEvent } from '../../../design/base/screenViewed';
import { Loader } from '../../../design/Loader';
import { Palette, Size } from '../../../design/tokens';
import { returnFromSite } from '../../../hooks/useReturnFromSite';
import { useRoute } from '../../../hooks/useRoute';
import type { EventType } from '../../../model/analytics/events';
import { getLastRouteInActiveFlowScene } from '../../../model/navigation/navigationState';
import type { SceneProps } from '../../../model/navigation/params';
import { isOfMember } from '../../../model/webPages';
import { backButton } from '../../../platform/backButton';
import { WebPage } from '../../../platform/webPage';
import { selectors } from '../../../selectors/selectors';
import type { RootState } from '../../../store/types';
import { texts } from '../../../texts/texts';
import { NavigationHeaderView } from '../../../widgets/NavigationHeader';
import { getHeaders, getScriptBeforeContent, isOfSite } from './siteAccess';

/** What the marketplace's pages tell the app that shows them. */
export const MESSAGE_TYPES = {
  RELOAD_AFTER_PAYMENT: 'Reload After Payment',
  TRACK_ANALYTICS_EVENT: 'Track Analytics Event',
  CLOSE_WEBVIEW: 'Close Webview',
} as const;

interface PageMessage {
  type?: unknown;
  payload?: { analyticsEventType?: string; properties?: object };
}

type WebViewProps = SceneProps<'WebView'> & {
  ownKey: string;
  session: { token: string };
  isRenewing: boolean;
  topKey?: string;
  back: typeof actions.app.navigation.back;
  onMembersPageLeft: () => void;
  reloadAfterPaymentInWebView: typeof actions.app.reloadAfterPaymentInWebView;
  renewSession: typeof actions.app.renewSession;
  showToastMessage: typeof actions.app.showToastMessage;
  trackAnalyticsEvent: typeof actions.app.trackAnalyticsEvent;
};

const { platformOS, version, revision } = AppConfig;
const USER_AGENT = `KWKApp/${platformOS === 'ios' ? 'iOS' : 'Android'}/${version}-${revision}`;

/** A page of the web inside the app. */
class WebViewScene extends AbstractScene<
  WebViewProps,
  { loadedPage: string; hasFailed: boolean; refusedToken: string }
> {
  static componentName = 'WebView';

  override state = { loadedPage: '', hasFailed: false, refusedToken: '' };

  private firstToken = this.props.session.token;

  private stopListening?: () => void;

  override componentDidMount() {
    sendScreenViewedAnalyticsEvent('WebView', this.props.params.pageDetails);
    this.stopListening = backButton.listen(() => {
      // It also hears the press while another scene lies over it, and while it slides away.
      const isOnTop = this.props.topKey === this.props.ownKey;
      if (isOnTop) this.close();
      return isOnTop;
    });
  }

  override componentWillUnmount() {
    this.stopListening?.();
  }

  /** By its own key: a page that asks twice must not close the scene below as well. */
  close = () => {
    const { params, ownKey, back, onMembersPageLeft } = this.props;
    params.onBackPress?.();
    back(ownKey);
    if (isOfMember(params.pageDetails)) onMembersPageLeft();
  };

  onLoadEnd = (loadedPage: string) => {
    LayoutAnimation.configureNext(Linear);
    this.setState({ loadedPage });
  };

  /** A session that has run out is renewed, and the page asked for once more. */
  onFail = (status?: number) => {
    const { params, renewSession, session } = this.props;
    const mayBeRenewed = status === 401 && this.firstToken && !this.state.refusedToken;
    if (!mayBeRenewed || !isOfSite(params.pageDetails.uri)) return this.setState({ hasFailed: true });
    if (session.token === this.firstToken) renewSession({ forceReload: true });
    this.setState({ refusedToken: this.firstToken });
  };

  /** The web view may have been led to any site; only the marketplace's own pages have a say. */
  onMessageReceived = ({ text, origin }: { text: string; origin: string }) => {
    if (!isOfSite(origin)) return;
    let message: PageMessage | null;
    try {
      message = JSON.parse(text);
    } catch {
      this.props.showToastMessage({ data: { message: texts.toast.errorParsingWebViewMessage } });
      return;
    }
    switch (message?.type) {
      case MESSAGE_TYPES.RELOAD_AFTER_PAYMENT:
        this.props.reloadAfterPaymentInWebView();
        break;
      case MESSAGE_TYPES.TRACK_ANALYTICS_EVENT:
        this.trackEventOfPage(message);
        break;
      case MESSAGE_TYPES.CLOSE_WEBVIEW:
        this.close();
    }
  };

  private trackEventOfPage({ payload }: PageMessage) {
    if (!payload) return;
    const { analyticsEventType: type, properties } = payload;
    // A page names its events itself.
    this.props.trackAnalyticsEvent({ data: { type: type as EventType, properties } });
  }

  override render() {
    const { loadedPage, refusedToken } = this.state;
    const { isRenewing, session } = this.props;
    const isRefused = refusedToken !== '' && ['', refusedToken].includes(session.token);
    const page = refusedToken && !isRefused ? 'renewed' : 'first';
    const loaded = loadedPage === page && !(isRefused && isRenewing);
    const hasFailed = this.state.hasFailed || (isRefused && !isRenewing);
    const { pageDetails, title } = this.props.params;
    const { uri, pageTitle, hideAppHeader } = pageDetails;
    return (
      <View style={styles.scene} testID={this.testID()}>
        {!loaded && <Loader white absoluteFill />}
        {hideAppHeader && !hasFailed ? (
          <View style={styles.topInset} />
        ) : (
          <NavigationHeaderView
            grey
            title={title || pageTitle}
            borderThreshold={null}
            leftAction={this.close}
          />
        )}
        <WebPage
          key={page}
          address={uri}
          headers={getHeaders(uri, session.token)}
          userAgent={USER_AGENT}
          scriptBeforeContent={getScriptBeforeContent()}
          onMessage={this.onMessageReceived}
          onLoadEnd={() => this.onLoadEnd(page)}
          onFail={this.onFail}
          style={[styles.page, !loaded && styles.hidden]}
          testID={this.testID('Page')}
        />
      </View>
    );
  }
}

const mapStateToProps = (state: RootState) => ({
  session: selectors.getSession(state),
  isRenewing: selectors.app.getProgress(state, actions.app.renewSession()).isRunning,
  topKey: getLastRouteInActiveFlowScene(selectors.app.getNavigation(state))?.key,
});
const { reloadAfterPaymentInWebView, renewSession, showToastMessage, trackAnalyticsEvent } = actions.app;
const { back } = actions.app.navigation;

const ConnectedScene = connect(mapStateToProps, {
  back,
  reloadAfterPaymentInWebView,
  renewSession,
  showToastMessage,
  trackAnalyticsEvent,
})(WebViewScene);

export function WebView({ params }: SceneProps<'WebView'>) {
  const store = useStore<RootState>();
  return (
    <ConnectedScene params={params} ownKey={useRoute().key} onMembersPageLeft={() => returnFromSite(store)} />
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
  hidden: { opacity: 0 },
});
