import type { PageScreen } from './definePage';
import { usePage } from './pageContext';

interface IncludeProps<Value> {
  page: PageScreen;
  /** What the embedded page reads as its direct context. */
  value: Value;
  onInput?: (value: Value) => void;
}

/** Draws a page inside the one around it, with the host's route and navigation. */
export function Include<Value>({ page: Page, value, onInput }: IncludeProps<Value>) {
  const { route, navigation } = usePage();
  return <Page route={route} navigation={navigation} spctx={{ value }} zorbelEmitDirectEvent={onInput} />;
}
