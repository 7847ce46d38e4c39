import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { FAILURE } from './failure';
import type { WebPageProps } from './types';

const BRIDGE =
  'window.ReactNativeWebView = { postMessage: (text) => parent.postMessage(String(text), "*") };';

const escapeAttribute = (text: string) => text.replaceAll('&', '&amp;').replaceAll('"', '&quot;');

/**
 * An inner frame takes no request headers. A page of the app's own host is therefore fetched with them and
 * handed to the frame as text, with the bridge that a phone's web view would give it.
 */
async function loadSigned({
  address,
  headers,
  scriptBeforeContent = '',
  onFail,
}: WebPageProps): Promise<string> {
  const answer = await fetch(address, { headers });
  if (!answer.ok) onFail(answer.status);
  const start = `<base href="${escapeAttribute(answer.url)}"><script>${BRIDGE}${scriptBeforeContent}</script>`;
  const page = await answer.text();
  return /<head[^>]*>/i.test(page) ? page.replace(/<head[^>]*>/i, (head) => head + start) : start + page;
}

export function WebPage(props: WebPageProps) {
  const { onMessage, onLoadEnd, isInReach, style } = props;
  const frame = useRef<HTMLIFrameElement>(null);
  const first = useRef(props);
  const { address } = first.current;
  const isOwn = new URL(address, location.href).origin === location.origin;
  const [page, setPage] = useState<string>();

  useEffect(() => {
    if (!isOwn) return;
    loadSigned(first.current)
      .catch(() => {
        first.current.onFail();
        return `<p>${FAILURE}</p>`;
      })
      .then(setPage);
  }, [isOwn]);

  useEffect(() => {
    const listen = ({ source, data, origin }: MessageEvent) => {
      if (source !== frame.current?.contentWindow || typeof data !== 'string') return;
      onMessage({ text: data, origin });
    };
    window.addEventListener('message', listen);
    return () => window.removeEventListener('message', listen);
  }, [onMessage]);

  useEffect(() => {
    if (isInReach) return () => frame.current?.blur();
  }, [isInReach]);

  const content = isOwn ? { srcDoc: page } : { src: address };
  return (
    <View style={style}>
      {(!isOwn || page !== undefined) && (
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
