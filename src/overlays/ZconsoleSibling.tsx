import { useZconsole } from '../runtime/functions/zconsole';
import { lazyView } from '../runtime/lazyView';

const ZconsoleOverlay = lazyView(async () => (await import('./zconsole/ZconsoleOverlay')).ZconsoleOverlay);

/** The developers' console; a release without it never fetches its code. */
export function ZconsoleSibling() {
  const [isVisible] = useZconsole();
  return isVisible ? <ZconsoleOverlay /> : null;
}
