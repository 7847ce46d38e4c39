import { useEffect, useRef, useState } from 'react';
import { AppState, Platform, StyleSheet, Text, View } from 'react-native';
import { WebView, type WebViewProps } from 'react-native-webview';
import { openApp } from '../links/open';
import { FAILURE } from './failure';
import type { WebPageProps } from './types';

const originOf = (address: string) => (URL.canParse(address) ? new URL(address).origin : '');

/**
 * Lets every URL through to `handleNavigation`. For URLs outside this list, the library asks the phone whether it can open
 * them, which phones deny for most apps.
 */
const ALL_ORIGINS = ['*'];
const PAGE_SCHEMES = /^(https?|about|blob|data):/i;

/**
 * Lets members choose a file in photo fields that accept only the camera. As long as the app may not use the camera, the
 * library never answers such a field, and then no file field of the page works (react-native-webview#3962).
 */
const ACCEPT_FILES =
  'document.addEventListener("click", (event) => event.composedPath()[0].removeAttribute("capture"), true);';

const renderFailure = () => (
  <View style={styles.failure}>
    <Text>{FAILURE}</Text>
  </View>
);

export function WebPage({
  address,
  headers,
  userAgent,
  scriptBeforeContent,
  onMessage,
  onLoadEnd,
  onLoadError,
  onNextPageError,
  onProcessEnd,
  opensAnyApp,
  isEditor,
  isFocused,
  style,
}: WebPageProps) {
  // Stays as it was at first: a change, such as a renewed token, would load the first page again and lose the input.
  const [source] = useState({ uri: address, headers });
  const view = useRef<WebView>(null);
  useEffect(() => {
    // React Native's `Keyboard.dismiss` works only for the app's own fields.
    if (isFocused) return () => view.current?.injectJavaScript('document.activeElement?.blur(); true;');
  }, [isFocused]);

  /** Opens a link in another app or the browser, but not while the page is covered or the app is in the background. */
  function openOutside(url: string) {
    if (isFocused && AppState.currentState === 'active') openApp(url, opensAnyApp);
  }

  function handleNavigation({ url }: { url: string }) {
    if (PAGE_SCHEMES.test(url)) return true;
    openOutside(url);
    return false;
  }

  const handleError: WebViewProps['onError'] = (event) => {
    // After a failed load, an iPhone reports the URL of the page that it still shows, if any.
    const isFirstPageShown = Platform.OS === 'ios' && event.nativeEvent.url.startsWith(source.uri);
    if (!onNextPageError || !isFirstPageShown) return onLoadError();
    // Otherwise the library would cover the page.
    event.preventDefault();
    onNextPageError();
  };

  return (
    <WebView
      ref={view}
      source={source}
      userAgent={userAgent}
      injectedJavaScriptBeforeContentLoaded={scriptBeforeContent}
      injectedJavaScript={Platform.OS === 'android' ? ACCEPT_FILES : undefined}
      originWhitelist={ALL_ORIGINS}
      onShouldStartLoadWithRequest={handleNavigation}
      // Without this function, an iPhone loads a link for a new tab in place of the page. Android opens the browser by itself.
      onOpenWindow={
        isEditor && Platform.OS === 'ios'
          ? ({ nativeEvent }) => openOutside(nativeEvent.targetUrl)
          : undefined
      }
      onMessage={({ nativeEvent }) =>
        onMessage({ text: nativeEvent.data, origin: originOf(nativeEvent.url) })
      }
      onLoadEnd={onLoadEnd}
      onError={handleError}
      onHttpError={({ nativeEvent }) => onLoadError(nativeEvent.statusCode)}
      onContentProcessDidTerminate={onProcessEnd}
      onRenderProcessGone={onProcessEnd}
      renderError={renderFailure}
      // Otherwise Android would give the location to every page that asks, even to one of another site that was opened by a
      // link.
      geolocationEnabled={false}
      // Otherwise an iPhone would show the live picture of the camera in full screen, over the button that takes the photo.
      allowsInlineMediaPlayback
      // Otherwise the live picture of the camera might not start on Android.
      mediaPlaybackRequiresUserAction={false}
      scalesPageToFit
      sharedCookiesEnabled
      style={style}
    />
  );
}

const styles = StyleSheet.create({
  failure: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'white',
  },
});
