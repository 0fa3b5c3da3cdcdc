/*
 * Draws a group of ads as a block that other pages can embed or that stands as a page of its own.
 * The store supplies `bannars`; their number decides between nothing, a single frame and an
 * automatic carousel. Each ad is drawn by `AdFrame`, which passes a tapped picture back to the
 * store's `func2`.
 */
import { View } from 'react-native';
import { definePage, type Styled } from '../../runtime/definePage';
import { qiniu } from '../../runtime/filters';
import { colors, makeStyles, radius } from '../../runtime/looks';
import { Swiper, Video, ZorbelcImage, ZorbelcView } from '../../runtime/views';
import { adBlockStore, type Ad, type AdBlockProps } from './adBlock.store';

type Props = AdBlockProps & Styled<typeof createStyles>;

/**
 * `overflow: 'hidden'` makes the frame clip the equally large picture to its rounded corners.
 */
const createStyles = makeStyles((pm) => ({
  frame: {
    width: pm(320),
    height: pm(130),
    borderRadius: pm(radius.small),
    overflow: 'hidden',
    backgroundColor: colors.placeholder,
  },
  media: { width: pm(320), height: pm(130) },
}));

interface AdFrameProps extends Pick<Props, 'styles' | 'on' | 't'> {
  ad: Ad;
  /**
   * Becomes the first part of the `onClick` string, so taps on the single ad and in the carousel
   * are bound under different names.
   */
  controlId: string;
  mode: string;
}

/**
 * Only pictures can be tapped. An ad of any other kind but video becomes an empty frame of the
 * same size, so that a slide keeps its place.
 */
function AdFrame({ ad, controlId, mode, styles, on, t }: AdFrameProps) {
  const { key_type: kind, key } = ad.data;
  if (kind === 'video') return <Video source={qiniu(key)} style={styles.frame} />;
  if (kind !== 'image') return <View style={styles.frame} />;
  return (
    <ZorbelcView
      viewStyle={styles.frame}
      accessibilityLabel={t('广告')}
      onClick={on(`${controlId}:onClick:func2:`, { eventData: ad })}
    >
      <ZorbelcImage source={qiniu(key, mode)} mode="aspectFill" style={styles.media} />
    </ZorbelcView>
  );
}

function AdBlockLayout({ state, styles, on, t }: Props) {
  const { ready, bannars } = state;
  // Takes up no space until the ads are ready, nor when there are none.
  if (!ready || bannars.length === 0) return null;
  if (bannars.length === 1)
    return <AdFrame ad={bannars[0]} controlId="View6" mode="e,960,390" {...{ styles, on, t }} />;
  return (
    <Swiper
      data={bannars}
      autoplay
      autoplayDelay={3}
      autoplayLoop
      onChange={on('Swiper1:onChange::')}
      style={styles.frame}
      renderItem={({ item }) => <AdFrame ad={item} controlId="View2" mode="d,960,390" {...{ styles, on, t }} />}
    />
  );
}

/** The ads of one group: a carousel, or a still picture when there is only one. */
export const adBlock = {
  template: 803584,
  workflowStoreOptionsFactory: adBlockStore,
  createStyles,
  Layout: AdBlockLayout,
};

/** The block that the home page and the car lists draw inside them. */
export default definePage({ slug: 'app_usedcar-page1', ...adBlock });
