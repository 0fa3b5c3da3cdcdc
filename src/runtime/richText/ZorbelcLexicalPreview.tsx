import { useState } from 'react';
import { View } from 'react-native';
import { previewImage } from '../overlayRequests';
import { WebPage } from '../WebPage';
import { richTextPageUrl } from './editorStates';

export interface LexicalPreviewProps {
  value: string;
  disablePreviewImage?: boolean;
  disableSelect?: boolean;
  onPreviewImage?: (pictures: { urls: string[]; current: string }) => void;
  /** Gets the link as the platform's page describes it. */
  onOpenLink?: (link: unknown) => void;
}

/** The text of the platform's editor, drawn by the platform's own page, as high as that page says. */
export function ZorbelcLexicalPreview(props: LexicalPreviewProps) {
  const { value, disablePreviewImage, disableSelect, onPreviewImage, onOpenLink } = props;
  const [height, setHeight] = useState(0);
  const [url] = useState(() => richTextPageUrl('preview'));
  const data = { value, disableSelect };
  console.log('previewUrl', url, height);

  const handleMessage = (text: string) => {
    console.log('handleMessage', text);
    if (!text.startsWith('json:')) return;
    let message;
    try {
      message = JSON.parse(text.slice('json:'.length));
    } catch {
      return;
    }
    const { type, payload } = message ?? {};
    if (type === 'heightChange') setHeight(Number(payload?.height) || 0);
    if (type === 'openLink') onOpenLink?.(payload);
    if (type === 'previewImage') {
      onPreviewImage?.(payload);
      if (!disablePreviewImage) previewImage(payload ?? {});
    }
  };

  // A page reads its data once, so new data means a new page.
  return (
    <View style={{ height }}>
      <WebPage key={JSON.stringify(data)} url={url} data={data} isWhole onMessage={handleMessage} />
    </View>
  );
}
