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
  style,
  testID,
}: WebPageProps) {
  return (
    <WebView
      source={{ uri: address, headers }}
      userAgent={userAgent}
      injectedJavaScriptBeforeContentLoaded={scriptBeforeContent}
      onMessage={({ nativeEvent }) =>
        onMessage({ text: nativeEvent.data, origin: originOf(nativeEvent.url) })
      }
      onLoadEnd={onLoadEnd}
      scalesPageToFit
      sharedCookiesEnabled
      style={style}
      testID={testID}
    />
  );
}
