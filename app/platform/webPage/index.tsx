import { useEffect, useRef, useState } from 'react';
import { WebView } from 'react-native-webview';
import type { WebPageProps } from './types';

const originOf = (address: string) => (URL.canParse(address) ? new URL(address).origin : '');

/** Other apps' links stay open to a page: a payment may lead to the app of a bank. */
const OWN_LINKS = 'kindlewick:';
/** What isn't listed here would be opened as a link. */
const LISTED = ['http://*', 'https://*', `${OWN_LINKS}*`];
const mayOpen = ({ url }: { url: string }) => !url.toLowerCase().startsWith(OWN_LINKS);

export function WebPage({
  address,
  headers,
  userAgent,
  scriptBeforeContent,
  onMessage,
  onLoadEnd,
  onFail,
  isInReach,
  style,
}: WebPageProps) {
  // Any change of it, such as a renewed token, would lead back to the first page and lose what was typed.
  const [source] = useState({ uri: address, headers });
  const view = useRef<WebView>(null);
  useEffect(() => {
    // The phone's own way to close the keyboard knows only the app's fields.
    if (isInReach) return () => view.current?.injectJavaScript('document.activeElement?.blur(); true;');
  }, [isInReach]);
  return (
    <WebView
      ref={view}
      source={source}
      userAgent={userAgent}
      injectedJavaScriptBeforeContentLoaded={scriptBeforeContent}
      originWhitelist={LISTED}
      onShouldStartLoadWithRequest={mayOpen}
      onMessage={({ nativeEvent }) =>
        onMessage({ text: nativeEvent.data, origin: originOf(nativeEvent.url) })
      }
      onLoadEnd={onLoadEnd}
      onError={() => onFail()}
      onHttpError={({ nativeEvent }) => onFail(nativeEvent.statusCode)}
      scalesPageToFit
      sharedCookiesEnabled
      style={style}
    />
  );
}
