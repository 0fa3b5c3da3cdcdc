/**
 * A tab that was left open over an update asks for files that are gone, and finds the new ones only by loading its page
 * anew. That needs the network; without it the tab would lose what it has. Answers whether it begins anew.
 */
export async function openNewVersion(signal: AbortSignal): Promise<boolean> {
  const { ok } = await fetch(location.href, { signal }).catch(() => ({ ok: false }));
  if (ok) location.reload();
  return ok;
}
