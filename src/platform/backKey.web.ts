const MARK = 'closesOverlay';

let lastId = 0;

/**
 * A browser's back button can't be held back, so it gets an entry of its own to leave: the same page once more. The
 * navigation must not hear of the way back from it.
 */
export function onBackKey(close: () => void): () => void {
  const id = ++lastId;
  const isHere = () => window.history.state?.[MARK] === id;
  window.history.pushState({ ...window.history.state, [MARK]: id }, '');

  const onPopState = (event: PopStateEvent) => {
    if (isHere()) return;
    event.stopImmediatePropagation();
    stop();
    close();
  };
  const stop = () => window.removeEventListener('popstate', onPopState, true);
  window.addEventListener('popstate', onPopState, true);

  return () => {
    stop();
    if (!isHere()) return;
    window.addEventListener('popstate', (event) => event.stopImmediatePropagation(), { capture: true, once: true });
    window.history.back();
  };
}
