import { useState } from 'react';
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
  style,
}: WebPageProps) {
  // Any change of it, such as a renewed token, would lead back to the first page and lose what was typed.
  const [source] = useState({ uri: address, headers });
  return (
    <WebView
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
