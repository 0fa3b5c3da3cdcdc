/*
 * Builds a complete page from a short description of one offer. defineOffer creates the store for
 * the offer's advertisement type and wraps OfferScreen, which decides whether there is anything to
 * offer and gives the answer to both the content and the bottom bar. Content lays out pictures,
 * text and address in one centred column, and the bar's button goes to the offer's target through
 * the store's topage action.
 */
import { View } from 'react-native';
import { definePage } from '../../runtime/definePage';
import { qiniu } from '../../runtime/filters';
import { colors, font, gap, makeStyles } from '../../runtime/looks';
import type { PageName } from '../../runtime/pageNames';
import { DisplayRichtext } from '../../runtime/richText/DisplayRichtext';
import { Image } from '../../runtime/views';
import { BottomBar, Button, Carousel, EmptyNotice, Line, Page } from '../common/views';
import type { OfferType } from './advertisement';
import { offerStore, type OfferProps } from './offer.store';
import { OfferPlace } from './OfferPlace';

/**
 * The width that the bar's side padding is reckoned from, in design pixels.
 */
const DESIGN_WIDTH = 320;
const PIN_COLOR = '#6b7280';

/** What sets one offer's page apart. Measures are design pixels. */
interface Offer {
  slug: string;
  title: string;
  header: string;
  type: OfferType;
  /**
   * The target must be a known page name; it travels as eventData to topage.
   */
  button: { caption: string; target: PageName; radius: number };
  /** Its name stands under the carousel, whose band is then kept also without pictures. */
  hasTitleBlock?: boolean;
  hasHotline?: boolean;
  /** Without an advertisement there is nothing to take up, and so no button. */
  needsRecord?: boolean;
  /**
   * The width is separate from columnWidth, so a picture can run wider than the text. imageMode
   * goes to qiniu as it stands.
   */
  picture: { width: number; imageMode: string };
  /** Title, text, map and button keep to it, so that their edges align. */
  columnWidth: number;
  /**
   * Empty space below the last block, in design pixels; none is added when it is missing or zero.
   */
  endRoom?: number;
}

type Props = OfferProps & { offer: Offer };

/**
 * Blocks without data drop out one by one: no picture without body_img, no address without
 * is_show. The carousel also stays for an offer with a title block, even if its list is empty.
 */
function Content({ offer, state, t, pm }: Props) {
  const styles = stylesFor(pm);
  // The record may still be an empty object, also after a load that found nothing, so each field
  // can be undefined.
  const { name, img_files, body_img, body_text, is_show } = state.items.data ?? {};
  // Files without a path vanish, because flatMap flattens the empty array away: one file with the
  // path a and one without data give just a.
  const pictures = (img_files ?? []).flatMap((file) => file.data?.file_path ?? []);
  // Takes design pixels and scales them itself, so callers must not pass a value that went through
  // pm.
  const centred = (width: number) => [styles.centred, { width: pm(width) }];
  const column = centred(offer.columnWidth);
  return (
    <>
      {(offer.hasTitleBlock || pictures.length > 0) && <Carousel pictures={pictures} height={180} />}
      {offer.hasTitleBlock && <Line text={name} style={[column, styles.title]} />}
      {body_img ? (
        <Image
          source={qiniu(body_img, offer.picture.imageMode)}
          mode="widthFix"
          style={[centred(offer.picture.width), styles.picture]}
        />
      ) : null}
      <DisplayRichtext
        value={t(body_text ?? '')}
        contentWidth={pm(offer.columnWidth)}
        fontSize={pm(12)}
        style={[column, styles.text]}
      />
      {is_show ? (
        <View style={column}>
          <Line text="地址" style={styles.caption} />
          <OfferPlace state={state} pinColor={PIN_COLOR} />
        </View>
      ) : null}
      {offer.endRoom ? <View style={{ height: pm(offer.endRoom) }} /> : null}
    </>
  );
}

/**
 * Puts the button, and for some offers the phone number, in a bar whose edges line up with the
 * column.
 */
function Bar({ offer: { button, hasHotline, columnWidth }, state, on, pm }: Props) {
  const styles = stylesFor(pm);
  const hotline = (
    <View>
      <Line text="咨询热线" style={styles.hotline} />
      <Line text={state.items.data?.mobile} style={styles.number} />
    </View>
  );
  return (
    <BottomBar
      height={64}
      style={{ paddingHorizontal: pm((DESIGN_WIDTH - columnWidth) / 2) }}
      start={hasHotline && hotline}
    >
      <Button
        caption={button.caption}
        height={44}
        radius={button.radius}
        onClick={on('Button:onClick:topage:', { eventData: button.target })}
      />
    </BottomBar>
  );
}

function OfferScreen(props: Props) {
  const { offer, state, on } = props;
  // Loaded, and either a record is there or the offer can do without one. With no advertisement,
  // recruitment sets needsRecord and shows the notice without a button, while the driving page
  // still shows its content and button.
  const isOffered = state.isReady && Boolean(state.items.data || !offer.needsRecord);
  return (
    <Page
      title={offer.header}
      background={colors.white}
      isReady={state.isReady}
      hasFailed={state.hasFailed}
      onRetry={on('Page:onRetry:retry:')}
      bottom={isOffered && <Bar {...props} />}
    >
      {isOffered ? <Content {...props} /> : <EmptyNotice />}
    </Page>
  );
}

/**
 * The picture's height of 130 comes with the widthFix mode set where it is drawn; its width is
 * added there per offer.
 */
const stylesFor = makeStyles((pm) => ({
  centred: { alignSelf: 'center' },
  title: { ...font.heading(pm), paddingVertical: pm(gap.lg) },
  picture: { height: pm(130) },
  text: { paddingVertical: pm(gap.sm) },
  caption: { ...font.largeBold(pm), marginBottom: pm(gap.sm) },
  hotline: font.tiny(pm, colors.textMuted),
  number: font.largeBold(pm),
}));

/** A page that presents one of the company's advertisements, with a button that takes it up. */
export const defineOffer = (offer: Offer) =>
  definePage({
    slug: offer.slug,
    title: offer.title,
    workflowStoreOptionsFactory: offerStore(offer.type),
    // Made once for each definition and not on each render, so React keeps seeing the same
    // component type and the screen keeps its local state.
    Layout: (props) => <OfferScreen {...props} offer={offer} />,
  });
