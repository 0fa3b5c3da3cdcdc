/*
 * Draws the poster screen: the picture or its placeholder in the middle, the strip of templates
 * and the two buttons at the bottom. The screen hands all its props on to `Controls`, so both
 * parts read the same state. Nothing is kept here; a tap goes to the store by action name, and the
 * new state comes back as props.
 */
import Download from 'lucide-react-native/icons/download';
import MessageCircle from 'lucide-react-native/icons/message-circle';
import { View } from 'react-native';
import { definePage, type Styled } from '../../runtime/definePage';
import { qiniu } from '../../runtime/filters';
import { colors, font, gap, makeStyles, radius } from '../../runtime/looks';
import { Image, ZorbelcScrollView, ZorbelcText, ZorbelcView } from '../../runtime/views';
import { SafeAreaSpacer } from '../../widgets/SafeAreaSpacer';
import { Page, Unanswered } from '../common/views';
import { sharePosterStore, type SharePosterProps } from './sharePoster.store';

type Props = SharePosterProps & Styled<typeof createStyles>;

const MARK = '#ec7129';

/**
 * The binding is put together from `action`, which must therefore be the name of a method in the
 * store. The captions are translated where they are drawn.
 */
const buttons = [
  { caption: '微信分享', icon: MessageCircle, action: 'shareImageToWechat' },
  { caption: '保存到相册', icon: Download, action: 'savePhoto' },
] as const;

/**
 * A cell sends its position as `eventData`, which `clickTemplate` stores as `activeIndex`. The
 * cells must therefore stay in the order of `state.items`. Labels count from 1, positions from 0.
 */
function Controls({ state, styles, on, t, pm }: Props) {
  return (
    <View style={styles.controls}>
      <ZorbelcScrollView scrollX showScrollbar={false} style={styles.strip} contentContainerStyle={styles.cells}>
        {state.items.map(({ id, data }, index) => (
          <ZorbelcView
            key={id}
            accessibilityRole="radio"
            accessibilityLabel={`${t('海报模版')} ${index + 1}`}
            aria-checked={index === state.activeIndex}
            viewStyle={[styles.cell, index === state.activeIndex && styles.markedCell]}
            onClick={on('View3:onClick:clickTemplate:', { eventData: index })}
          >
            <Image src={qiniu(data.image, 'e,100,100')} style={styles.thumbnail} />
          </ZorbelcView>
        ))}
      </ZorbelcScrollView>
      <View style={styles.buttons}>
        {buttons.map(({ caption, icon: Picture, action }) => (
          <ZorbelcView key={action} viewStyle={styles.button} onClick={on(`Button:onClick:${action}:`)}>
            <View style={styles.badge}>
              <Picture size={pm(14)} color={colors.textSoft} />
            </View>
            <ZorbelcText style={styles.caption}>{t(caption)}</ZorbelcText>
          </ZorbelcView>
        ))}
      </View>
      <SafeAreaSpacer />
    </View>
  );
}

function SharePosterScreen(props: Props) {
  const { state, styles, on, t } = props;
  // A poster goes before a failure, so the retry is offered only when there is no picture to show.
  // Retrying runs the whole `init`, templates and user included, since any of these loads may have
  // failed.
  return (
    <Page title={state.shareData.title} scrolls={false} contentStyle={styles.stage} bottom={<Controls {...props} />}>
      {state.image ? (
        <Image
          src={qiniu(state.image, 'g,600,300')}
          mode="aspectFit"
          accessibilityLabel={t('分享海报')}
          style={styles.poster}
        />
      ) : (
        <Unanswered hasFailed={state.hasFailed} onRetry={on('Poster:onRetry:init:')} />
      )}
    </Page>
  );
}

/**
 * Each cell has a border, white on white until marked, so marking changes a colour and moves
 * nothing. A cell is 50 + 2 × (1.5 + 2) = 57 high and fits the strip's 60. The strip needs
 * `flexGrow: 0`, as a scroll view would otherwise grow past its height. At its full height of 432
 * the poster is 243 wide. The badge's 14 of icon and twice 7 of padding make 28, which a radius of
 * 14 rounds to a circle.
 */
const createStyles = makeStyles((pm) => ({
  stage: { justifyContent: 'center', paddingVertical: pm(gap.md) },
  // It shrinks on a low screen.
  poster: {
    alignSelf: 'center',
    height: pm(432),
    maxHeight: '100%',
    aspectRatio: 9 / 16,
    borderRadius: pm(radius.card),
  },
  controls: { paddingTop: pm(gap.xs), backgroundColor: colors.white },
  strip: { flexGrow: 0, height: pm(60) },
  cells: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: pm(3), paddingHorizontal: pm(gap.xs) },
  // The gap keeps the mark apart from a thumbnail of its own colour.
  cell: { padding: pm(1.5), borderWidth: pm(2), borderColor: colors.white, borderRadius: pm(7) },
  markedCell: { borderColor: MARK },
  thumbnail: { width: pm(50), height: pm(50), borderRadius: pm(3.5) },
  buttons: { flexDirection: 'row' },
  button: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: pm(gap.sm),
    padding: pm(gap.md),
  },
  badge: { padding: pm(7), borderRadius: pm(14), backgroundColor: colors.field },
  caption: font.small(pm, colors.textSoft),
}));

export default definePage({
  slug: 'app_usedcar-qorshare_share',
  title: '分享海报',
  workflowStoreOptionsFactory: sharePosterStore,
  createStyles,
  Layout: SharePosterScreen,
});
