/*
 * Builds gallery samples of a tab bar with text ids, with number ids, and with a value of another
 * type than its ids. In that last mode the ids are 0 and 1 while value is '1', so a strict
 * comparison would match neither tab.
 */
import type { TextStyle } from 'react-native';
import { TabBar } from '../../TabBar';
import { sampleOf } from '../sampleOf';

const look = {
  activeTextStyle: { color: '#ff6600', fontWeight: 'bold' },
  lineStyle: { position: 'absolute', bottom: 0, width: 40, height: 2, backgroundColor: '#ff6600' },
} satisfies Record<string, TextStyle>;

export const tabBar = sampleOf(TabBar<string | number>, {
  title: '标签栏',
  kind: 'Zorbelc168611',
  modes: {
    两项: {
      ...look,
      value: 'main',
      tabs: [
        { id: 'main', name: '综合' },
        { id: 'config', name: '参数配置' },
      ],
    },
    五项: {
      ...look,
      value: 2,
      tabs: ['全部', '待付款', '待发货', '已发货', '已完成'].map((name, id) => ({ id, name })),
    },
    类型不同的编号: { ...look, value: '1', tabs: ['甲', '乙'].map((name, id) => ({ id, name })) },
  },
});
