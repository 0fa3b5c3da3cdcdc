/*
 * Lists facts on the app, its release, screen, system and base settings as texts that can be
 * copied. The rows are built once per mounting, below a line that tells the page mode.
 */
import { useState } from 'react';
import { ScrollView } from 'react-native';
import { appConfigBase, asyncGetRootUrl, getReleaseInfo } from '../../config/appConfig';
import { getSystemInfoSync } from '../../platform/device';
import { colors } from '../../runtime/looks';
import { getScreenInfo } from '../../runtime/screenInfo';
import { CopiedText } from './CopiedText';
import { formatUnknown } from './format';

function readRows(): string[] {
  const { rootUrl, baseUrl, zorbelOnly, tabbarEnable, tabbar, zstoreState } = appConfigBase;
  return [
    `根链接: ${asyncGetRootUrl()}`,
    `版本信息: ${formatUnknown(getReleaseInfo())}`,
    `屏幕信息: ${formatUnknown(getScreenInfo())}`,
    `系统信息: ${formatUnknown(getSystemInfoSync())}`,
    `基础配置: ${formatUnknown({ zorbelOnly, rootUrl, baseUrl, tabbarEnable, tabbar, zstoreState })}`,
  ];
}

/**
 * Worked out once as the module loads. The first form has no colour, so `CopiedText` uses its
 * default.
 */
const mode = appConfigBase.zorbelOnly
  ? { text: '模式: Zorbel 高性能模式' }
  : {
      text: '模式: 当前 App 属于 Zorbel 和旧版页面混合模式，可以删除旧版页面或者在项目设置中开启只保留 Zorbel 页面',
      color: colors.danger,
    };

export function ZconsoleAbout() {
  // The function itself is passed, so React calls it on the first render only; later changes show
  // after the tab is opened again.
  const [rows] = useState(readRows);
  return (
    <ScrollView>
      <CopiedText {...mode} />
      {rows.map((text, index) => (
        <CopiedText key={index} text={text} />
      ))}
    </ScrollView>
  );
}
