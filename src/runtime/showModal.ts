import { translateNow } from '../net/translations';
import { systemAlert } from '../platform/alert';
import {
  askCustomModal,
  closeCustomModalOpenedWithin,
  getCustomModalCount,
  toModalResult,
  type ModalAnswer,
  type ModalResult,
  type ShowModalOption,
} from './customModal';
import { inSense } from './inSense';

export interface ModalQuestion extends ShowModalOption {
  /** "wechat" asks through the app's own modal, anything else through the system's. */
  styleType?: string;
}

interface OpenQuestion<Answer = ModalResult> {
  answer: Promise<Answer>;
  /** Takes it away, which counts as a no. */
  withdraw: () => void;
}

export function openCustomModal(option: ShowModalOption): OpenQuestion<ModalAnswer> {
  const answer = askCustomModal(option);
  const count = getCustomModalCount();
  return { answer, withdraw: () => closeCustomModalOpenedWithin(count) };
}

export function openQuestion(option: ModalQuestion): OpenQuestion {
  const { title = '', content = '', showCancel = true, cancelText = '取消', confirmText = '确认', styleType } = option;
  if (styleType === 'wechat') {
    const modal = openCustomModal(option);
    return { ...modal, answer: modal.answer.then(toModalResult) };
  }
  let withdraw = () => {};
  const answer = new Promise<ModalResult>((resolve) => {
    const cancel = () => resolve(toModalResult('cancel'));
    const close = systemAlert(
      String(title),
      String(content),
      [
        ...(showCancel
          ? [{ text: inSense('question', cancelText, translateNow), style: 'cancel' as const, onPress: cancel }]
          : []),
        { text: confirmText, onPress: () => resolve(toModalResult('confirm')) },
      ],
      // Only a notice is closed by a tap beside it: nobody has read a question that went that way.
      { cancelable: !showCancel, onDismiss: cancel },
    );
    withdraw = () => {
      close();
      cancel();
    };
  });
  return { answer, withdraw };
}

export const showModal = (option: ModalQuestion): Promise<ModalResult> => openQuestion(option).answer;
