import { useEffect, useState, type ComponentType } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';
import { useCtrans } from '../net/translations';
import { ComNavBar } from '../runtime/ComNavBar';
import type { PageScreen, PageScreenProps } from '../runtime/definePage';
import { PlainPage } from './PlainPage';
import { pageRegistry } from './registry';
import { webPages } from './webPages';

const loadedPages = new Map<string, PageScreen>();
const screens = new Map<string, ComponentType<any>>();

const loaderOf = (slug: string) => pageRegistry[slug] ?? webPages[slug];

async function loadPage(slug: string): Promise<PageScreen> {
  const { default: screen } = await loaderOf(slug)!();
  loadedPages.set(slug, screen);
  return screen;
}

function createScreen(slug: string): ComponentType<any> {
  function LoadedScreen(props: PageScreenProps) {
    const [Page, setPage] = useState<PageScreen | undefined>(() => loadedPages.get(slug));
    const [attempt, setAttempt] = useState(0);
    const [hasFailed, setHasFailed] = useState(false);
    useEffect(() => {
      if (Page) return;
      loadPage(slug).then(
        (screen) => setPage(() => screen),
        (error) => {
          console.warn('loadPage:error', slug, error);
          setHasFailed(true);
        },
      );
    }, [Page, attempt]);
    if (Page) return <Page {...props} />;
    const retry = () => {
      setHasFailed(false);
      setAttempt(attempt + 1);
    };
    return <WaitingPage hasFailed={hasFailed} onRetry={retry} />;
  }
  return LoadedScreen;
}

function WaitingPage({ hasFailed, onRetry }: { hasFailed: boolean; onRetry: () => void }) {
  const { t } = useCtrans();
  return (
    <View style={styles.root}>
      <ComNavBar />
      <View style={styles.body}>
        {hasFailed ? (
          <Pressable accessibilityRole="button" style={styles.retry} onPress={onRetry}>
            <Text style={styles.text}>{t('页面加载失败，点击重试')}</Text>
          </Pressable>
        ) : (
          <ActivityIndicator color="#ccc" />
        )}
      </View>
    </View>
  );
}

/** The screen of a slug: its page, loaded when first opened, or a plain one while the slug has none. */
export function screenOf(slug: string): ComponentType<any> {
  const known = screens.get(slug);
  if (known) return known;
  const screen = loaderOf(slug) ? createScreen(slug) : PlainPage;
  screens.set(slug, screen);
  return screen;
}

const styles = StyleSheet.create({
  root: { flex: 1, backgroundColor: '#fff' },
  body: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  retry: { padding: 20 },
  text: { fontSize: 14, color: '#666' },
});
