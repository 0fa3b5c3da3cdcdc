/*
 * Turns an HTML string into native views. The parsed nodes go through blocks, which gathers inline
 * nodes into runs and hands each node that is or holds a block to block; that one calls blocks
 * again for the children, directly or through lists and table rows. What an element passes down
 * travels in a Place, copied at each level and never changed, so siblings do not affect one
 * another. Addresses go through linkAddress and imageAddress first: without one, a link cannot be
 * pressed and a picture is not drawn.
 */
import { Image as ExpoImage } from 'expo-image';
import { parseDocument } from 'htmlparser2';
import { useState, type ReactNode } from 'react';
import { StyleSheet, Text, View, type TextStyle } from 'react-native';
import { own } from '../../config/own';
import { colors } from '../looks';
import { Touchable, TouchableText } from '../views/Touchable';
import { imageAddress, linkAddress } from './addresses';
import { styleOfElement } from './inlineStyle';
import type { ChildNode, Element } from './nodes';

interface HtmlViewProps {
  html: string;
  contentWidth: number;
  fontSize?: number;
  selectable?: boolean;
  /** Gets the picture's address and those of all pictures of the text. */
  onPressImage?: (url: string, urls: string[]) => void;
  onPressLink?: (url: string) => void;
}

/** What an element takes over from those around it. */
interface Place extends Required<Pick<HtmlViewProps, 'fontSize' | 'selectable'>>, Pick<HtmlViewProps, 'onPressLink'> {
  /**
   * The room left after the indents and paddings of the elements around; pictures are capped to
   * it.
   */
  width: number;
  text: TextStyle;
  keepsSpaces: boolean;
  /**
   * Set by a link that holds blocks, so that a picture inside it opens the link instead of the
   * preview.
   */
  link?: string;
  onPressImage?: (url: string) => void;
}

const LINE_HEIGHT = 1.6;
const LIST_INDENT = 24;
/**
 * Covers the quote's border of 3 and its padding of 10, so a quote in a place of 300 leaves 287
 * for its content.
 */
const QUOTE_INDENT = 13;
const CELL_PADDING = 6;
/**
 * Height by width for a picture whose size is not known yet: 300 wide gives 180 high.
 */
const UNKNOWN_RATIO = 0.6;

/**
 * Dropped together with everything inside them. A tag in neither this set nor BLOCKS still has its
 * content drawn, so an element whose content must not show belongs here.
 */
const SILENT = new Set(
  'script style head title iframe frame object embed applet template noscript form svg math audio canvas'.split(' '),
);
const BLOCKS = new Set(
  'p div section article header footer main center h1 h2 h3 h4 h5 h6 ul ol li dl dt dd blockquote pre hr table thead tbody tfoot tr td th figure figcaption img video body html'.split(
    ' ',
  ),
);
const HEADING_SCALE: Record<string, number> = { h1: 1.6, h2: 1.35, h3: 1.15, h4: 1.05, h5: 1, h6: 0.95 };

/**
 * The parser gives script and style node types of their own. Comments and directives are no
 * elements and so are never drawn.
 */
const isElement = (node: ChildNode): node is Element =>
  node.type === 'tag' || node.type === 'script' || node.type === 'style';
const isDrawn = (node: ChildNode): node is Element => isElement(node) && !SILENT.has(node.name);
/**
 * Looks at all descendants, because a span or link around a picture has to be laid out as a block:
 * inline would put the picture into a text.
 */
const holdsBlock = (node: ChildNode): boolean =>
  isDrawn(node) && (BLOCKS.has(node.name) || node.children.some(holdsBlock));

const imagesIn = (nodes: ChildNode[]): string[] =>
  nodes.filter(isDrawn).flatMap((node) => {
    const own = node.name === 'img' ? imageAddress(node.attribs.src) : undefined;
    return own ? [own] : imagesIn(node.children);
  });

/**
 * Gives null for what is not drawn, which blocks leaves out of the run. White space shrinks to
 * single spaces unless a pre stands around it.
 */
function inline(node: ChildNode, key: number, place: Place): ReactNode {
  if (node.type === 'text') return place.keepsSpaces ? node.data : node.data.replace(/[ \t\r\n]+/g, ' ');
  if (!isDrawn(node)) return null;
  if (node.name === 'br') return '\n';
  const link = linkAddress(node);
  const Part = link ? TouchableText : Text;
  return (
    <Part
      key={key}
      style={[link && styles.link, styleOfElement(node)]}
      onPress={link && place.onPressLink ? () => place.onPressLink?.(link) : undefined}
    >
      {node.children.map((child, index) => inline(child, index, place))}
    </Part>
  );
}

interface HtmlImageProps {
  url: string;
  element: Element;
  place: Place;
}

/**
 * Accepts "120" and "120px"; "50%" or a missing size gives 0, which counts as unknown.
 */
const pixels = (size?: string) => (/^\d+(px)?$/.test(size ?? '') ? parseInt(size!, 10) : 0);

/** A picture at its own size, or as wide as its place; the size that the text names keeps the place until then. */
function HtmlImage({ url, element: { attribs }, place }: HtmlImageProps) {
  const [natural, setNatural] = useState({ width: pixels(attribs.width), height: pixels(attribs.height) });
  // A named width wins over the natural one, but neither goes beyond the place. With width 600 and
  // height 300 in a place of 300, the picture is 300 by 150; if it then loads as 1200 by 900, the
  // width stays and the height becomes 225.
  const width = Math.min(pixels(attribs.width) || natural.width || place.width, place.width);
  const height = width * (natural.width && natural.height ? natural.height / natural.width : UNKNOWN_RATIO);
  const [hasFailed, setHasFailed] = useState(false);
  // Stands after both useState calls, since hooks must run in the same order on every render.
  if (hasFailed) return null;
  const { link, onPressLink, onPressImage } = place;
  // A link around the picture goes before the preview. With neither, the picture cannot be
  // pressed.
  const onPress = link && onPressLink ? () => onPressLink(link) : onPressImage && (() => onPressImage(url));
  return (
    <Touchable
      disabled={!onPress}
      onPress={onPress}
      accessible={Boolean(onPress || attribs.alt)}
      style={[styles.block, styles.image, place.text.textAlign === 'center' && styles.centred]}
    >
      <ExpoImage
        source={url}
        contentFit="contain"
        accessibilityLabel={attribs.alt ?? ''}
        style={{ width, height }}
        onError={() => setHasFailed(true)}
        onLoad={({ source }) => {
          // A load that reports no size keeps the earlier ratio.
          if (source.width && source.height) setNatural({ width: source.width, height: source.height });
        }}
      />
    </Touchable>
  );
}

function TableRow({ element, place }: { element: Element; place: Place }) {
  const cells = element.children.filter(isDrawn);
  // Three cells in a place of 300 get 100 each, less 6 of padding on either side: 88. The lower
  // bound of 1 keeps an empty row from dividing by zero.
  const width = place.width / Math.max(cells.length, 1) - 2 * CELL_PADDING;
  return (
    <View style={styles.row}>
      {cells.map((cell, index) => {
        const weight = cell.name === 'th' ? styles.tableHeading : undefined;
        return (
          <View key={index} style={styles.cell}>
            {blocks(cell.children, { ...place, width, text: { ...place.text, ...weight, ...styleOfElement(cell) } })}
          </View>
        );
      })}
    </View>
  );
}

function List({ element, place }: { element: Element; place: Place }) {
  const mark = [styles.text, { fontSize: place.fontSize, lineHeight: place.fontSize * LINE_HEIGHT }];
  return (
    <View style={styles.block}>
      {element.children.filter(isDrawn).map((item, index) => (
        <View key={index} style={styles.item}>
          <Text style={[mark, styles.mark]}>{element.name === 'ol' ? `${index + 1}.` : '•'}</Text>
          <View style={styles.itemBody}>{blocks(item.children, { ...place, width: place.width - LIST_INDENT })}</View>
        </View>
      ))}
    </View>
  );
}

function block(element: Element, key: number, place: Place): ReactNode {
  const { name, attribs, children } = element;
  if (name === 'hr') return <View key={key} style={styles.rule} />;
  if (name === 'img') {
    const url = imageAddress(attribs.src);
    return url ? <HtmlImage key={key} url={url} element={element} place={place} /> : null;
  }
  if (name === 'tr') return <TableRow key={key} element={element} place={place} />;
  if (name === 'ul' || name === 'ol') return <List key={key} element={element} place={place} />;

  const headingScale = own(HEADING_SCALE, name);
  // Scales the base size, which inner passes on unscaled; the heading's own size travels in text.
  // At 14 an h1 gets 22.4.
  const fontSize = place.fontSize * (headingScale ?? 1);
  const isQuote = name === 'blockquote';
  // The element's own style is spread last and so wins over the heading's and over what is
  // inherited.
  const inner: Place = {
    ...place,
    width: isQuote ? place.width - QUOTE_INDENT : place.width,
    keepsSpaces: place.keepsSpaces || name === 'pre',
    link: linkAddress(element) ?? place.link,
    text: {
      ...place.text,
      ...(headingScale && { fontSize, lineHeight: fontSize * 1.4, fontWeight: 'bold' }),
      ...styleOfElement(element),
    },
  };
  return (
    <View key={key} style={[BLOCKS.has(name) && styles.block, isQuote && styles.quote]}>
      {blocks(children, inner)}
    </View>
  );
}

/** Runs of inline content become one text each, between the blocks that stand among them. */
function blocks(nodes: ChildNode[], place: Place): ReactNode[] {
  const drawn: ReactNode[] = [];
  let run: ReactNode[] = [];
  const endRun = () => {
    const first = run[0];
    // Collapsed white space at the start of a run would show as an indent; in a pre it is kept.
    if (typeof first === 'string' && !place.keepsSpaces) run[0] = first.trimStart();
    // A run of nothing but white space, as between two paragraphs, draws no text and so leaves no
    // empty line.
    if (run.some((part) => typeof part !== 'string' || part.trim())) {
      const { fontSize, selectable, text } = place;
      drawn.push(
        <Text
          key={drawn.length}
          selectable={selectable}
          style={[styles.text, { fontSize, lineHeight: fontSize * LINE_HEIGHT }, text]}
        >
          {run}
        </Text>,
      );
    }
    run = [];
  };
  nodes.forEach((node, index) => {
    if (holdsBlock(node)) {
      // The run so far must be drawn before the block, or the text would land below it.
      endRun();
      drawn.push(block(node as Element, drawn.length, place));
    } else {
      const part = inline(node, index, place);
      if (part !== null) run.push(part);
    }
  });
  // Content after the last block has nothing else to end its run.
  endRun();
  return drawn;
}

/**
 * Draws HTML from the backend with the app's own views. Only known elements are drawn, so scripts, handlers and frames
 * in it never run.
 */
export function HtmlView({
  html,
  contentWidth,
  fontSize = 14,
  selectable = false,
  onPressImage,
  onPressLink,
}: HtmlViewProps) {
  // The same nodes serve drawing and the list of pictures, which is gathered anew on each press.
  const nodes = parseDocument(html).children;
  const place: Place = {
    width: contentWidth,
    fontSize,
    selectable,
    text: {},
    keepsSpaces: false,
    onPressLink,
    onPressImage: onPressImage && ((url) => onPressImage(url, imagesIn(nodes))),
  };
  return <View style={{ width: contentWidth }}>{blocks(nodes, place)}</View>;
}

const styles = StyleSheet.create({
  block: { marginBottom: 8 },
  text: { color: colors.textStrong },
  link: { color: colors.blue },
  image: { alignSelf: 'flex-start' },
  centred: { alignSelf: 'center' },
  rule: { height: StyleSheet.hairlineWidth, backgroundColor: colors.disabled, marginVertical: 10 },
  tableHeading: { fontWeight: 'bold' },
  quote: { borderLeftWidth: 3, borderLeftColor: colors.border, paddingLeft: QUOTE_INDENT - 3 },
  item: { flexDirection: 'row' },
  mark: { width: LIST_INDENT },
  itemBody: { flex: 1 },
  row: { flexDirection: 'row', borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: colors.border },
  cell: { flex: 1, padding: CELL_PADDING },
});
