import { createContext, use } from 'react';
import type { Translate } from '../net/translations';
import type { ScreenNavigation } from './navigate';
import type { DarurVykProxy } from './proxy';
import type { Pm } from './scale';

interface PageTools {
  vyk: DarurVykProxy;
  pm: Pm;
  t: Translate;
  route: { name?: string; params?: object };
  navigation: ScreenNavigation;
  /** How many modals had been opened when the page was first drawn. */
  modalsBefore: number;
}

export const PageContext = createContext<PageTools | null>(null);

/** The tools of the page around a component, for parts that several pages draw. */
export function usePage(): PageTools {
  const tools = use(PageContext);
  if (!tools) throw new Error('usePage needs a page around it: draw this component inside the Layout of a definePage.');
  return tools;
}
