import { useActionSheet } from '@expo/react-native-action-sheet';
import { useEffect, useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useCtrans } from '../../net/translations';
import { useInsets } from '../../runtime/insets';
import { colors } from '../../runtime/looks';
import { ZorbelcText, ZorbelcView } from '../../runtime/views';
import { pickFiles, type PickedFile, type PickOptions } from './pickFiles';
import { sendFiles, type UploadHandlers } from './sendFiles';

export interface ZorbelUploadContainerProps extends PickOptions, UploadHandlers {
  /** The field's value, which pages pass along; what is shown of it are the children. */
  value?: unknown;
  containerStyle?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
  children?: ReactNode;
}

const RETRY_OPTIONS = ['重新上传', '重新选择', '取消'];

/** Lets the user pick files by a press and uploads them. What did not arrive can be sent again without a new pick. */
export function ZorbelUploadContainer(props: ZorbelUploadContainerProps) {
  const { containerStyle, accessibilityLabel, children } = props;
  const { showActionSheetWithOptions } = useActionSheet();
  const { t } = useCtrans();
  const { left, right, bottom } = useInsets();
  const sheetStyle = { paddingLeft: left, paddingRight: right, paddingBottom: bottom };
  /** The share sent of each press that is still uploading. */
  const [shares, setShares] = useState<Record<number, number>>({});
  const [unsent, setUnsent] = useState<PickedFile[]>([]);
  const lastRun = useRef(0);
  const newest = useRef(props);
  useEffect(() => {
    newest.current = props;
  });

  async function send(files: PickedFile[]) {
    const run = ++lastRun.current;
    setUnsent([]);
    const showShare = (share: number) => setShares((known) => ({ ...known, [run]: share }));
    try {
      const failed = await sendFiles(files, () => newest.current, showShare);
      setUnsent((known) => [...known, ...failed]);
    } finally {
      setShares(({ [run]: _ended, ...others }) => others);
    }
  }

  async function pick() {
    const show: typeof showActionSheetWithOptions = ({ options, ...rest }, callback) =>
      showActionSheetWithOptions({ ...rest, options: options.map(t), containerStyle: sheetStyle }, callback);
    const choice = await new Promise<number | undefined>((resolve) => {
      if (unsent.length === 0) resolve(1);
      else show({ options: RETRY_OPTIONS, cancelButtonIndex: 2 }, resolve);
    });
    if (choice === 0) return send(unsent);
    if (choice !== 1) return;
    const files = await pickFiles(props, show);
    if (files.length > 0) await send(files);
  }
  const press = () => pick().catch((error) => console.warn('pickFiles:error', error));

  const running = Object.values(shares);
  const share = running.reduce((sum, part) => sum + part, 0) / (running.length || 1);
  return (
    <ZorbelcView
      style={containerStyle}
      accessibilityLabel={accessibilityLabel}
      aria-busy={running.length > 0}
      onClick={press}
    >
      {children}
      {running.length > 0 && (
        <View style={styles.cover}>
          <ZorbelcText
            style={styles.text}
            accessibilityLiveRegion="polite"
          >{`${Math.floor(share * 100)}%`}</ZorbelcText>
          <View style={[styles.bar, { width: `${share * 100}%` }]} />
        </View>
      )}
      {running.length === 0 && unsent.length > 0 && (
        <View style={styles.cover}>
          <ZorbelcText style={styles.text} accessibilityLiveRegion="polite">
            {t('上传失败\n点按重试')}
          </ZorbelcText>
        </View>
      )}
    </ZorbelcView>
  );
}

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255, 245, 238, 0.95)',
  },
  text: { fontSize: 12, lineHeight: 16, textAlign: 'center', color: colors.accent },
  bar: { position: 'absolute', left: 0, bottom: 0, height: 2, borderRadius: 1, backgroundColor: colors.accent },
});
