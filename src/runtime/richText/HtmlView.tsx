import { Image as ExpoImage } from 'expo-image';
import type { ChildNode, Element } from 'domhandler';
import { parseDocument } from 'htmlparser2';
import { useMemo, useState, type ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View, type TextStyle } from 'react-native';
import { qiniu } from '../filters';
import { inlineStyleOf } from './inlineStyle';

export interface HtmlViewProps {
  html: string;
  contentWidth: number;
  fontSize?: number;
  selectable?: boolean;
  onPressImage?: (url: string) => void;
  onPressLink?: (url: string) => void;
}

type Drawing = Required<Pick<HtmlViewProps, 'contentWidth' | 'fontSize' | 'selectable'>> &
  Pick<HtmlViewProps, 'onPressImage' | 'onPressLink'>;

const SILENT = new Set(['script', 'style', 'head', 'iframe', 'object', 'embed', 'template', 'noscript', 'form', 'svg']);
const BLOCKS = new Set(
  'p div section article header footer h1 h2 h3 h4 h5 h6 ul ol li blockquote pre hr table thead tbody tr td th figure img video body html'.split(
    ' ',
  ),
);
const HEADING_SCALE: Record<string, number> = { h1: 1.6, h2: 1.35, h3: 1.15, h4: 1.05, h5: 1, h6: 0.95 };

const inlineStyles: Record<string, TextStyle> = {
  b: { fontWeight: 'bold' },
  strong: { fontWeight: 'bold' },
  i: { fontStyle: 'italic' },
  em: { fontStyle: 'italic' },
  u: { textDecorationLine: 'underline' },
  s: { textDecorationLine: 'line-through' },
  del: { textDecorationLine: 'line-through' },
  a: { color: '#2196F3' },
};

const isElement = (node: ChildNode): node is Element =>
  node.type === 'tag' || node.type === 'script' || node.type === 'style';
const holdsBlock = (node: ChildNode): boolean =>
  isElement(node) && !SILENT.has(node.name) && (BLOCKS.has(node.name) || node.children.some(holdsBlock));

/** Only addresses that a reader can mean; "javascript:" and the like open nothing. */
const safeLink = (href?: string) => (href && /^(https?:|tel:|mailto:)/i.test(href.trim()) ? href.trim() : undefined);

function inline(node: ChildNode, key: number, drawing: Drawing): ReactNode {
  if (node.type === 'text') return node.data.replace(/\s+/g, ' ');
  if (!isElement(node) || SILENT.has(node.name)) return null;
  if (node.name === 'br') return '\n';
  const link = node.name === 'a' ? safeLink(node.attribs.href) : undefined;
  return (
    <Text
      key={key}
      style={[inlineStyles[node.name], inlineStyleOf(node.attribs.style)]}
      accessibilityRole={link ? 'link' : undefined}
      onPress={link && drawing.onPressLink ? () => drawing.onPressLink?.(link) : undefined}
    >
      {node.children.map((child, index) => inline(child, index, drawing))}
    </Text>
  );
}

function HtmlImage({ url, drawing }: { url: string; drawing: Drawing }) {
  const [size, setSize] = useState({ width: drawing.contentWidth, height: drawing.contentWidth * 0.6 });
  return (
    <Pressable disabled={!drawing.onPressImage} onPress={() => drawing.onPressImage?.(url)} style={styles.block}>
      <ExpoImage
        source={url}
        contentFit="contain"
        style={size}
        onLoad={({ source }) => {
          const width = Math.min(source.width || drawing.contentWidth, drawing.contentWidth);
          if (source.width) setSize({ width, height: (width * source.height) / source.width });
        }}
      />
    </Pressable>
  );
}

function block(node: Element, key: number, drawing: Drawing): ReactNode {
  const { name, attribs, children } = node;
  if (name === 'hr') return <View key={key} style={styles.rule} />;
  if (name === 'img') {
    const url = qiniu(attribs.src);
    return url && /^(https?:|data:image\/)/.test(url) ? <HtmlImage key={key} url={url} drawing={drawing} /> : null;
  }
  const style = inlineStyleOf(attribs.style);
  if (name === 'tr') {
    return (
      <View key={key} style={styles.tableRow}>
        {children.filter(isElement).map((cell, index) => (
          <View key={index} style={styles.cell}>
            {blocks(cell.children, drawing, [
              cell.name === 'th' && { fontWeight: 'bold' },
              inlineStyleOf(cell.attribs.style),
            ])}
          </View>
        ))}
      </View>
    );
  }
  if (name === 'ul' || name === 'ol') {
    return (
      <View key={key} style={styles.block}>
        {children.filter(isElement).map((item, index) => (
          <View key={index} style={styles.listItem}>
            <Text style={[styles.mark, { fontSize: drawing.fontSize }]}>{name === 'ol' ? `${index + 1}.` : '•'}</Text>
            <View style={styles.itemBody}>{blocks(item.children, drawing)}</View>
          </View>
        ))}
      </View>
    );
  }
  const scale = HEADING_SCALE[name];
  const headingStyle = scale
    ? { fontSize: drawing.fontSize * scale, lineHeight: drawing.fontSize * scale * 1.5, fontWeight: 'bold' as const }
    : null;
  return (
    <View key={key} style={[styles.block, name === 'blockquote' && styles.quote]}>
      {blocks(children, drawing, [headingStyle, style])}
    </View>
  );
}

/** Runs of inline content become one text each, between the blocks that stand among them. */
function blocks(nodes: ChildNode[], drawing: Drawing, textStyle?: any): ReactNode[] {
  const drawn: ReactNode[] = [];
  let run: ReactNode[] = [];
  const endRun = () => {
    if (run.some((part) => typeof part !== 'string' || part.trim())) {
      drawn.push(
        <Text
          key={drawn.length}
          selectable={drawing.selectable}
          style={[styles.text, { fontSize: drawing.fontSize, lineHeight: drawing.fontSize * 1.6 }, textStyle]}
        >
          {run}
        </Text>,
      );
    }
    run = [];
  };
  nodes.forEach((node, index) => {
    if (isElement(node) && SILENT.has(node.name)) return;
    if (!holdsBlock(node)) {
      run.push(inline(node, index, drawing));
      return;
    }
    endRun();
    drawn.push(block(node as Element, drawn.length, drawing));
  });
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
  const nodes = useMemo(() => parseDocument(html).children as ChildNode[], [html]);
  return (
    <View style={{ width: contentWidth }}>
      {blocks(nodes, { contentWidth, fontSize, selectable, onPressImage, onPressLink })}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { marginBottom: 8 },
  text: { color: '#333' },
  rule: { height: StyleSheet.hairlineWidth, backgroundColor: '#ccc', marginVertical: 10 },
  quote: { borderLeftWidth: 3, borderLeftColor: '#ddd', paddingLeft: 10 },
  listItem: { flexDirection: 'row', gap: 8 },
  mark: { color: '#333', lineHeight: 22 },
  itemBody: { flex: 1 },
  tableRow: { flexDirection: 'row', borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: '#ddd' },
  cell: { flex: 1, padding: 6 },
});
