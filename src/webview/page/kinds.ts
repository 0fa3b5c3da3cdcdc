/** Those that some kind reads. */
interface Properties {
  hiddenStatusBar?: boolean;
  statusBarBackgroundColor?: string;
  hiddenHeader?: boolean;
  headerBackgroundColor?: string;
  title?: string;
  value?: unknown;
  src?: unknown;
}

interface Kind {
  create(): HTMLElement;
  /** Brings the element in line with its properties; called only when one of them has changed. */
  update?(element: HTMLElement, properties: Properties): void;
  /** Whether the children are there at all. */
  showsChildren?(properties: Properties): boolean;
}

const view = () => document.createElement('view');

/** An address that a frame may open; anything else, such as a script, leaves it empty. */
function frameAddress(src: unknown): string {
  // Caught before the URL is built, since an empty string would resolve to the page's own address
  // and load the page inside its own frame.
  if (!src) return 'about:blank';
  const url = new URL(String(src), document.baseURI);
  return /^https?:$/.test(url.protocol) ? url.href : 'about:blank';
}

/**
 * Remembered as well as applied, because the height may arrive before a bar is drawn or after:
 * update reads it for later bars, and the setter below corrects those already in the document.
 */
let statusBarHeight = 'env(safe-area-inset-top, 0px)';
export const setStatusBarHeight = (height: number) => {
  statusBarHeight = `${height}px`;
  document.querySelectorAll<HTMLElement>('[status-bar]').forEach((strip) => (strip.style.height = statusBarHeight));
};

export const kinds: Record<string, Kind | undefined> = {
  ComNavBar: {
    create() {
      const header = view();
      const strip = header.appendChild(view());
      strip.setAttribute('status-bar', '');
      const title = header.appendChild(view());
      Object.assign(title.style, { height: '56px', lineHeight: '56px', textAlign: 'center', fontWeight: 'bold' });
      header.style.flexShrink = '0';
      return header;
    },
    update(header, properties) {
      // Taken by position, so the order in which create appends the two must stay as it is.
      const [strip, title] = Array.from(header.children) as HTMLElement[];
      strip.hidden = Boolean(properties.hiddenStatusBar);
      strip.style.height = statusBarHeight;
      // A property that has gone away falls back to a default, so a colour set earlier doesn't
      // stay behind.
      strip.style.background = properties.statusBarBackgroundColor || '#fff';
      title.hidden = Boolean(properties.hiddenHeader);
      title.style.background = properties.headerBackgroundColor || '';
      title.textContent = properties.title || '';
    },
  },
  ViewIf: { create: view, showsChildren: ({ value }) => Boolean(value) },
  ScrollView: {
    create() {
      const element = view();
      Object.assign(element.style, { flex: '1', overflowY: 'auto' });
      return element;
    },
  },
  WebView: {
    create: () => document.createElement('iframe'),
    update: (frame, { src }) => void ((frame as HTMLIFrameElement).src = frameAddress(src)),
  },
};
