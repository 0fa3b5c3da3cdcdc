import type { Design, DesignNode } from '../pageBundle';
import { kinds } from './kinds';

const readPath = (state: object, path: string) =>
  path.split('.').reduce<unknown>((value, name) => (value as Record<string, unknown> | undefined)?.[name], state);

/** A binding that can't be read shows nothing. */
function evaluate(expression: string, state: object): unknown {
  try {
    return new Function('state', `return (${expression});`)(state);
  } catch {
    return undefined;
  }
}

/**
 * Draws a page's design into `root` and answers the function that shows a new state. Elements stay the same over
 * all states, so an embedded document is not loaded again by a change that doesn't concern it.
 */
export function drawDesign({ components, tree }: Design, root: HTMLElement): (state: object) => void {
  function propertiesOf(id: string, state: object): Record<string, unknown> {
    const { css_ctx, store } = components[id];
    const properties = Object.fromEntries(css_ctx.map(({ key, value }) => [key, value]));
    for (const [key, getter] of Object.entries(store?.getters ?? {})) {
      if (!getter.value) continue;
      properties[key] = getter.type === 'state' ? readPath(state, getter.value) : evaluate(getter.value, state);
    }
    return properties;
  }

  function drawNodes(nodes: DesignNode[], parent: HTMLElement): (state: object) => void {
    const shown = nodes
      .filter(({ id }) => components[id]?.is_display && kinds[components[id].tag])
      .map(({ id, nodes: children }) => {
        const kind = kinds[components[id].tag]!;
        const element = kind.create();
        element.id = id;
        // A condition is no box of its own: its children stand where it does.
        if (kind.showsChildren) element.style.display = 'contents';
        let known = '';
        let showChildren: ((state: object) => void) | null = null;
        parent.appendChild(element);
        return (state: object) => {
          const properties = propertiesOf(id, state);
          const text = JSON.stringify(properties);
          if (text !== known) kind.update?.(element, properties);
          known = text;
          if (kind.showsChildren && !kind.showsChildren(properties)) {
            element.replaceChildren();
            showChildren = null;
            return;
          }
          if (children.length > 0) showChildren ??= drawNodes(children, element);
          showChildren?.(state);
        };
      });
    return (state) => shown.forEach((show) => show(state));
  }

  return drawNodes(tree, root);
}
