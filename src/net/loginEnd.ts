const listeners = new Set<() => void>();
const loginListeners = new Set<() => void>();
const refusalListeners = new Set<() => void>();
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

/** Tells of a login that was ended elsewhere: by another device, by the company, or with its account. */
export function onLoginRefused(listener: () => void): () => void {
  refusalListeners.add(listener);
  return () => void refusalListeners.delete(listener);
}

/** Takes over what the backend orders; the user, who has asked for nothing, is told if that ends their login. */
export function obeyBackend(change: () => void): void {
  const before = endedLogins;
  change();
  if (endedLogins !== before) refusalListeners.forEach((listener) => listener());
}

export const reportLogin = (): void => loginListeners.forEach((listener) => listener());

export function reportLoginEnd(): void {
  endedLogins += 1;
  listeners.forEach((listener) => listener());
}
