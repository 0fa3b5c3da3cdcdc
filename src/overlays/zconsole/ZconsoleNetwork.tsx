/*
 * Shows recorded network requests as rows that open to reveal headers and bodies.
 * `ZconsoleNetwork` gets the records from `useFollowedList` and keeps the id of the open row,
 * while `Row` formats one record and reports presses. The bar above exports, clears, collapses or
 * scrolls the list.
 */
import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { clearNetlogs, getNetlogs, type NetlogRecord } from '../../net/netlog';
import { colors } from '../../runtime/looks';
import { Touchable } from '../../runtime/views/Touchable';
import { Bar, BarButton, BarText } from './Bar';
import { CopiedText } from './CopiedText';
import { exportNetlogs } from './exportNetlogs';
import { formatNetlogToObject } from './format';
import { useFollowedList } from './useFollowedList';

interface RowProps {
  record: NetlogRecord;
  /**
   * Decided by the parent, so that opening one row can close another.
   */
  isExpanded: boolean;
  onPress: () => void;
}

function Row({ record, isExpanded, onPress }: RowProps) {
  const { id, state, status, took, url } = record;
  // The formatter is told whether the row is open, and its colour is used for the status and for
  // the opened texts alike.
  const { color, dateDisplay, ...texts } = formatNetlogToObject(record, isExpanded);
  const { headersDisplay, bodyDisplay, responseHeadersDisplay, responseDisplay } = texts;
  // The whole request as one text with blank lines between its parts. Each of the four opened
  // texts copies this, not just its own part.
  const copied = [dateDisplay, url, headersDisplay, bodyDisplay, responseHeadersDisplay, responseDisplay].join('\n\n');
  return (
    <View style={[styles.row, isExpanded && styles.expanded]}>
      <Touchable accessibilityRole="button" aria-expanded={isExpanded} onPress={onPress}>
        <View style={styles.head}>
          <Text style={[styles.text, styles.id]}>{id}</Text>
          <Text style={styles.text}>{dateDisplay}</Text>
          <Text style={[styles.text, { color }]}>{`${state}:${status}`}</Text>
          <Text style={styles.text}>{took}ms</Text>
          <Text style={[styles.text, styles.toggle]}>{isExpanded ? '收起' : '展开'}</Text>
        </View>
        <Text style={[styles.text, styles.url]}>{url}</Text>
      </Touchable>
      {isExpanded &&
        [
          `请求头: ${headersDisplay}`,
          `请求体: ${bodyDisplay}`,
          `返回头: ${responseHeadersDisplay}`,
          `返回内容: ${responseDisplay}`,
        ].map((text, index) => <CopiedText key={index} color={color} text={text} copied={copied} />)}
    </View>
  );
}

export function ZconsoleNetwork() {
  const records = useFollowedList('network', getNetlogs);
  const list = useRef<FlashListRef<NetlogRecord>>(null);
  // A single id means that at most one row is open, and null means none. It also goes to the list
  // as `extraData`, because opening a row leaves the records unchanged and the list would
  // otherwise have no reason to draw its rows again.
  const [expandedId, setExpandedId] = useState<number | null>(null);
  return (
    <>
      <Bar>
        <BarText>共 {records.length} 条网络请求</BarText>
        <BarButton title="导出" onPress={() => void exportNetlogs()} />
        <BarButton title="清空全部" onPress={clearNetlogs} />
        <BarButton title="全部收起" onPress={() => setExpandedId(null)} />
        <BarButton title="返回底部" onPress={() => void list.current?.scrollToEnd({ animated: true })} />
      </Bar>
      <FlashList
        ref={list}
        data={records}
        extraData={expandedId}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => (
          <Row
            record={item}
            isExpanded={item.id === expandedId}
            onPress={() => setExpandedId(item.id === expandedId ? null : item.id)}
          />
        )}
      />
    </>
  );
}

/**
 * `Row` puts `text` first in its style arrays, so the colours of `url` and `toggle` win over the
 * common one.
 */
const styles = StyleSheet.create({
  row: { paddingVertical: 8, borderBottomWidth: StyleSheet.hairlineWidth, borderColor: colors.divider },
  expanded: { backgroundColor: colors.pageLight },
  head: { flexDirection: 'row', gap: 8, paddingHorizontal: 10 },
  text: { fontSize: 12, lineHeight: 17, color: colors.textStrong },
  id: { fontWeight: 'bold' },
  toggle: { marginLeft: 'auto', color: colors.blue },
  url: { paddingHorizontal: 10, color: colors.textSecondary },
});
