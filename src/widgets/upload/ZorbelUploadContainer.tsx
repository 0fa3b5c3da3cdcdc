/*
 * Turns a press on its children into picked files, sends them, and covers the children with the
 * progress or the failure. The state lives in a `TileUploads` object made once for each mounted
 * tile; the view observes its `progress`, and the handlers are put into it after each drawing.
 * While the tile is mounted, `tilesOf` lists the object under its page. After a failure a press
 * first asks what to do; otherwise it goes straight to `pickFiles` and then to `send`.
 */
import { useActionSheet } from '@expo/react-native-action-sheet';
import { use, useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useCtrans } from '../../net/translations';
import { useInsets } from '../../runtime/insets';
import { colors } from '../../runtime/looks';
import { useObserved } from '../../runtime/observable';
import { PageContext } from '../../runtime/pageContext';
import { spoken } from '../../runtime/phrase';
import { ZorbelcText, ZorbelcView } from '../../runtime/views';
import { afterQuickTaps } from '../../runtime/views/steadyTap';
import { FieldLabel } from '../FieldRow';
import { pickFiles, type PickOptions } from './pickFiles';
import type { UploadHandlers } from './sendFiles';
import { createTileUploads, tilesOf, type TileUploads } from './tileUploads';

export interface ZorbelUploadContainerProps extends PickOptions, UploadHandlers {
  /** The field's value, which pages pass along; what is shown of it are the children. */
  value?: unknown;
  containerStyle?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
  /** Told as soon as files have been picked, which may be long before they arrive. */
  onPick?: () => void;
  children?: ReactNode;
}

/**
 * `pick` and the sheet's button indexes go by these places: 0 sends again, 1 picks anew, 2
 * removes, 3 cancels. A new line in between shifts them.
 */
const RETRY_OPTIONS = ['重新上传', '重新选择', '移除', '取消'];

/** The uploads of this tile, known to the page for as long as it shows the tile. */
function useTileUploads(props: ZorbelUploadContainerProps): TileUploads {
  const page = use(PageContext)?.vyk;
  const label = use(FieldLabel);
  const { t } = useCtrans();
  const name = props.accessibilityLabel ?? label ?? t('图片');
  const [uploads] = useState(createTileUploads);
  // There is no dependency list, so this runs after each drawing and a file on its way answers to
  // the newest handlers.
  useEffect(() => uploads.setHandlers({ ...props, name, tell: page?.alert }));
  useEffect(() => {
    if (!page) return;
    tilesOf(page).add(uploads);
    // Taking the tile off the page's set does not stop an upload that is still running.
    return () => void tilesOf(page).delete(uploads);
  }, [page, uploads]);
  return uploads;
}

/** Lets the user pick files by a press and uploads them. What did not arrive can be sent again without a new pick. */
export function ZorbelUploadContainer(props: ZorbelUploadContainerProps) {
  const { containerStyle, accessibilityLabel, children } = props;
  const { showActionSheetWithOptions } = useActionSheet();
  const { t } = useCtrans();
  const page = use(PageContext)?.vyk;
  const uploads = useTileUploads(props);
  const { shares, unsent } = useObserved(uploads.progress);
  // In a window of its own it also lies above a dialog that calls for it.
  const sheetLook = { useModal: true, containerStyle: { paddingBottom: useInsets().bottom } };
  const running = Object.values(shares);
  // While another press is still uploading, a failure stays hidden and a press picks further files
  // instead of asking.
  const hasFailed = running.length === 0 && unsent.length > 0;

  async function pick() {
    // `pickFiles` gets this function too, so its sheet is translated, held back after quick taps
    // and laid out like the one for a retry.
    const show: typeof showActionSheetWithOptions = ({ options, ...rest }, callback) =>
      void afterQuickTaps(() =>
        showActionSheetWithOptions({ ...rest, ...sheetLook, options: options.map(t) }, callback),
      );
    const choice = await new Promise<number | undefined>((resolve) => {
      if (!hasFailed) resolve(1);
      else show({ options: RETRY_OPTIONS, cancelButtonIndex: 3, destructiveButtonIndex: 2 }, resolve);
    });
    if (choice === 0) return uploads.sendAgain();
    if (choice === 2) return uploads.giveUp();
    // Cancelling (3) and a sheet closed without a choice (undefined) both end here and keep the
    // failed files.
    if (choice !== 1) return;
    const files = await pickFiles({ ...props, ask: page?.showModal }, show);
    if (files.length === 0) return;
    props.onPick?.();
    // The failed files are dropped this late because a cancelled pick, which has returned above,
    // must leave them for another try.
    if (hasFailed) uploads.giveUp();
    await uploads.send(files);
  }
  const press = () => pick().catch((error) => console.warn('pickFiles:error', error));

  // The mean over the running presses: 0.5 and 0.25 give 0.375, shown as 37% with a bar of 37.5%.
  // The 1 avoids a division by zero when nothing runs.
  const share = running.reduce((sum, part) => sum + part, 0) / (running.length || 1);
  const failure = hasFailed && t('上传失败\n点按重试');
  return (
    <ZorbelcView
      style={containerStyle}
      accessibilityLabel={accessibilityLabel && spoken(t, accessibilityLabel, failure)}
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
      {failure && (
        <View style={styles.cover}>
          <ZorbelcText style={styles.text} accessibilityLiveRegion="polite">
            {failure}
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
