export interface WxResult {
  errMsg?: string;
  [field: string]: unknown;
}

/** How operations in the mini-program style answer: one of the first two, and then the last. */
export interface WxCallbacks {
  success?: (result: WxResult) => void;
  fail?: (result: WxResult) => void;
  complete?: (result: WxResult) => void;
}

/** The reason alone: "Error: no such file" is told as "no such file", and a plain record by its message. */
function reasonOf(error: unknown): string {
  const { message } = (error ?? {}) as { message?: unknown };
  const text = typeof error === 'object' && message ? String(message) : String(error);
  return text.includes(': ') ? text.slice(text.indexOf(': ') + 2) : text;
}

/** Runs `body`, which may add fields to the result or throw, and tells the callbacks how it went. */
export async function impl<T>(
  name: string,
  options: WxCallbacks,
  body: (result: WxResult) => T | Promise<T>,
): Promise<T | undefined> {
  const result: WxResult = { errMsg: `${name}:ok` };
  let value: T | undefined;
  let tell = options.success;
  try {
    value = await body(result);
  } catch (error) {
    result.errMsg = `${name}:fail ${reasonOf(error)}`;
    tell = options.fail;
  }
  try {
    tell?.(result);
  } catch (error) {
    // The caller's own fault changes nothing about how the operation went.
    console.warn(`${name}:callback error`, error);
  }
  options.complete?.(result);
  return value;
}

export async function deprecate(name: string, options: WxCallbacks): Promise<void> {
  console.error('[deprecated]', name);
  const result = { errMsg: `${name}:fail deprecated` };
  options.fail?.(result);
  options.complete?.(result);
}
