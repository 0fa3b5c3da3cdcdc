const listeners = new Set<() => void>();
const loginListeners = new Set<() => void>();
let endedLogins = 0;

/** What was begun under a lower count belongs to somebody who is no longer logged in. */
export const countEndedLogins = () => endedLogins;

/** Tells of a logout, of a login that the backend no longer accepts, and of one that another person's replaces. */
export function onLoginEnd(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Tells that a guest has become a member. */
export function onLogin(listener: () => void): () => void {
  loginListeners.add(listener);
  return () => void loginListeners.delete(listener);
}

export const reportLogin = (): void => loginListeners.forEach((listener) => listener());

export function reportLoginEnd(): void {
  endedLogins += 1;
  listeners.forEach((listener) => listener());
}
