/*
 * Draws a ScrollView inside a RefreshArea, which takes the pull-to-refresh props and hands back
 * the style and the refresh control that the ScrollView has to use. One ref to that ScrollView
 * serves both the keyboard hook and the effect that scrolls to `scrollTop`. Position flows one
 * way: scrolling by hand is not written back to `scrollTop`, which stays what the parent last
 * gave.
 */
import { useEffect, useRef, type ReactNode } from 'react';
import { ScrollView, type ScrollViewInstance, type StyleProp, type ViewStyle } from 'react-native';
import { RefreshArea, type RefresherProps } from './RefreshArea';
import { useEndReached } from './useEndReached';
import { useKeyboardReach } from './useKeyboardReach';

interface ZorbelcScrollViewProps extends RefresherProps {
  type?: 'custom' | 'list';
  scrollX?: boolean;
  scrollY?: boolean;
  showScrollbar?: boolean;
  bounces?: boolean;
  nestedScrollEnabled?: boolean;
  /** Scrolls there whenever it changes. */
  scrollTop?: number;
  scrollWithAnimation?: boolean;
  onScrollToLower?: () => void;
  style?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A scroll view; long lists of like rows belong into a `GridView`, which draws only what is in view. */
export function ZorbelcScrollView(props: ZorbelcScrollViewProps) {
  // `scrollX` alone makes the view horizontal, since `scrollY` then defaults to false; with both
  // set, horizontal still wins. Only `scrollY={false}` without `scrollX` stops scrolling
  // altogether.
  const { scrollX = false, scrollY = !scrollX, showScrollbar = true, bounces = true, nestedScrollEnabled } = props;
  const { refresherEnabled, refresherTriggered, refresherBackground, onRefresherRefresh, onScrollToLower } = props;
  const { scrollTop, scrollWithAnimation = false, style, contentContainerStyle, children } = props;
  const endReached = useEndReached(onScrollToLower, { horizontal: scrollX });
  const scroller = useRef<ScrollViewInstance>(null);
  useKeyboardReach(scroller);

  // Runs after the first drawing, too. Giving the same number again doesn't scroll, even if the
  // user has moved away since; the value has to change first.
  useEffect(() => {
    // Zero is a real place, so only undefined means to stay.
    if (scrollTop !== undefined) scroller.current?.scrollTo({ y: scrollTop, animated: scrollWithAnimation });
  }, [scrollTop, scrollWithAnimation]);

  return (
    <RefreshArea
      {...{ refresherTriggered, refresherBackground, onRefresherRefresh, style }}
      refresherEnabled={refresherEnabled && !scrollX}
    >
      {(areaStyle, refreshControl) => (
        <ScrollView
          ref={scroller}
          horizontal={scrollX}
          scrollEnabled={scrollX || scrollY}
          showsHorizontalScrollIndicator={showScrollbar}
          showsVerticalScrollIndicator={showScrollbar}
          overScrollMode={bounces ? 'auto' : 'never'}
          nestedScrollEnabled={nestedScrollEnabled ?? true}
          keyboardShouldPersistTaps="handled"
          scrollEventThrottle={16}
          refreshControl={refreshControl}
          style={areaStyle}
          contentContainerStyle={contentContainerStyle}
          {...endReached}
        >
          {children}
        </ScrollView>
      )}
    </RefreshArea>
  );
}
