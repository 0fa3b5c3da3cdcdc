/*
 * Shows the stored log records in a virtual list, under a bar with their count. Records come
 * through `useFollowedList`, and each is formatted only when its row is drawn.
 */
import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { useRef } from 'react';
import { clearLogs, getLogs, type LogRecord } from '../../net/logStore';
import { Bar, BarButton, BarText } from './Bar';
import { CopiedText } from './CopiedText';
import { formatLogToObject } from './format';
import { useFollowedList } from './useFollowedList';

export function ZconsoleLog() {
  const logs = useFollowedList('log', getLogs);
  // Gives the bar's button a handle for scrolling; it is null until the list is mounted.
  const list = useRef<FlashListRef<LogRecord>>(null);
  return (
    <>
      <Bar>
        <BarText>共 {logs.length} 条日志</BarText>
        <BarButton title="清空全部" onPress={clearLogs} />
        <BarButton title="返回底部" onPress={() => void list.current?.scrollToEnd({ animated: true })} />
      </Bar>
      <FlashList
        ref={list}
        data={logs}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <CopiedText {...formatLogToObject(item)} />}
      />
    </>
  );
}
