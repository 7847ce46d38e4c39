import { useEffect, useRef, useState } from 'react';
import { AppState, StyleSheet, Text, View } from 'react-native';
import { WebView } from 'react-native-webview';
import { openApp } from '../links/open';
import { FAILURE } from './failure';
import type { WebPageProps } from './types';

const originOf = (address: string) => (URL.canParse(address) ? new URL(address).origin : '');

/** The library asks of any other whether it can be opened, which phones deny of most apps. */
const ALL_ORIGINS = ['*'];
const PAGE_SCHEMES = /^(https?|about|blob|data):/i;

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
  onProcessEnd,
  opensAnyApp,
  isFocused,
  style,
}: WebPageProps) {
  // Any change of it, such as a renewed token, would lead back to the first page and lose what was typed.
  const [source] = useState({ uri: address, headers });
  const view = useRef<WebView>(null);
  useEffect(() => {
    // The phone's own way to close the keyboard knows only the app's fields.
    if (isFocused) return () => view.current?.injectJavaScript('document.activeElement?.blur(); true;');
  }, [isFocused]);

  /** A page that is covered, or left for another app, leads nobody away. */
  function handleNavigation({ url }: { url: string }) {
    if (PAGE_SCHEMES.test(url)) return true;
    if (isFocused && AppState.currentState === 'active') openApp(url, opensAnyApp);
    return false;
  }

  return (
    <WebView
      ref={view}
      source={source}
      userAgent={userAgent}
      injectedJavaScriptBeforeContentLoaded={scriptBeforeContent}
      originWhitelist={ALL_ORIGINS}
      onShouldStartLoadWithRequest={handleNavigation}
      onMessage={({ nativeEvent }) =>
        onMessage({ text: nativeEvent.data, origin: originOf(nativeEvent.url) })
      }
      onLoadEnd={onLoadEnd}
      onError={() => onLoadError()}
      onHttpError={({ nativeEvent }) => onLoadError(nativeEvent.statusCode)}
      onContentProcessDidTerminate={onProcessEnd}
      onRenderProcessGone={onProcessEnd}
      renderError={renderFailure}
      // Android would tell any page that asks, also a stranger's to which this one leads.
      geolocationEnabled={false}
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
