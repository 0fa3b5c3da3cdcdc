/*
 * Shows stored pictures as thumbnails and reports each change as a whole new list. An answer from
 * the upload area becomes an entry at the end, while a long press or a delete key filters an entry
 * out by its key. Both go through `change`, which hands them the newest known list instead of the
 * one of this drawing. What is drawn comes from `value` alone, so a change shows once the parent
 * passes it back.
 */
import { use } from 'react';
import { View } from 'react-native';
import { useCtrans } from '../../net/translations';
import { systemAlert } from '../../platform/alert';
import { qiniu } from '../../runtime/filters';
import { previewImage } from '../../runtime/overlayRequests';
import { colors, gap } from '../../runtime/looks';
import { PageContext } from '../../runtime/pageContext';
import { Image, ViewForItem, ZorbelcView } from '../../runtime/views';
import { TOUCH_HEIGHT } from '../base/touchHeight';
import { useNewestValue } from '../base/useNewestValue';
import { widgetStyles } from '../base/widgetStyles';
import { PickerText, type PickerStyles } from '../PickerText';
import type { UploadData } from './sendFiles';
import { ZorbelcUpload } from './ZorbelcUpload';

/** One picture of a list, as records keep it. */
export interface ImageEntry {
  type: 'image';
  /** The stored file's key. */
  value: string;
  name: string;
  url: '';
  data: UploadData;
}

const MOST_IMAGES = 6;

/**
 * Without a name the last part of the key serves, so that 'u/1.jpg' gives '1.jpg'. Data without a
 * key gives an empty `value`.
 */
export function toImageEntry(data: UploadData): ImageEntry {
  const key = String(data.key ?? '');
  return { type: 'image', value: key, name: String(data.name || key.split('/').pop() || ''), url: '', data };
}

interface ImageListInputProps extends PickerStyles {
  value?: ImageEntry[] | null;
  multiple?: boolean;
  placeholder?: string;
  onChange: (images: ImageEntry[]) => void;
}

/** Small pictures, opened by a tap and removed by a long press, and an area that adds more. */
export function ImageListInput(props: ImageListInputProps) {
  const { value, multiple, placeholder, pickerStyle, valueInputStyle, onChange } = props;
  const { styles } = useStyles();
  const { t } = useCtrans();
  // Outside a page there is no `vyk`, so the system's own alert tells about the limit.
  const alert = use(PageContext)?.vyk.alert ?? systemAlert;
  const images = value ?? [];
  const change = useNewestValue(images, onChange);

  const add = (data: UploadData) =>
    change((known) => {
      // The limit is checked when a file arrives, since several uploads may end before the next
      // drawing. With 4 pictures and 3 arrivals the third finds 6 and is refused; answering
      // undefined leaves the list as it is.
      if (known.length < MOST_IMAGES) return [...known, toImageEntry(data)];
      alert(t('最多上传 6 张图片'));
      return undefined;
    });
  // Entries are told apart by key alone, so two with the same key go together.
  const remove = (key: string) => change((known) => known.filter((image) => image.value !== key));
  // `current` is built by the same `qiniu` call as `urls`, so that it equals one of them.
  const open = (key: string) => previewImage({ urls: images.map((image) => qiniu(image.value)), current: qiniu(key) });
  return (
    <View style={styles.row}>
      {images.map((image, index) => (
        <ViewForItem key={`${image.value}${index}`} bagForItem={image} bagForIndex={index}>
          <ZorbelcView
            style={styles.image}
            accessibilityLabel={`${image.name}${t('，')}${t('长按删除')}`}
            onClick={() => open(image.value)}
            onLongPress={() => remove(image.value)}
            onKeyDown={({ nativeEvent: { key } }) => {
              if (key === 'Delete' || key === 'Backspace') remove(image.value);
            }}
          >
            <Image src={qiniu(image.value, 'e,100,100')} style={styles.picture} />
          </ZorbelcView>
        </ViewForItem>
      ))}
      <ZorbelcUpload accept="ImagePicker:Images" multiple={multiple} onResponse={({ detail }) => add(detail)}>
        <PickerText placeholder={placeholder} {...{ pickerStyle, valueInputStyle }} />
      </ZorbelcUpload>
    </View>
  );
}

const useStyles = widgetStyles((pm) => ({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  // Higher and wider than the picture, for thumbs.
  image: { minHeight: pm(TOUCH_HEIGHT), paddingRight: pm(gap.xs), justifyContent: 'center' },
  picture: { width: pm(36), height: pm(36), borderWidth: 1, borderColor: colors.divider },
}));
