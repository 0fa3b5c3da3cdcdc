/*
 * Derives node types from the parser's return type, without runtime code.
 */
import type { parseDocument } from 'htmlparser2';

export type ChildNode = ReturnType<typeof parseDocument>['children'][number];
export type Element = Extract<ChildNode, { attribs: object }>;
