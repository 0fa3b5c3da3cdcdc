import { useIsFocused } from '@react-navigation/native';
import { Fragment, useState, useSyncExternalStore, type ReactNode } from 'react';
import { countEndedLogins, onLoginEnd } from '../net/loginEnd';

/**
 * Throws its screen away when a login ends, with all that was loaded or typed there. A new one takes its place, but
 * only once it is in front: a covered page must not ask for the login.
 */
export function UntilLoginEnds({ children }: { children: ReactNode }) {
  const ended = useSyncExternalStore(onLoginEnd, countEndedLogins);
  const isFocused = useIsFocused();
  const [builtAt, setBuiltAt] = useState(ended);
  if (isFocused && builtAt !== ended) setBuiltAt(ended);
  return builtAt === ended ? <Fragment key={builtAt}>{children}</Fragment> : null;
}
