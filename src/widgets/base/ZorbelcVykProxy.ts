import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import type { ScreenNavigation } from '../../runtime/navigate';
import { VykProxyBase } from '../../runtime/proxy';

/**
 * Through it a widget reaches the rest of the app. No page design stands behind it, so `app.run` finds a method only by
 * its full name, "method?papp_slug=slug", with `useUnionApi`.
 */
export class ZorbelcVykProxy extends VykProxyBase {
  constructor(navigation: ScreenNavigation | null = null) {
    super({});
    this._setScreenNavigation(navigation);
  }
}

export function useWidgetProxy(): ZorbelcVykProxy {
  const navigation = useNavigation<ScreenNavigation>();
  const [vyk] = useState(() => new ZorbelcVykProxy(navigation));
  useEffect(() => vyk._followScreen(navigation), [vyk, navigation]);
  return vyk;
}
