/** On a phone no link from outside leads to the shell's own screens. */
export const shellLinks: readonly string[] = [];
