import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { FAILURE } from './failure';
import type { WebPageProps } from './types';

const BRIDGE =
  'window.ReactNativeWebView = { postMessage: (text) => parent.postMessage(String(text), "*") };';

const escapeAttribute = (text: string) => text.replaceAll('&', '&amp;').replaceAll('"', '&quot;');

/**
 * An iframe can't send request headers. So a page of the app's own host is fetched with the headers and given to the iframe
 * as text. It gets the same bridge for messages as in a phone's web view.
 */
async function fetchPage({
  address,
  headers,
  scriptBeforeContent = '',
  onLoadError,
}: WebPageProps): Promise<string> {
  const reply = await fetch(address, { headers });
  if (!reply.ok) onLoadError(reply.status);
  const start = `<base href="${escapeAttribute(reply.url)}"><script>${BRIDGE}${scriptBeforeContent}</script>`;
  const page = await reply.text();
  return /<head[^>]*>/i.test(page) ? page.replace(/<head[^>]*>/i, (head) => head + start) : start + page;
}

export function WebPage(props: WebPageProps) {
  const { onMessage, onLoadEnd, isFocused, style } = props;
  const frame = useRef<HTMLIFrameElement>(null);
  const initialProps = useRef(props);
  const { address } = initialProps.current;
  const isSameOrigin = new URL(address, location.href).origin === location.origin;
  const [page, setPage] = useState<string>();

  useEffect(() => {
    if (!isSameOrigin) return;
    fetchPage(initialProps.current)
      .catch(() => {
        initialProps.current.onLoadError();
        return `<p>${FAILURE}</p>`;
      })
      .then(setPage);
  }, [isSameOrigin]);

  useEffect(() => {
    const listen = ({ source, data, origin }: MessageEvent) => {
      if (source !== frame.current?.contentWindow || typeof data !== 'string') return;
      onMessage({ text: data, origin });
    };
    window.addEventListener('message', listen);
    return () => window.removeEventListener('message', listen);
  }, [onMessage]);

  useEffect(() => {
    if (isFocused) return () => frame.current?.blur();
  }, [isFocused]);

  const content = isSameOrigin ? { srcDoc: page } : { src: address };
  return (
    <View style={style}>
      {(!isSameOrigin || page !== undefined) && (
        <iframe
          ref={frame}
          title="Web page"
          {...content}
          onLoad={onLoadEnd}
          style={{ border: 0, width: '100%', height: '100%' }}
        />
      )}
    </View>
  );
}
