import type axe from 'axe-core';
import type { Point } from '../finger.ts';
import type { Arrival } from '../visit.ts';

export type FindingKind =
  | 'error screen'
  | 'failed part'
  | 'uncaught error'
  | 'no way back'
  | 'broken text'
  | 'nameless control'
  | 'silenced text'
  | 'barrier'
  | 'untranslated'
  | 'cut'
  | 'broken word'
  | 'not loaded'
  | 'endless wait'
  | 'unserved call'
  | 'mistake'
  | 'hasty answer'
  | 'hasty write'
  | 'late step'
  | 'late layer'
  | 'no visit';

export interface PageFinding {
  kind: FindingKind;
  detail: string;
}

export interface Visit extends Arrival {
  isTab: boolean;
  mostTaps: number;
}

export interface Control extends Point {
  name: string;
}

/** What a visitor sees of where they are. */
interface Sight {
  place: string;
  /** What the layer above the page says; nothing without one. */
  layer?: string;
  /** The layer has buttons, and doesn't go by itself. */
  isQuestion: boolean;
}

interface Crawler {
  visit(visit: Visit): Promise<void>;
  /** The parts of a visit, for a visitor whose fingers are the test's. */
  arrive(visit: Visit): Promise<void>;
  nextControl(visit: Visit): Control | undefined;
  goOn(visit: Visit): Promise<void>;
  leave(visit: Visit): Promise<void>;
  pressBackKey(): Promise<void>;
  see(): Sight;
  settle(): Promise<void>;
  look(): Promise<void>;
}

/** How the crawler, which runs in the page, tells what it finds; waits until there is a picture of it. */
type Report = (finding: PageFinding) => Promise<void>;

declare global {
  interface Window {
    crawler: Crawler;
    /** Only there for a visit that is to be checked for everybody. */
    axe?: typeof axe;
    /** The language in which the visitor has come, with what it has a text for; unset for the app's own. */
    visitorsLanguage?: { lang: string; texts: Record<string, string> };
    reportFinding: Report;
  }
}

/** Runs in the page before the app does: it has to be one function, since only that is handed over. */
export function installCrawler(): void {
  if (window !== window.top) return;
  const LONGEST_WAIT = 15_000;
  const QUIET = 60;
  const errorScreen = '页面出现错误，请联系开发者';
  const notLoaded = '页面加载失败，点击重试';
  const brokenText = /\bundefined\b|\bNaN\b|\[object \w+\]|\bnull\b|Invalid Date/;
  const tappable =
    '[role=button],[role=checkbox],[role=radio],[role=switch],[role=tab],[role=link],[role=menuitem],input';

  let requests = 0;
  let lastChange = performance.now();
  const send = window.fetch;
  window.fetch = async (...request) => {
    requests += 1;
    try {
      return await send(...request);
    } finally {
      // The answer is still to be read and drawn.
      setTimeout(() => (requests -= 1), 20);
    }
  };
  // What is loaded at its first use, such as the image viewer, comes as a script.
  new MutationObserver((changes) => {
    for (const node of changes.flatMap(({ addedNodes }) => [...addedNodes])) {
      if (!(node instanceof HTMLScriptElement) || !node.async || !node.src) continue;
      requests += 1;
      for (const end of ['load', 'error']) node.addEventListener(end, () => setTimeout(() => (requests -= 1), 20));
    }
  }).observe(document, { subtree: true, childList: true });
  const noteChange = () => (lastChange = performance.now());
  new MutationObserver(noteChange).observe(document, { subtree: true, childList: true, characterData: true });

  // Each line of the log travels to the test, which cares only for those that tell of an error.
  const { log } = console;
  console.log = (...said) =>
    said.some((part) => part instanceof Error || /Error/.test(typeof part === 'string' ? part : '')) && log(...said);

  const wait = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

  /** A page that never stops waiting is told of once, and not waited for again. */
  let isEndless = false;
  const isWaiting = () => !isEndless && onTop('[role=progressbar]').length > 0;

  /** Waits until nothing is asked for any more and nothing new is drawn. */
  async function settle(): Promise<void> {
    noteChange();
    const start = performance.now();
    while (performance.now() - start < LONGEST_WAIT) {
      await wait(20);
      if (requests === 0 && performance.now() - lastChange > QUIET && !isWaiting()) return;
    }
    if (requests > 0 || !isWaiting()) return;
    isEndless = true;
    await report('endless wait', 'the page still waits when everything is answered');
  }

  /** The element can be touched where it is: nothing lies above it. */
  function isOnTop(element: Element): boolean {
    const { left, top, width, height } = element.getBoundingClientRect();
    if (width === 0 || height === 0) return false;
    const found = document.elementFromPoint(left + width / 2, top + height / 2);
    return element.contains(found);
  }

  const onTop = (selector: string) => [...document.querySelectorAll<HTMLElement>(selector)].filter(isOnTop);
  const nameOf = (element: Element) => element.ariaLabel || element.textContent?.trim() || '';
  /** A text of the app's own in each language that may show. */
  const wordings = (text: string) => [text, window.visitorsLanguage?.texts[text] ?? text];
  const labelled = (text: string) =>
    wordings(text)
      .map((label) => `[aria-label="${label}"]`)
      .join();
  const isTabBar = (element: Element) => element.matches('a[href^="/"]');
  /** A page's address without its parameters; the tabs share one, and differ in their name. */
  const placeOf = (address: string) => {
    const { pathname, searchParams } = new URL(address, location.origin);
    return pathname === '/' ? `/${searchParams.get('tab') ?? ''}` : pathname;
  };
  const isAt = (path: string) => placeOf(location.href) === placeOf(path);

  const reported = new Set<string>();
  async function report(kind: FindingKind, detail: string): Promise<void> {
    if (reported.has(kind + detail)) return;
    reported.add(kind + detail);
    await window.reportFinding({ kind, detail });
  }

  /** What a screen reader says of a control: its label, else what stands in it. */
  const isNamed = (control: HTMLElement) =>
    nameOf(control) !== '' ||
    control.matches('[aria-labelledby], [placeholder]:not([placeholder=""])') ||
    control.querySelector('[aria-label]:not([aria-label=""]), img[alt]:not([alt=""])') !== null;

  /** A control without a name can only be told by the nearest text around it. */
  function whereIs(control: HTMLElement): string {
    let around: HTMLElement | null = control;
    while (around && !around.innerText.trim()) around = around.parentElement;
    const near = around?.innerText.replace(/\s+/g, ' ').slice(0, 40);
    return `${control.role ?? control.localName} at ${placeOf(location.href)}, near "${near}"`;
  }

  const isShown = (control: HTMLElement) => control.checkVisibility() && !control.closest('[aria-hidden=true]');

  /** A line that a control shows but doesn't say, since its label takes the place of all texts in it. */
  function silencedLine(control: HTMLElement): string | undefined {
    const label = control.matches('[aria-label]:not(textarea)') && control.ariaLabel;
    if (!label || label === control.textContent) return undefined;
    return control.innerText.split('\n').find((line) => /[\p{L}\p{N}]/u.test(line) && !label.includes(line.trim()));
  }

  async function lookAtControls(): Promise<void> {
    for (const control of document.querySelectorAll<HTMLElement>(`${tappable},textarea`)) {
      if (!isNamed(control) && isShown(control)) await report('nameless control', whereIs(control));
      const line = silencedLine(control);
      if (line && isShown(control)) await report('silenced text', `"${line}" of ${whereIs(control)}`);
    }
  }

  /** What a screen reader can't tell, or a keyboard can't reach. */
  async function findBarriers(): Promise<string[]> {
    const results = await window.axe?.run({
      resultTypes: ['violations'],
      iframes: false,
      preload: false,
      // The design names its colours, whatever their contrast.
      rules: { 'color-contrast': { enabled: false } },
    });
    return (results?.violations ?? [])
      .filter(({ impact }) => impact === 'critical' || impact === 'serious')
      .flatMap(({ id, nodes }) => nodes.map(({ html }) => `${id} at ${placeOf(location.href)}: ${html.slice(0, 200)}`));
  }

  /** Some barriers fall once sizes are known, which a busy browser measures late. */
  async function lookForBarriers(): Promise<void> {
    let barriers = await findBarriers();
    for (let looks = 0; looks < 5 && barriers.length > 0; looks++) {
      await wait(1000);
      barriers = await findBarriers();
    }
    for (const barrier of barriers) await report('barrier', barrier);
  }

  /** A word of one line has one top, wherever its line begins. */
  function isBroken(node: Text, word: RegExpExecArray): boolean {
    const range = document.createRange();
    range.setStart(node, word.index);
    range.setEnd(node, word.index + word[0].length);
    return new Set([...range.getClientRects()].map(({ top }) => Math.round(top))).size > 1;
  }

  const CHINESE = /\p{Script=Han}/u;
  function isUntranslated(text: string, texts: Record<string, string>): boolean {
    const name = text.replace(/\(\d+\)$/, '');
    return CHINESE.test(name) && Object.hasOwn(texts, name) && texts[name] !== name;
  }

  /** The box that a line is given is as exact as the browser's layout: the last letter goes for a tenth of a pixel. */
  function isCut(node: Text): boolean {
    const element = node.parentElement!;
    const { whiteSpace, paddingRight } = getComputedStyle(element);
    if (whiteSpace !== 'nowrap') return false;
    const range = document.createRange();
    range.selectNodeContents(node);
    return range.getBoundingClientRect().right > element.getBoundingClientRect().right - parseFloat(paddingRight) + 0.1;
  }

  /** Another language's words are longer than the design's. */
  async function lookAtWords(texts: Record<string, string>): Promise<void> {
    const lists = onTop('#root *').filter((element) => /auto|scroll/.test(getComputedStyle(element).overflowY));
    const isInReach = (element: Element) => isOnTop(element) || lists.some((list) => list.contains(element));
    for (const element of onTop('[aria-label], [placeholder]'))
      for (const text of [element.ariaLabel, element.getAttribute('placeholder')])
        if (text && isUntranslated(text, texts)) await report('untranslated', `"${text}" at ${placeOf(location.href)}`);
    const walker = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
    for (let node = walker.nextNode() as Text | null; node; node = walker.nextNode() as Text | null) {
      const element = node.parentElement!;
      const text = node.data.trim();
      if (!text || element.matches('script, style, noscript') || !isInReach(element)) continue;
      const place = `"${text.slice(0, 60)}" at ${placeOf(location.href)}`;
      if (isUntranslated(text, texts)) await report('untranslated', place);
      if (CHINESE.test(text)) continue;
      if (isCut(node)) await report('cut', place);
      for (const word of node.data.matchAll(/\p{L}{3,}/gu))
        if (isBroken(node, word)) await report('broken word', `"${word[0]}" of ${place}`);
    }
  }

  async function look(): Promise<void> {
    const text = document.body.innerText;
    const error = wordings(errorScreen).find((words) => text.includes(words));
    if (error) await report('error screen', text.slice(text.indexOf(error)).slice(0, 600));
    else
      for (const line of text.split('\n')) if (brokenText.test(line)) await report('broken text', line.slice(0, 200));
    if (wordings(notLoaded).some((words) => text.includes(words))) await report('not loaded', notLoaded);
    await lookAtControls();
    // A tap may have chosen another language.
    const { visitorsLanguage } = window;
    if (visitorsLanguage && localStorage.getItem('rovaly\\app:lang') === visitorsLanguage.lang)
      await lookAtWords(visitorsLanguage.texts);
  }

  const answered = new Set<string>();
  const topLayer = () => onTop('[role=alertdialog], [aria-modal=true]').at(-1);

  /** Answers questions with their last button, and those that come again with their first. */
  async function answerQuestions(): Promise<void> {
    for (let question = 0; question < 5; question++) {
      const dialog = topLayer();
      const buttons = [...(dialog?.querySelectorAll<HTMLElement>('[role=button]') ?? [])].filter(isOnTop);
      if (!dialog || buttons.length === 0 || buttons.length > 3) return;
      const text = dialog.innerText;
      (answered.has(text) ? buttons[0] : buttons.at(-1)!).click();
      answered.add(text);
      await settle();
      await look();
    }
  }

  async function open(visit: Visit): Promise<void> {
    window.handOver(visit);
    history.pushState({}, '', visit.path);
    dispatchEvent(new PopStateEvent('popstate', { state: {} }));
    await settle();
    await answerQuestions();
  }

  async function scroll(): Promise<void> {
    const lists = onTop('#root *').filter(
      (element) =>
        element.scrollHeight > element.clientHeight + 40 && /auto|scroll/.test(getComputedStyle(element).overflowY),
    );
    for (const list of lists) {
      const { scrollTop } = list;
      list.scrollTop = list.scrollHeight;
      await settle();
      await look();
      list.scrollTop = scrollTop;
      await settle();
    }
  }

  const tapped = new Set<string>();
  const alike = new Map<string, number>();

  /** Finds what looks different from all that was touched; of rows that are alike, the first two. */
  function findControl(visit: Visit): HTMLElement | undefined {
    // A page that sends its visitor to the tabs is done: a tap there could change the language of the arrow's label.
    if (tapped.size >= visit.mostTaps || (location.pathname === '/' && !isAt(visit.path))) return undefined;
    const isNew = (element: HTMLElement) =>
      !isTabBar(element) &&
      !element.matches(labelled('返回')) &&
      !tapped.has(nameOf(element)) &&
      (alike.get(element.className) ?? 0) < 2;
    const next = onTop(tappable).find(isNew);
    if (!next) return undefined;
    tapped.add(nameOf(next));
    alike.set(next.className, (alike.get(next.className) ?? 0) + 1);
    return next;
  }

  /** Has the page in front again, whatever a tap has led to. */
  async function goOn(visit: Visit): Promise<void> {
    await answerQuestions();
    if (!isAt(visit.path)) await open(visit);
  }

  async function tapAll(visit: Visit): Promise<void> {
    for (let next = findControl(visit); next; next = findControl(visit)) {
      next.click();
      await settle();
      await look();
      await goOn(visit);
    }
  }

  const isFree = () => onTop(`${labelled('返回')}, a[href^="/"]`).length > 0;

  /** A busy browser takes its time over it, and a second press meanwhile would leave the app. */
  async function pressBackKey(): Promise<void> {
    const moved = new Promise((resolve) => addEventListener('popstate', resolve, { once: true }));
    history.back();
    await Promise.race([moved, wait(3000)]);
  }

  /** An action sheet heeds a phone's back key but not a browser's, and takes no tap while it slides in. */
  async function cancelSheet(): Promise<void> {
    for (let tries = 0; tries < 5 && !isFree(); tries++) {
      await wait(300);
      onTop(`:is(${labelled('取消')})[role=button]`)
        .at(-1)
        ?.click();
    }
  }

  /** Leaves by the page's own arrow, or by the device's back key where the design has none. */
  async function goBack({ path, isTab }: Visit): Promise<void> {
    await answerQuestions();
    if (document.querySelector(labelled('从手机相册选择'))) await cancelSheet();
    // A layer above the page takes the first steps back for itself.
    for (let step = 0; step < 4 && isAt(path); step++) {
      if (isTab && isFree()) return;
      const [arrow] = onTop(labelled('返回'));
      if (arrow) arrow.click();
      else await pressBackKey();
      await settle();
      await answerQuestions();
    }
    // A layer may take its time to fade, and the page before may have something to say of its own.
    for (let waited = 0; waited < 2000 && !isFree(); waited += 50) {
      await wait(50);
      await answerQuestions();
    }
    // The page may have given its place to one that has no arrow, such as the account centre.
    for (let step = 0; step < 4 && !isFree() && !isAt(path) && location.pathname !== '/'; step++) {
      await pressBackKey();
      await settle();
      await answerQuestions();
    }
    if (isAt(path)) await report('no way back', 'neither the arrow nor the back key leaves the page');
    else if (!isFree()) await report('no way back', 'something still covers the page before');
  }

  async function arrive(visit: Visit): Promise<void> {
    for (const known of [reported, answered, tapped, alike]) known.clear();
    isEndless = false;
    for (const key of Object.keys(localStorage)) if (key.startsWith('vyk:storage:')) localStorage.removeItem(key);
    await open(visit);
  }

  window.crawler = {
    settle,
    look,
    arrive,
    goOn,
    leave: goBack,
    pressBackKey,
    nextControl(visit) {
      const control = findControl(visit);
      if (!control) return undefined;
      const { left, top, width, height } = control.getBoundingClientRect();
      return { name: nameOf(control).slice(0, 40), x: left + width / 2, y: top + height / 2 };
    },
    see() {
      const layer = topLayer();
      // A toast above it comes and goes by itself.
      const toast = layer?.querySelector<HTMLElement>('[aria-live]')?.innerText ?? '';
      return {
        place: placeOf(location.href),
        layer: layer?.innerText.replace(toast, '').replace(/\s+/g, ' ').trim().slice(0, 80),
        isQuestion: Boolean(layer?.querySelector('[role=button]')),
      };
    },
    async visit(visit) {
      await arrive(visit);
      await look();
      await lookForBarriers();
      await scroll();
      await tapAll(visit);
      await goBack(visit);
    },
  };
}
