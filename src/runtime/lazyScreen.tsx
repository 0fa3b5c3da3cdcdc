import { useEffect, useState, type ComponentType } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { useCtrans } from '../net/translations';
import { openNewVersion } from '../platform/newVersion';
import { ComNavBar } from './ComNavBar';
import { colors } from './looks';
import { Touchable } from './views/Touchable';

interface LazyScreenOptions {
  /** For a screen under the navigator's own header, which needs no other while it loads. */
  hiddenHeader?: boolean;
}

export type LazyScreen<Props extends object> = ComponentType<Props> & {
  /** Fetches the module before the screen is opened. */
  preload: () => Promise<ComponentType<Props>>;
};

/** A screen whose module is loaded when it is first opened; a failure offers another try. */
export function lazyScreen<Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  { hiddenHeader = false }: LazyScreenOptions = {},
): LazyScreen<Props> {
  let loaded: ComponentType<Props> | undefined;

  async function preload() {
    loaded ??= await load();
    return loaded;
  }

  function LazyScreen(props: Props) {
    const [Screen, setScreen] = useState<ComponentType<Props> | undefined>(() => loaded);
    const [attempt, setAttempt] = useState(0);
    const [hasFailed, setHasFailed] = useState(false);
    useEffect(() => {
      if (Screen) return;
      const leaving = new AbortController();
      preload().then(
        (screen) => setScreen(() => screen),
        async (error) => {
          console.warn('loadPage:error', error);
          const beginsAnew = attempt > 0 && (await openNewVersion(leaving.signal));
          if (!beginsAnew) setHasFailed(true);
        },
      );
      return () => leaving.abort();
    }, [Screen, attempt]);
    if (Screen) return <Screen {...props} />;
    const retry = () => {
      setHasFailed(false);
      setAttempt(attempt + 1);
    };
    return <WaitingScreen hasFailed={hasFailed} hiddenHeader={hiddenHeader} onRetry={retry} />;
  }
  return Object.assign(LazyScreen, { preload });
}

interface WaitingScreenProps {
  hasFailed: boolean;
  /** What is said of the failure. */
  failure?: string;
  hiddenHeader?: boolean;
  onRetry: () => void;
}

/** Stands in the place of a screen that is on its way, or could not be had. */
export function WaitingScreen({
  hasFailed,
  failure = '页面加载失败，点击重试',
  hiddenHeader,
  onRetry,
}: WaitingScreenProps) {
  const { t } = useCtrans();
  return (
    <View style={styles.root}>
      {!hiddenHeader && <ComNavBar />}
      <View style={styles.body}>
        {hasFailed ? (
          <Touchable accessibilityRole="button" style={styles.retry} onPress={onRetry}>
            <Text style={styles.text}>{t(failure)}</Text>
          </Touchable>
        ) : (
          <ActivityIndicator color={colors.disabled} />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  root: { flex: 1, backgroundColor: colors.white },
  body: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  retry: { padding: 20 },
  text: { fontSize: 14, color: colors.textSecondary },
});
