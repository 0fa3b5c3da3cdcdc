import { useState } from 'react';
import { ScrollView } from 'react-native';
import { MMKV_KEYS_APP, MMKV_KEYS_LOGIN } from '../../config/keys';
import { deleteLoginData } from '../../net/installation';
import { exitApp } from '../../platform/exitApp';
import { MMKVS } from '../../platform/fastStore';
import { pageStorage } from '../../runtime/functions/pageStorage';
import { showModal } from '../../runtime/showModal';
import { Bar, BarButton, BarText } from './Bar';
import { CopiedText } from './CopiedText';
import { formatUnknown } from './format';

/** Stored JSON is shown as what it stands for, so that its secrets can be masked by their names. */
function readEntry(key: string): unknown {
  const text = MMKVS.getString(key);
  try {
    return JSON.parse(text ?? '');
  } catch {
    return text;
  }
}

const readAll = (keys: Record<string, string>) =>
  Object.fromEntries(Object.entries(keys).map(([name, key]) => [name, readEntry(key)]));

async function resetLogin() {
  const { confirm } = await showModal({
    title: '提示',
    content: '确定要重置登录信息吗？重置后需要重新打开 App 登录，是否继续？',
    confirmText: '立即退出',
  });
  if (!confirm) return;
  deleteLoginData();
  // The app must not end before the person's entries are gone, and this waits for that.
  await pageStorage.getStorageInfo();
  exitApp();
}

export function ZconsoleStorage() {
  const [rows] = useState(() => [
    ['应用存储: ', formatUnknown(readAll(MMKV_KEYS_APP))],
    ['登录存储: ', formatUnknown(readAll(MMKV_KEYS_LOGIN))],
    ['keys: ', formatUnknown(MMKVS.getAllKeys())],
  ]);
  return (
    <>
      <Bar>
        <BarText>长按可复制</BarText>
        <BarButton title="重置登录" onPress={() => void resetLogin()} />
      </Bar>
      <ScrollView>
        {rows.map(([caption, value]) => (
          <CopiedText key={caption} text={caption + value} copied={value} />
        ))}
      </ScrollView>
    </>
  );
}
