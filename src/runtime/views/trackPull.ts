const START_DISTANCE = 8;

interface Pull {
  /** The pointer's way down so far. */
  onPull: (distance: number) => void;
  onRelease: (distance: number) => void;
}

const pointOf = (event: MouseEvent | TouchEvent) => ('touches' in event ? event.touches[0] : event);

/** True when nothing between the touched element and the area is scrolled down: pulling can't mean scrolling then. */
function isAtTop(target: EventTarget | null, area: HTMLElement): boolean {
  for (let element = target as Element | null; element && element !== area; element = element.parentElement) {
    if (element.scrollTop > 0) return false;
  }
  return true;
}

/** Follows a finger, or a pressed mouse, that pulls an area down from its top. Answers how to stop. */
export function trackPull(area: HTMLElement, { onPull, onRelease }: Pull): () => void {
  let start: { x: number; y: number } | null = null;
  let distance = 0;

  const begin = (event: MouseEvent | TouchEvent) => {
    const isOneFinger = 'touches' in event ? event.touches.length === 1 : event.button === 0;
    const isTyping = event.target instanceof HTMLInputElement || event.target instanceof HTMLTextAreaElement;
    const { clientX: x, clientY: y } = pointOf(event);
    start = isOneFinger && !isTyping && isAtTop(event.target, area) ? { x, y } : null;
  };
  const move = (event: MouseEvent | TouchEvent) => {
    if (!start) return;
    const { clientX, clientY } = pointOf(event);
    const down = clientY - start.y;
    if (distance === 0) {
      const aside = Math.abs(clientX - start.x);
      if (aside > START_DISTANCE || down < -START_DISTANCE) start = null;
      if (down <= 0 || aside > down) return;
    }
    // From its first step on the movement is ours, or the browser scrolls, selects text or reloads the page with it.
    if (event.cancelable) event.preventDefault();
    area.style.userSelect = 'none';
    if (distance === 0 && down < START_DISTANCE) return;
    distance = Math.max(1, down);
    onPull(distance);
  };
  const end = (event: MouseEvent | TouchEvent) => {
    start = null;
    area.style.removeProperty('user-select');
    if (distance === 0) return;
    if (event.type === 'mouseup') ignoreNextClick(area);
    onRelease(event.type === 'touchcancel' ? 0 : distance);
    distance = 0;
  };

  const onArea = { touchstart: begin, touchmove: move, touchend: end, touchcancel: end, mousedown: begin };
  const onWindow = { mousemove: move, mouseup: end };
  for (const [name, listener] of Object.entries(onArea)) {
    area.addEventListener(name, listener as EventListener, { passive: false });
  }
  for (const [name, listener] of Object.entries(onWindow)) window.addEventListener(name, listener as EventListener);
  return () => {
    for (const [name, listener] of Object.entries(onArea)) area.removeEventListener(name, listener as EventListener);
    for (const [name, listener] of Object.entries(onWindow))
      window.removeEventListener(name, listener as EventListener);
  };
}

/** A mouse that dragged something ends with a click, which was not meant for what lies under it. */
export function ignoreNextClick(area: HTMLElement): void {
  const ignore = (event: Event) => {
    event.stopPropagation();
    event.preventDefault();
  };
  area.addEventListener('click', ignore, { capture: true, once: true });
  setTimeout(() => area.removeEventListener('click', ignore, { capture: true }), 0);
}
