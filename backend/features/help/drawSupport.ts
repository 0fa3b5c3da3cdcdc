/*
 * Holds one fixed SVG illustration for the help pages and hands it out by name. The markup is put
 * together once, when the module loads, and carries no svg element of its own, so the size
 * returned with it is what gives its coordinates their frame.
 */
import type { Picture } from '../../media/picture.ts';

/**
 * The four colours that the markup refers to by name; the remaining ones are written in place. SVG
 * paints in document order, so the shapes run from back to front: the laptop has to stay after the
 * body it covers, and the face after the hair behind it.
 */
const [red, ink, skin, tint] = ['#fa232f', '#2f3546', '#ffd9bf', '#fceff0'];

/** Someone with a headset behind a laptop, between a question and its answer. */
const content = `
<circle cx="280" cy="215" r="170" fill="${tint}"/>
<circle cx="92" cy="250" r="9" fill="#ffd0d3"/><circle cx="478" cy="262" r="6" fill="#ffd0d3"/><circle cx="396" cy="44" r="7" fill="#ffe2c4"/>
<path d="M212 168c0-98 136-98 136 0l6 72c-30 22-118 22-148 0z" fill="${ink}"/>
<path d="M172 372c0-82 34-116 108-116s108 34 108 116z" fill="${red}"/>
<path d="M262 222h36v38l-18 20-18-20z" fill="#f6c3a3"/>
<path d="M262 252l18 28-20 12-14-32zM298 252l-18 28 20 12 14-32z" fill="#fff"/>
<ellipse cx="280" cy="178" rx="52" ry="58" fill="${skin}"/>
<path d="M224 172c-4-84 116-84 112 0-24-6-42-20-52-38-12 20-34 34-60 38z" fill="${ink}"/>
<circle cx="260" cy="184" r="4.5" fill="${ink}"/><circle cx="300" cy="184" r="4.5" fill="${ink}"/>
<circle cx="247" cy="200" r="8" fill="#ffb4a6" opacity=".6"/><circle cx="313" cy="200" r="8" fill="#ffb4a6" opacity=".6"/>
<g fill="none" stroke-linecap="round">
  <path d="M268 206q12 11 24 0" stroke="#d9604f" stroke-width="4"/>
  <path d="M214 172c-6-112 138-112 132 0" stroke="#8b93a7" stroke-width="8"/>
  <path d="M344 194q-2 28-34 29" stroke="#8b93a7" stroke-width="5"/>
</g>
<rect x="204" y="160" width="22" height="42" rx="11" fill="${red}"/><rect x="334" y="160" width="22" height="42" rx="11" fill="${red}"/>
<rect x="298" y="217" width="18" height="11" rx="5.5" fill="${ink}"/>
<rect x="208" y="300" width="144" height="80" rx="9" fill="#e3e6ee"/><circle cx="280" cy="338" r="9" fill="#fff"/>
<rect x="96" y="372" width="368" height="14" rx="7" fill="#c9cedb"/>
<path d="M62 96h88a16 16 0 0 1 16 16v32l14 22-30-4H62a16 16 0 0 1-16-16v-34a16 16 0 0 1 16-16z" fill="#eef0f5"/>
<g fill="#a9b0c2"><circle cx="82" cy="129" r="7"/><circle cx="106" cy="129" r="7"/><circle cx="130" cy="129" r="7"/></g>
<path d="M498 130h-88a16 16 0 0 0-16 16v32l-14 22 30-4h88a16 16 0 0 0 16-16v-34a16 16 0 0 0-16-16z" fill="${red}"/>
<path d="M416 153h76M416 173h48" stroke="#fff" stroke-width="8" stroke-linecap="round"/>`;

/**
 * Any other name gives null, which tells the caller that there is no such drawing. The coordinates
 * are laid out for 560 by 420, so a new size means redrawing.
 */
export const drawSupport = (name: string): Picture | null =>
  name === 'support' ? { size: [560, 420], content } : null;
