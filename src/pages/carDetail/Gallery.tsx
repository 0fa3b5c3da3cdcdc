/*
 * Turns a car's media list into a swiper, or into a silhouette where the list is empty. The swiper
 * runs over the whole list, while the full-screen preview gets only the pictures that have a file
 * path. Both start from the same items, so slides and preview keep the same order.
 */
import { StyleSheet, View } from 'react-native';
import { qiniu } from '../../runtime/filters';
import { colors, makeStyles } from '../../runtime/looks';
import { Image, Swiper, Video, ZorbelcView } from '../../runtime/views';
import { CarSilhouette } from '../common/cars/CarPicture';
import type { MediaItem } from '../common/records/records';
import type { CarDetailProps } from './carDetail.store';

/**
 * A Qiniu image operation that scales to 50 percent: taken alone, it turns 1600 by 1000 into 800
 * by 500.
 */
const HALF_SIZE = '?imageMogr2/thumbnail/!50p';

/** The car's pictures and videos; a picture opens full screen. */
export function Gallery({ state, on, t, pm, vyk }: CarDetailProps) {
  const styles = stylesFor(pm);
  const media = state.carData?.data.car_imgs ?? [];
  // Can be shorter than media: an image, a video and another image make three slides but two
  // addresses to preview.
  const pictures = media.filter(({ type, data }) => type === 'image' && data?.file_path);
  // Builds the urls and the current address alike, so that the current one occurs among the urls
  // word for word; a size added to just one of them would break the match.
  const addressOf = (item: MediaItem) => qiniu(item.data?.file_path) ?? '';

  // The label counts slides, not pictures: an image after a video in a list of three reads 2/3.
  // The large image comes second and fills the same frame, so it covers the small one once it has
  // loaded.
  const drawPicture = (item: MediaItem, index: number) => (
    <ZorbelcView
      viewStyle={styles.frame}
      accessibilityLabel={`${t('查看大图')} ${index + 1}/${media.length}`}
      onClick={() => vyk.previewImage({ urls: pictures.map(addressOf), current: addressOf(item) })}
    >
      {index === 0 && (
        // The list has this small one already: it stands in until the large one is there.
        <Image source={qiniu(item.data?.file_path, 'd,200,150')} style={StyleSheet.absoluteFill} />
      )}
      <Image source={qiniu(`${item.data?.file_path}${HALF_SIZE}`, 'd,800,500')} style={StyleSheet.absoluteFill} />
    </ZorbelcView>
  );

  if (media.length === 0) {
    return (
      <View style={[styles.frame, styles.empty]}>
        <CarSilhouette width={pm(110)} />
      </View>
    );
  }
  return (
    <Swiper
      data={media}
      showPagination
      paginationDefaultColor={colors.white}
      paginationActiveColor={colors.accent}
      paginationStyleItem={styles.dot}
      style={styles.frame}
      onChange={on('Swiper1:onChange::')}
      renderItem={({ item, index }) => {
        if (item.type === 'video') return <Video source={{ uri: addressOf(item) }} style={styles.frame} />;
        // An item that is neither a video nor a picture with a path still gets an empty frame,
        // which keeps the slides in step with the positions in media.
        return item.type === 'image' && item.data?.file_path ? drawPicture(item, index) : <View style={styles.frame} />;
      }}
    />
  );
}

const stylesFor = makeStyles((pm) => ({
  frame: { width: '100%', height: pm(200), backgroundColor: colors.divider },
  empty: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.placeholder },
  dot: { width: pm(6), height: pm(6), borderRadius: pm(6) },
}));
