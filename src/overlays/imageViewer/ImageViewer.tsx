/*
 * Shows a row of pictures over the whole screen, one frame wide each, and lets the user turn,
 * enlarge and leave them. The outer view measures its frame first and only then mounts the pages.
 * The gesture hook owns the shared values for the row's position, the drop and the zoom, and the
 * animated styles here turn them into transforms without a render. Only the page number comes back
 * into React state, where it selects the mounted pictures and the footer.
 */
import X from 'lucide-react-native/icons/x';
import { useState, type ReactNode } from 'react';
import { StyleSheet, View, type KeyDownEvent, type ViewStyle } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, type SharedValue } from 'react-native-reanimated';
import { useCtrans } from '../../net/translations';
import { colors } from '../../runtime/looks';
import { getScreenInfo } from '../../runtime/screenInfo';
import { Touchable } from '../../runtime/views/Touchable';
import { FadeIn } from '../FadeIn';
import { focusOnMount } from '../focusOnMount';
import { Picture } from './Picture';
import { useViewerGestures } from './useViewerGestures';
import { NO_ZOOM, type Size, type Zoom } from './zoom';

interface ImageViewerProps {
  images: { uri: string }[];
  /** Where the viewer starts. */
  imageIndex: number;
  onRequestClose: () => void;
  /**
   * Called with the index of the current page, and again whenever that changes.
   */
  renderFooter?: (imageIndex: number) => ReactNode;
  style?: ViewStyle;
}

interface PageProps {
  image: { uri: string };
  index: number;
  frame: Size;
  zoom: SharedValue<Zoom>;
  /**
   * There is one zoom for the whole row; this tells which page it belongs to.
   */
  zoomedPage: SharedValue<number>;
  onSize: (size: Size) => void;
}

function Page({ image, index, frame, zoom, zoomedPage, onSize }: PageProps) {
  const zoomStyle = useAnimatedStyle(() => {
    // Every other page is drawn unzoomed, or its picture would grow and move along with the
    // enlarged one.
    const { x, y, scale } = zoomedPage.get() === index ? zoom.get() : NO_ZOOM;
    // Moving comes before scaling so that x and y stay in points of the frame, as the zoom
    // calculations assume; the other way round they would be multiplied by the scale.
    return { transform: [{ translateX: x }, { translateY: y }, { scale }] };
  });
  return (
    <View style={[styles.page, frame, { left: index * frame.width }]}>
      <Animated.View style={[frame, zoomStyle]}>
        <Picture uri={image.uri} onSize={onSize} />
      </Animated.View>
    </View>
  );
}

/**
 * Only the current page and its direct neighbours are mounted, so a long list loads at most three
 * pictures at a time. Each page is placed by its index, so the gaps don't shift the others.
 */
function Pages({ images, imageIndex, onRequestClose, renderFooter, frame }: ImageViewerProps & { frame: Size }) {
  const { t } = useCtrans();
  const [page, setPage] = useState(imageIndex);
  const viewer = useViewerGestures({
    frame,
    count: images.length,
    firstPage: imageIndex,
    onPageChange: setPage,
    onClose: onRequestClose,
  });
  const { position, drop, zoom, zoomedPage } = viewer;

  // The backdrop fades with the distance dragged in either direction: half the frame's height
  // gives an opacity of 0.5, and it never falls below 0.3.
  const backdropStyle = useAnimatedStyle(() => ({ opacity: 1 - Math.min(Math.abs(drop.get()) / frame.height, 0.7) }));
  // The row moves against the position: with a frame 400 wide, position 800 shifts it by -800 and
  // shows the picture at index 2.
  const rowStyle = useAnimatedStyle(() => ({
    transform: [{ translateX: -position.get() }, { translateY: drop.get() }],
  }));

  // At either end the arrows ask for a page that doesn't exist; turnTo holds the number within the
  // row.
  const onKeyDown = ({ nativeEvent: { key } }: KeyDownEvent) => {
    if (key === 'Escape') onRequestClose();
    if (key === 'ArrowLeft') viewer.turnTo(page - 1);
    if (key === 'ArrowRight') viewer.turnTo(page + 1);
  };

  return (
    <View style={[StyleSheet.absoluteFill, styles.keyboardArea]} tabIndex={-1} onKeyDown={onKeyDown}>
      <Animated.View style={[StyleSheet.absoluteFill, styles.backdrop, backdropStyle]} />
      <GestureDetector gesture={viewer.gesture}>
        <View style={[StyleSheet.absoluteFill, styles.window]} collapsable={false}>
          <Animated.View style={[frame, rowStyle]}>
            {images.map((image, index) =>
              Math.abs(index - page) <= 1 ? (
                <Page
                  key={index}
                  image={image}
                  index={index}
                  frame={frame}
                  zoom={zoom}
                  zoomedPage={zoomedPage}
                  onSize={(size) => viewer.setSize(index, size)}
                />
              ) : null,
            )}
          </Animated.View>
        </View>
      </GestureDetector>
      <Touchable
        ref={focusOnMount}
        accessibilityRole="button"
        accessibilityLabel={t('关闭')}
        style={styles.close}
        onPress={onRequestClose}
      >
        <X size={20} color={colors.white} />
      </Touchable>
      <View style={styles.footer}>{renderFooter?.(page)}</View>
    </View>
  );
}

/** Pictures over the whole screen: swipe between them, pinch or tap twice to enlarge, tap or drag down to leave. */
export function ImageViewer(props: ImageViewerProps) {
  // Undefined until the first layout. The pages are keyed by the frame's size because their
  // positions are multiples of its width, so a new size mounts them afresh.
  const [frame, setFrame] = useState<Size>();
  return (
    <FadeIn
      style={[StyleSheet.absoluteFill, props.style]}
      onLayout={({ nativeEvent: { layout } }) => setFrame({ width: layout.width, height: layout.height })}
    >
      {frame && <Pages key={`${frame.width}x${frame.height}`} {...props} frame={frame} />}
    </FadeIn>
  );
}

/**
 * Clipping each page keeps an enlarged picture from covering its neighbours while the row slides.
 */
const styles = StyleSheet.create({
  // After a press beside the buttons the keyboard stays with the viewer, which shows no ring for it.
  keyboardArea: { outlineWidth: 0 },
  backdrop: { backgroundColor: colors.black },
  window: { overflow: 'hidden' },
  page: { position: 'absolute', top: 0, overflow: 'hidden' },
  close: {
    position: 'absolute',
    top: getScreenInfo().statusBarHeight + 10,
    right: 12,
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.4)',
  },
  footer: { position: 'absolute', left: 0, right: 0, bottom: 0 },
});
