/*
 * Catches what is thrown while its children are drawn and shows a report instead. The boundary
 * keeps the error in its state and passes it to the fallback that its user supplies; PageErrorView
 * draws such a report from a slug and an error. Nothing here clears the state, so the fallback
 * stays until the boundary is mounted anew. As with any React boundary, errors in event handlers
 * or promises don't reach it.
 */
import { Component, type ReactNode } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { useCtrans } from '../net/translations';
import { ComNavBar } from './ComNavBar';
import { colors } from './looks';

interface Props {
  fallback: (failure: { error: Error }) => ReactNode;
  children: ReactNode;
}

/** Draws its fallback in place of what failed to draw; the rest of the app goes on. */
export class PageErrorBoundary extends Component<Props, { error: Error | null }> {
  state = { error: null as Error | null };

  /**
   * Code can throw anything, so other values are wrapped. Even a thrown null becomes an Error with
   * the text "null", which render then takes for a failure.
   */
  static getDerivedStateFromError = (error: unknown) => ({
    error: error instanceof Error ? error : new Error(String(error)),
  });

  render() {
    return this.state.error ? this.props.fallback({ error: this.state.error }) : this.props.children;
  }
}

interface PageErrorViewProps {
  slug: string;
  error: Error;
  /** A block inside another page leaves the header to its host. */
  isEmbedded?: boolean;
}

export function PageErrorView({ slug, error, isEmbedded }: PageErrorViewProps) {
  const { t } = useCtrans();
  return (
    <>
      {!isEmbedded && <ComNavBar />}
      <ScrollView style={styles.root} contentContainerStyle={styles.content}>
        <Text style={styles.title}>{t('页面出现错误，请联系开发者')}</Text>
        <Text selectable style={styles.slug}>
          {`页面: ${slug}`}
        </Text>
        <Text selectable style={styles.stack}>
          {error.stack ?? String(error)}
        </Text>
      </ScrollView>
    </>
  );
}

const styles = StyleSheet.create({
  root: { flex: 1, backgroundColor: colors.white },
  content: { paddingTop: 100, paddingHorizontal: 10 },
  title: { color: colors.danger, fontSize: 16, fontWeight: 'bold', lineHeight: 30 },
  slug: { fontSize: 12, lineHeight: 20, marginTop: 5 },
  stack: { backgroundColor: colors.divider, padding: 10, fontSize: 10, lineHeight: 12 },
});
