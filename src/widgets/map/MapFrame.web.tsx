import { useEffectEvent, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import type { MapFrameProps } from './MapFrame';

export type * from './MapFrame';

/** The map service's script runs without the app's origin, so it can't reach into the app. */
export function MapFrame({ ref, html, onMessage }: MapFrameProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const receive = useEffectEvent(onMessage);
  useImperativeHandle(ref, () => ({
    push: (message) => frame.current?.contentWindow?.postMessage(message, '*'),
  }));
  // Before the browser starts the document, whose first message may be its last.
  useLayoutEffect(() => {
    const listener = ({ source, data }: MessageEvent) => {
      if (source && source === frame.current?.contentWindow) receive(String(data));
    };
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, []);
  return (
    <iframe
      ref={frame}
      title="高德地图"
      srcDoc={html}
      sandbox="allow-scripts allow-modals allow-popups"
      style={{ flex: 1, width: '100%', border: 0 }}
    />
  );
}
