import { ToastSibling } from './ToastSibling';

/** All that is drawn above the pages, once for the whole run. */
export function Overlays() {
  return <ToastSibling />;
}
