import { useState } from 'react';
import { WebView } from 'react-native-webview';
import type { WebPageProps } from './types';

const originOf = (address: string) => (URL.canParse(address) ? new URL(address).origin : '');

export function WebPage({
  address,
  headers,
  userAgent,
  scriptBeforeContent,
  onMessage,
  onLoadEnd,
  onFail,
  style,
  testID,
}: WebPageProps) {
  // Any change of it, such as a renewed token, would lead back to the first page and lose what was typed.
  const [source] = useState({ uri: address, headers });
  return (
    <WebView
      source={source}
      userAgent={userAgent}
      injectedJavaScriptBeforeContentLoaded={scriptBeforeContent}
      onMessage={({ nativeEvent }) =>
        onMessage({ text: nativeEvent.data, origin: originOf(nativeEvent.url) })
      }
      onLoadEnd={onLoadEnd}
      onError={onFail}
      onHttpError={onFail}
      scalesPageToFit
      sharedCookiesEnabled
      style={style}
      testID={testID}
    />
  );
}
