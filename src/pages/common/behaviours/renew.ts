import type { StoreContext } from '../../../runtime/store';

type Fields = Record<string, unknown>;

const isFields = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** What has been loaded anew, with all that the user has made different from what was loaded before. */
function withChanges(shown: unknown, loaded: unknown, anew: unknown): unknown {
  if (shown === loaded) return anew;
  if (!isFields(shown) || !isFields(loaded)) return shown;
  if (!isFields(anew)) return anew;
  const names = Object.keys({ ...shown, ...anew });
  return Object.fromEntries(names.map((name) => [name, withChanges(shown[name], loaded[name], anew[name])]));
}

/**
 * Commits a form that was loaded anew: what the user has typed or chosen stays, all else is renewed. Forms load at every
 * show, and coming back from the photo picker, a map or another app is one. The state names in `loaded` which of its
 * parts are filled in by loads, each as the last one brought it; at first that is what the page begins with. A save
 * that keeps the page open puts there what it has sent.
 */
export function renew<Loaded extends object>(
  { state, commitAt }: StoreContext<{ loaded: Loaded }>,
  anew: Partial<NoInfer<Loaded>>,
): void {
  const { loaded, ...shown }: { loaded: Fields } & Fields = state as never;
  for (const [name, value] of Object.entries(anew)) {
    commitAt(`state.${name}`, withChanges(shown[name], loaded[name], value) as never);
  }
  commitAt('state.loaded', { ...loaded, ...anew } as never);
}

/** The same for some fields of the form `formData`, which a load of its own brings. */
export const fillIn = <Form extends object>(
  context: StoreContext<{ formData: Form; loaded: { formData: Form } }>,
  fields: Partial<NoInfer<Form>>,
): void => renew(context, { formData: { ...context.state.loaded.formData, ...fields } });
