/*
 * Converts text and bytes between the forms pages use: rich text to plain text, and strings or
 * byte lists to and from base64. Rich text takes one of two ways, as a serialized editor state
 * that is parsed and walked, or as HTML that goes to the shared filter.
 */
import { base64, utf8 } from '@scure/base';
import { htmlToText } from '../filters';

interface EditorNode {
  type?: string;
  text?: string;
  children?: EditorNode[];
}

/**
 * A node's own text comes before its children's, so document order is kept; a missing node gives
 * an empty list.
 */
const textsOf = (node?: EditorNode): string[] =>
  node ? [...(node.type === 'text' && node.text ? [node.text] : []), ...(node.children ?? []).flatMap(textsOf)] : [];

export const isEditorState = (text: string) =>
  text.startsWith('{') && text.includes('"ilexical"') && text.includes('"editorState"');

export const conversions = {
  /** Calls an optional capability: where it is missing or throws, the answer says so instead of failing. */
  async asPromiseNoReject<Answer extends object = object>(
    call: unknown,
    options?: unknown,
  ): Promise<Partial<Answer> & { errMsg?: string }> {
    let answer: Answer;
    try {
      answer = (call as (options: unknown) => Answer)(options);
    } catch (error) {
      return { errMsg: `asPromiseNoReject:fail ${error}` } as Answer;
    }
    return answer;
  },
  richtextToText(text?: string | null): string | null | undefined {
    // Null and empty input take the HTML way too, so JSON.parse only sees text that passed the
    // check.
    if (!text || !isEditorState(text)) return htmlToText(text);
    return textsOf(JSON.parse(text).editorState?.root).join('');
  },
  base64Encode: (text: string) => base64.encode(utf8.decode(text)),
  base64Decode: (text: string) => utf8.encode(base64.decode(text)),
  /** Web pages hand their bytes over as a list. */
  Uint8ArrayToBase64: (bytes: ArrayLike<number>) => base64.encode(Uint8Array.from(bytes)),
  base64ToUint8Array: (text: string) => base64.decode(text),
};
