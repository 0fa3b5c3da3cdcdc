interface WebLocals {
  _version: number;
  [key: string]: unknown;
}

/** What web pages hand to each other; native pages have a map of their own. */
let locals: WebLocals = { _version: 0 };
let lastVersion = 0;

export const getAllGlobalLocals = (): WebLocals => locals;

export function setAllGlobalLocals(next: object = {}): void {
  lastVersion += 1;
  locals = { ...next, _version: lastVersion };
}
