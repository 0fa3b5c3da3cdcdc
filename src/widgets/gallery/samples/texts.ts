/*
 * Builds gallery samples for three widgets that show data as text: a filled-in template, a
 * countdown and a logistics trace. The modes cover the plain case and the awkward ones, such as a
 * template whose value is null or a date that has passed.
 */
import type { ViewStyle } from 'react-native';
import { Countdown } from '../../Countdown';
import { LogisticsTrace } from '../../LogisticsTrace';
import { TemplateText } from '../../TemplateText';
import { localDate } from '../../base/dateTimeText';
import { sampleOf } from '../sampleOf';

export const templateText = sampleOf(TemplateText, {
  title: '模板文字',
  kind: 'Zorbelc179553',
  modes: {
    数量: { template: '共${t1}件', t1: 3 },
    嵌套: { template: '${t1.name}（${t2[0]}）', t1: { name: '李四' }, t2: ['上海'] },
    缺少的值: { template: '回复：${t1.name}', t1: null },
  },
});

/**
 * Takes the day that lies the given number of 24-hour steps from now and sets its last second. It
 * runs when the module loads, so an app left open past midnight keeps the dates it had.
 */
const inDays = (days: number) => `${localDate(new Date(Date.now() + days * 24 * 60 * 60 * 1000))}T23:59:59.000`;
const look = {
  prefix: '还剩 ',
  daySurfix: '天',
  hourSurfix: '时',
  minuteSurfix: '分',
  secondSurfix: '秒',
  containerStyle: { flexDirection: 'row' } satisfies ViewStyle,
};

export const countdown = sampleOf(Countdown, {
  title: '倒计时',
  kind: 'Zorbelc399886',
  modes: {
    今天: { ...look, date: inDays(0) },
    三天后: { ...look, date: inDays(3) },
    已过: { ...look, date: '2020-01-01T00:00:00' },
  },
});

export const logisticsTrace = sampleOf(LogisticsTrace, {
  title: '物流轨迹',
  kind: 'Zorbelc314743',
  modes: {
    已知轨迹: {
      trace: [
        { AcceptTime: '2024-05-01 10:12:00', AcceptStation: '快件已揽收' },
        { AcceptTime: '2024-05-02 08:40:00', AcceptStation: '快件正在派送' },
      ],
    },
  },
});
