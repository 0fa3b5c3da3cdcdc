import type { VykProxyBase } from '../../../runtime/proxy';
import type { ModalQuestion } from '../../../runtime/showModal';

/** The question's text, or all that differs from "提示" with "取消" and "确定". */
export type Question = string | ModalQuestion;

/** Asks the user. A dialog that was closed without a button is a no. */
export async function isConfirmed(vyk: VykProxyBase, question: Question): Promise<boolean> {
  const own = typeof question === 'string' ? { content: question } : question;
  const { confirm } = await vyk.showModal({ title: '提示', confirmText: '确定', cancelText: '取消', ...own });
  return confirm;
}
