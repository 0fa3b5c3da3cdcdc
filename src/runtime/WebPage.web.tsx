import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { useCtrans } from '../net/translations';
import { originOf } from '../net/webAddress';
import type { WebPageProps } from './WebPage';

export type * from './WebPage';

/** The page may do what pages do, but not take the whole window to another address. */
const SANDBOX =
  'allow-scripts allow-same-origin allow-forms allow-modals allow-popups allow-popups-to-escape-sandbox allow-downloads';

/** A page of the web inside a screen. A frame's name is what a page can read before anything else of its own runs. */
export function WebPage({ url, data, onMessage, isWhole, style }: WebPageProps) {
  const { t } = useCtrans();
  const frame = useRef<HTMLIFrameElement>(null);
  const receive = useEffectEvent((text: string) => onMessage?.(text));

  useEffect(() => {
    const listener = ({ source, origin, data: text }: MessageEvent) => {
      const isFromPage = source === frame.current?.contentWindow && origin === originOf(url);
      if (isFromPage && typeof text === 'string') receive(text);
    };
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, [url]);

  return (
    <iframe
      ref={frame}
      title={t('页面')}
      src={url}
      name={data && JSON.stringify(data)}
      sandbox={SANDBOX}
      scrolling={isWhole ? 'no' : undefined}
      allow="camera; microphone; geolocation; fullscreen"
      style={{ flex: 1, width: '100%', border: 0, ...(StyleSheet.flatten(style) as object) }}
    />
  );
}
