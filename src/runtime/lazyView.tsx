import { useEffect, useState, type ComponentType } from 'react';
import { showToast } from './toasts';

/** A view whose code is fetched when it is first drawn, so that start-up does not pay for it. */
export function lazyView<Props extends object>(load: () => Promise<ComponentType<Props>>): ComponentType<Props> {
  let loaded: ComponentType<Props> | undefined;

  return function LazyView(props: Props) {
    const [View, setView] = useState(() => loaded);
    useEffect(() => {
      if (View) return;
      load().then(
        (view) => {
          loaded = view;
          setView(() => view);
        },
        (error) => {
          console.warn('lazyView:error', error);
          showToast({ title: '加载失败，请检查网络连接' });
        },
      );
    }, [View]);
    return View ? <View {...props} /> : null;
  };
}
