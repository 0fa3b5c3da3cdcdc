/**
 * Builds notice pictures as SVG strings: each entry takes an accent colour and returns a complete
 * document. The shapes lie on a shared faint ground, and paint order alone decides what covers
 * what.
 */
const ground = `<ellipse cx="150" cy="172" rx="118" ry="14" fill="#5a6b8c" fill-opacity=".07"/>
<path d="M40 120c16-38 52-64 96-70 56-8 112 18 128 66 6 18 2 34-8 44H48c-12-8-15-24-8-40Z" fill="#5a6b8c" fill-opacity=".04"/>`;

/**
 * The ground comes first because later shapes are painted over earlier ones. No width or height is
 * set, so the renderer decides the size.
 */
const onGround = (drawing: string) =>
  `<svg viewBox="0 0 300 200" xmlns="http://www.w3.org/2000/svg">${ground}${drawing}</svg>`;

/** The pictures above a notice: grey, with a touch of the page's accent. */
export const noticePictures = {
  // The sheet reaches down to y = 134 (58 + 76). The front is painted after it and starts at y =
  // 130 in its notch, so the sheet seems to stand inside the box.
  box: (accent: string) =>
    onGround(`<path d="M96 118l20-32c2-3 5-5 9-5h50c4 0 7 2 9 5l20 32v14H96Z" fill="#c9cfd9"/>
<rect x="121" y="58" width="58" height="76" rx="6" fill="#fff" stroke="#dfe3ea" stroke-width="2"/>
<path d="M134 77h18" stroke="${accent}" stroke-opacity=".6" stroke-width="5" stroke-linecap="round"/>
<path d="M134 91h32M134 104h32" stroke="#dfe3ea" stroke-width="5" stroke-linecap="round"/>
<path d="M96 118h28c3 0 5 2 6 4 1 5 5 8 10 8h20c5 0 9-3 10-8 1-2 3-4 6-4h28v42c0 5-4 9-9 9h-90c-5 0-9-4-9-9Z" fill="#dfe3ea"/>
<path d="M138 149h24" stroke="#fff" stroke-width="5" stroke-linecap="round"/>
<path d="M216 62v16M208 70h16" stroke="${accent}" stroke-opacity=".5" stroke-width="4" stroke-linecap="round"/>
<circle cx="80" cy="96" r="5" fill="none" stroke="#c9cfd9" stroke-width="3"/>`),

  // The ring's arc ends 0.1 away from its start, because SVG leaves out an arc whose two ends
  // coincide.
  car: (accent: string) =>
    onGround(`<path d="M74 142v-17c0-5 3-9 8-10l24-5 20-22c4-4 9-6 14-6h38c6 0 11 3 15 7l18 21 20 5c6 1 10 6 10 12v15c0 4-3 7-7 7H81c-4 0-7-3-7-7Z" fill="#dfe3ea"/>
<path d="M118 110l16-17c2-2 5-3 8-3h12v20Zm44 0V90h16c4 0 7 1 9 4l13 16Z" fill="#fff"/>
<circle cx="107" cy="150" r="14" fill="#b9c0cc"/><circle cx="107" cy="150" r="6" fill="#fff"/>
<circle cx="208" cy="150" r="14" fill="#b9c0cc"/><circle cx="208" cy="150" r="6" fill="#fff"/>
<path d="M228 128h11M74 130h9" stroke="${accent}" stroke-opacity=".5" stroke-width="5" stroke-linecap="round"/>
<path d="M241 87a20.5 20.5 0 1 0-.1.1L255 101" fill="none" stroke="${accent}" stroke-opacity=".65" stroke-width="6" stroke-linecap="round"/>`),

  // The strokes that are 0.1 long become dots through their round caps.
  cloud: (accent: string) =>
    onGround(`<path d="M108 156a29 29 0 0 1-4-58 42 42 0 0 1 82-6 32 32 0 0 1 4 64Z" fill="#dfe3ea"/>
<path d="M123 113a36 36 0 0 1 46 0M134 126a19 19 0 0 1 24 0M146 139h.1" fill="none" stroke="#fff" stroke-width="6" stroke-linecap="round"/>
<circle cx="207" cy="145" r="19" fill="#fff"/><circle cx="207" cy="145" r="16" fill="${accent}" fill-opacity=".65"/>
<path d="M207 137v9M207 153.5v.1" stroke="#fff" stroke-width="4" stroke-linecap="round"/>`),
};
