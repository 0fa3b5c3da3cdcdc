/*
 * Draws a product's media in a fixed square: one medium by itself, several in a swiper, none as an
 * empty frame. Both filled cases go through the same draw function, so a medium looks and reacts
 * alike in either.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { settings } from '../../../config/settings';
import { qiniu } from '../../../runtime/filters';
import { colors, makeStyles } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import { Swiper, Video, ZorbelcImage, ZorbelcView } from '../../../runtime/views';
import type { ProductMedium } from './product';

interface MediaGalleryProps {
  media: ProductMedium[] | null | undefined;
  onClick: (medium: ProductMedium) => void;
  /** Stands in the square: a notice in place of the pictures, a band over their foot. */
  children?: ReactNode;
}

/** A product's pictures and videos, in a square that keeps its size without any. */
export function MediaGallery({ media, onClick, children }: MediaGalleryProps) {
  const { pm, t } = usePage();
  const styles = stylesFor(pm);

  // A video gets no click handler, so onClick hears of pictures only. A missing poster stays
  // undefined; prefixing it regardless would yield an address that ends in "undefined".
  const draw = (medium: ProductMedium) =>
    medium.type === 'video' ? (
      <Video
        source={qiniu(medium.value)}
        poster={medium.poster && settings.mediaUrl + medium.poster}
        style={styles.square}
      />
    ) : (
      <ZorbelcView accessibilityLabel={t('查看大图')} onClick={() => onClick(medium)}>
        <ZorbelcImage src={qiniu(medium.value, 'e,640,640')} mode="aspectFill" style={styles.square} />
      </ZorbelcView>
    );

  // The frame has the square's size itself, so null or empty media leave the layout unchanged. The
  // children come last and are therefore painted over the media where the two overlap.
  return (
    <View style={[styles.square, styles.frame]}>
      {media?.length === 1 && draw(media[0])}
      {media && media.length > 1 && (
        <Swiper
          data={media}
          renderItem={({ item }) => draw(item)}
          showPagination
          paginationDefaultColor="rgba(0, 0, 0, 0.3)"
          paginationActiveColor={colors.black}
          style={styles.square}
        />
      )}
      {children}
    </View>
  );
}

const stylesFor = makeStyles((pm) => ({
  square: { width: pm(320), height: pm(320) },
  frame: { backgroundColor: colors.white, overflow: 'hidden' },
}));
