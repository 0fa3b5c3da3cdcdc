/*
 * Shows the camera until it sees a code, or a text field where there is no camera, and hands the
 * result to whoever asked for the scan. The way back is a global event that carries the scan's id,
 * not a return value. First the device is checked for a camera, then the permission is requested
 * if the system still allows asking, and only then does the scanner appear. Scanned and typed
 * codes take the same path: the first one is stored, announced and followed by going back, while
 * leaving earlier announces a cancelled scan.
 */
import { CameraView, useCameraPermissions, type BarcodeType } from 'expo-camera';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, Text, TextInput, View } from 'react-native';
import { globalEvents } from '../net/globals';
import { useCtrans } from '../net/translations';
import { prepareCodeReader } from '../platform/codeReader';
import { pageStorage } from '../runtime/functions/pageStorage';
import { useInsets } from '../runtime/insets';
import { colors } from '../runtime/looks';
import { navigateBackFactory, type ScanResult, type ScreenNavigation } from '../runtime/navigate';
import { getNextScanId } from '../runtime/scanIds';
import { getScreenInfo } from '../runtime/screenInfo';
import { Touchable } from '../runtime/views/Touchable';

interface BarcodeScreenProps {
  navigation: ScreenNavigation;
  route: { params?: { scanId?: string | number; text?: string; color?: string; fontSize?: string | number } };
}

const SCANNED = 'darur:plugin-barcode:scanned';
const STORAGE_KEY = 'darur:plugin-barcode:data';
const DEFAULT_FONT_SIZE = 16;

declare global {
  interface PageStorage {
    [STORAGE_KEY]: ScanResult;
  }
}

const barcodeTypes: BarcodeType[] = ['qr', 'ean13', 'ean8', 'code39', 'code128', 'itf14', 'codabar'];
/**
 * Read once as the module loads, because the styles at the end are built from these heights at
 * that time.
 */
const { defaultHeaderHeight, statusBarHeight } = getScreenInfo();

/**
 * A lone percent sign, as in "100%", makes decodeURIComponent throw; such a text is shown as it
 * came.
 */
function decode(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

/** Nothing until it is known. */
function useHasCamera(): boolean | undefined {
  // Three states: undefined keeps the screen blank during the check, and a failed check counts as
  // no camera, so the user can still type a code.
  const [hasCamera, setHasCamera] = useState<boolean>();
  useEffect(() => {
    prepareCodeReader().then(setHasCamera, (error) => {
      console.warn('BarcodeScreen:error', error);
      setHasCamera(false);
    });
  }, []);
  return hasCamera;
}

/** Hands one code to whoever asked for it, or tells that the user has left without one. */
function useAnswer(scanId: number, leave: () => void) {
  // A ref and not a state, since the camera may report several codes before the next render, and
  // each must see at once that an answer was given.
  const isAnswered = useRef(false);
  const onUnmount = useEffectEvent(() => {
    if (!isAnswered.current) globalEvents.emit(SCANNED, { scanId, isCancelled: true } satisfies ScanResult);
  });
  // The empty list makes this cleanup run on unmount alone, so every way of leaving is covered.
  // The effect event gives it the current scanId.
  useEffect(() => () => onUnmount(), []);

  return async (type: string, data: string) => {
    if (isAnswered.current) return;
    // Set before the first await. Otherwise a second code could slip in while the first is being
    // stored, and the unmount after leave would announce a cancelled scan as well.
    isAnswered.current = true;
    console.log(`BarcodeScreen: 扫码成功，类型为 ${type}，数据为 ${data}`);
    const result: ScanResult = { type, data, scanId };
    // A failure to store is only logged, as the caller must get the code anyway. Storing comes
    // before the event, so a listener can already read the stored result.
    await pageStorage.setStorage(STORAGE_KEY, result).catch((error) => console.warn('BarcodeScreen:error', error));
    globalEvents.emit(SCANNED, result);
    leave();
  };
}

/** For a device without a camera. */
function TypedCode({ onSubmit }: { onSubmit: (code: string) => void }) {
  const { t } = useCtrans();
  const [code, setCode] = useState('');
  const submit = () => {
    // The keyboard's done key also ends up here, where the disabled button can't hold back an
    // empty code.
    if (code.trim()) onSubmit(code.trim());
  };
  return (
    <View style={styles.typed}>
      <Text style={styles.typedTitle}>{t('未检测到摄像头，请输入编码')}</Text>
      <TextInput
        autoFocus
        value={code}
        onChangeText={setCode}
        onSubmitEditing={submit}
        placeholder={t('二维码/条形码的内容')}
        placeholderTextColor={colors.textMuted}
        autoCapitalize="none"
        autoCorrect={false}
        returnKeyType="done"
        style={styles.input}
      />
      <Touchable
        accessibilityRole="button"
        disabled={!code.trim()}
        style={[styles.confirm, !code.trim() && styles.disabled]}
        onPress={submit}
      >
        <Text style={styles.confirmText}>{t('确定')}</Text>
      </Touchable>
    </View>
  );
}

export function BarcodeScreen({ navigation, route: { params = {} } }: BarcodeScreenProps) {
  const { t } = useCtrans();
  const hasCamera = useHasCamera();
  const [permission, requestPermission] = useCameraPermissions();
  // The initializer runs once, so the id stays the same over all renders and the answer matches
  // the request. A missing or unreadable scanId gives NaN, and then a new id is taken.
  const [scanId] = useState(() => {
    console.log('BarcodeScreen', params);
    return parseInt(String(params.scanId), 10) || getNextScanId();
  });
  const foot = [styles.bottom, { paddingBottom: 30 + useInsets().bottom }];
  const goBack = navigateBackFactory(() => navigation);
  const answer = useAnswer(scanId, goBack);

  // The system asks again after a permission for this time only.
  const canAsk = Boolean(hasCamera && permission && !permission.granted && permission.canAskAgain);
  // Turns true when the request has ended, whether it was granted, refused or failed, so that the
  // notice stops saying that it is still asking.
  const [isAnswered, setIsAnswered] = useState(false);
  useEffect(() => {
    // After a refusal that may be asked again canAsk stays true, so the effect does not run anew
    // and the user is not asked in a loop.
    if (!canAsk) return;
    requestPermission()
      .catch((error) => console.warn('BarcodeScreen:error', error))
      .finally(() => setIsAnswered(true));
  }, [canAsk, requestPermission]);
  const isAsking = !permission || (canAsk && !isAnswered);

  if (hasCamera === undefined) return <View style={styles.root} />;
  // Without a camera the permission doesn't matter, and the text field below is shown whatever its
  // state.
  if (hasCamera && !permission?.granted) {
    return (
      <View style={[styles.root, foot]}>
        <Text style={styles.notice}>{t(isAsking ? '正在请求使用摄像头扫码权限' : '请授予使用摄像头扫码权限')}</Text>
      </View>
    );
  }
  // The colour may come encoded, since a bare # would cut off a URL: "%23ff0000" becomes
  // "#ff0000".
  const color = params.color ? decode(params.color) : colors.white;
  // parseInt drops a unit, so "20px" gives 20; a missing or unreadable size, or 0, falls back to
  // 16.
  const fontSize = parseInt(String(params.fontSize), 10) || DEFAULT_FONT_SIZE;
  return (
    <View style={styles.root}>
      {hasCamera ? (
        <>
          <CameraView
            style={StyleSheet.absoluteFill}
            barcodeScannerSettings={{ barcodeTypes }}
            onBarcodeScanned={({ type, data }) => void answer(type, data)}
          />
          <Text style={[styles.prompt, { color, fontSize }]}>
            {decode(params.text || t('请对准二维码/条形码扫描'))}
          </Text>
        </>
      ) : (
        <TypedCode onSubmit={(code) => void answer('typed', code)} />
      )}
      <View style={foot} pointerEvents="box-none">
        <Touchable accessibilityRole="button" style={styles.back} onPress={goBack}>
          <Text style={styles.backText}>{t('返回')}</Text>
        </Touchable>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  root: { flex: 1, backgroundColor: colors.black },
  prompt: {
    position: 'absolute',
    left: 20,
    right: 20,
    top: 30 + defaultHeaderHeight + statusBarHeight,
    textAlign: 'center',
  },
  bottom: { flex: 1, alignItems: 'center', justifyContent: 'flex-end' },
  notice: { fontSize: 16, color: colors.white },
  back: {
    width: 200,
    height: 48,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.white,
  },
  backText: { fontSize: 16, color: colors.black },
  typed: { paddingHorizontal: 24, paddingTop: 30 + defaultHeaderHeight + statusBarHeight, gap: 16 },
  typedTitle: { fontSize: 16, color: colors.white, textAlign: 'center' },
  input: {
    height: 48,
    paddingHorizontal: 14,
    borderRadius: 10,
    fontSize: 16,
    color: colors.text,
    backgroundColor: colors.white,
  },
  confirm: {
    height: 48,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.accent,
  },
  disabled: { opacity: 0.4 },
  confirmText: { fontSize: 16, fontWeight: 'bold', color: colors.white },
});
