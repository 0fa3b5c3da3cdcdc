import type { ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { ComNavBar, type ComNavBarProps } from '../../../runtime/ComNavBar';
import { AccentContext, colors, gap, makeStyles } from '../../../runtime/looks';
import { usePage } from '../../../runtime/pageContext';
import type { Failed } from '../../../runtime/refusal';
import { KeyboardAvoidingView, ZorbelcScrollView } from '../../../runtime/views';
import { FailedEnd } from './FailedEnd';
import { Unanswered } from './Unanswered';
import { useBottomInset } from './useBottomInset';

export interface PageFrameProps {
  title?: string;
  /** Of the header and the status bar above it. */
  headerColor?: string;
  /** "dark" draws a light title, for a dark header. */
  theme?: ComNavBarProps['theme'];
  /** Whatever else the header takes; its `children` stand in the title's place. */
  header?: ComNavBarProps;
  background?: string;
  /** Of the buttons, amounts and spinners within. */
  accent?: string;
  /** Until it is true the page waits, or tells that it `hasFailed`. What has arrived once stays through a failure. */
  isReady?: boolean;
  hasFailed?: Failed;
  /** The page is there, but a part of it could not be loaded. */
  hasGaps?: boolean;
  onRetry?: () => void;
  /** False for content that scrolls by itself, as a list does. */
  scrolls?: boolean;
  /** Lets the user pull the page down to load it anew. */
  onRefresh?: () => void;
  isRefreshing?: boolean;
  contentStyle?: StyleProp<ViewStyle>;
  /** Stays under the header, ready or not: tabs, a search field. */
  top?: ReactNode;
  /** Stays at the foot, ready or not: a `BottomBar`. */
  bottom?: ReactNode;
  children?: ReactNode;
}

/** The frame of a page: its header, and its content once that is there, clear of the keyboard and the system's bars. */
export function Page(props: PageFrameProps) {
  const { title, headerColor = colors.white, theme, header, background = colors.page, accent = colors.accent } = props;
  const { isReady = true, hasFailed = false, hasGaps, onRetry, scrolls = true, onRefresh, isRefreshing } = props;
  const { contentStyle, top, bottom, children } = props;
  const styles = stylesFor(usePage().pm);
  const inset = useBottomInset();

  const content = isReady ? children : <Unanswered hasFailed={hasFailed} onRetry={onRetry} />;
  return (
    <AccentContext value={accent}>
      <KeyboardAvoidingView style={{ backgroundColor: background }}>
        <ComNavBar
          title={title}
          theme={theme}
          statusBarBackgroundColor={headerColor}
          headerBackgroundColor={headerColor}
          showChildren={header?.children !== undefined}
          {...header}
        />
        {top}
        <View style={[styles.body, !bottom && { marginBottom: inset }]}>
          {scrolls ? (
            <ZorbelcScrollView
              refresherEnabled={Boolean(onRefresh)}
              refresherTriggered={isRefreshing}
              onRefresherRefresh={onRefresh}
              contentContainerStyle={[styles.scrolled, isReady && contentStyle]}
            >
              {content}
            </ZorbelcScrollView>
          ) : (
            <View style={[styles.body, isReady && contentStyle]}>{content}</View>
          )}
          {isReady && hasGaps && onRetry && <FailedEnd onRetry={onRetry} />}
        </View>
        {bottom}
      </KeyboardAvoidingView>
    </AccentContext>
  );
}

const stylesFor = makeStyles((pm) => ({
  body: { flex: 1 },
  scrolled: { flexGrow: 1, paddingBottom: pm(gap.xxl) },
}));
