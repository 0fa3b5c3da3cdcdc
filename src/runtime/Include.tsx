import type { PageScreen } from './definePage';
import { usePage } from './pageContext';

interface IncludeProps {
  page: PageScreen;
  /** What the embedded page reads as its direct context. */
  value: unknown;
  onInput?: (value: unknown) => void;
}

/** Draws a page inside the one around it, with the host's route and navigation. */
export function Include({ page: Page, value, onInput }: IncludeProps) {
  const { route, navigation } = usePage();
  return <Page route={route} navigation={navigation} spctx={{ value }} zorbelEmitDirectEvent={onInput} />;
}
