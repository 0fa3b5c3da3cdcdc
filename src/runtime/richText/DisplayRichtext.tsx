import { View, type StyleProp, type ViewStyle } from 'react-native';
import { openBrowser, openWithSystem } from '../../platform/links';
import { isEditorState } from '../functions/conversions';
import { lazyView } from '../lazyView';
import { previewImage } from '../overlayRequests';
import { ZorbelcLexicalPreview, type LexicalPreviewProps } from './ZorbelcLexicalPreview';

interface DisplayRichtextProps extends Omit<LexicalPreviewProps, 'value'> {
  /** HTML, or the JSON state of the platform's editor. */
  value?: string | null;
  /** The room for HTML, and the size of its paragraphs; editor state has its own. */
  contentWidth: number;
  fontSize?: number;
  style?: StyleProp<ViewStyle>;
}

/** Only few pages show HTML, and reading it takes more code than they do. */
const HtmlView = lazyView(async () => (await import('./HtmlView')).HtmlView);

const openLink = (url: string) => void (/^https?:/i.test(url) ? openBrowser(url) : openWithSystem(url));

export function DisplayRichtext({ value, contentWidth, fontSize, style, ...editorState }: DisplayRichtextProps) {
  return (
    <View style={style}>
      {value && isEditorState(value) ? (
        <ZorbelcLexicalPreview value={value} {...editorState} />
      ) : (
        <HtmlView
          html={value ?? ''}
          contentWidth={contentWidth}
          fontSize={fontSize}
          onPressLink={openLink}
          onPressImage={
            editorState.disablePreviewImage ? undefined : (current, urls) => previewImage({ urls, current })
          }
        />
      )}
    </View>
  );
}
