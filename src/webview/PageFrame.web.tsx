import { useEffectEvent, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { useCtrans } from '../net/translations';
import type { PageFrameProps } from './PageFrame';

export type * from './PageFrame';

/**
 * The page runs in a frame without the app's origin, so it can't reach into the app. It hands over one end of a
 * channel of its own; a page that the frame moves on to has none, and is neither heard nor told anything.
 */
export function PageFrame({ ref, html, bridgeKey, onMessage }: PageFrameProps) {
  const { t } = useCtrans();
  const frame = useRef<HTMLIFrameElement>(null);
  const channel = useRef<MessagePort>(undefined);
  const receive = useEffectEvent(onMessage);

  useImperativeHandle(ref, () => ({
    push(text) {
      channel.current?.postMessage(text);
      return Boolean(channel.current);
    },
  }));

  // Before the browser starts the page, which offers its channel once.
  useLayoutEffect(() => {
    const takeChannel = ({ source, origin, data, ports }: MessageEvent) => {
      const isPage = source === frame.current?.contentWindow && origin === 'null' && data === bridgeKey;
      if (!isPage || !ports[0]) return;
      channel.current?.close();
      channel.current = ports[0];
      ports[0].onmessage = (event) => receive(String(event.data));
    };
    window.addEventListener('message', takeChannel);
    return () => {
      window.removeEventListener('message', takeChannel);
      channel.current?.close();
      channel.current = undefined;
    };
  }, [bridgeKey]);

  return (
    <iframe
      ref={frame}
      title={t('页面')}
      srcDoc={html}
      sandbox="allow-scripts allow-forms allow-modals allow-popups allow-popups-to-escape-sandbox allow-downloads"
      allow="camera; microphone; geolocation; fullscreen"
      style={{ flex: 1, width: '100%', border: 0 }}
    />
  );
}
