import { systemAlert } from '../platform/alert';
import { showCustomShowModal, toModalResult, type ModalResult, type ShowModalOption } from './customModal';

export interface ModalQuestion extends ShowModalOption {
  /** "wechat" asks through the app's own modal, anything else through the system's. */
  styleType?: string;
}

export function showModal(option: ModalQuestion): Promise<ModalResult> {
  const { title = '', content = '', showCancel = true, cancelText = '取消', confirmText = '确认', styleType } = option;
  if (styleType === 'wechat') return showCustomShowModal(true, option);
  return new Promise((resolve) => {
    const cancel = () => resolve(toModalResult('cancel'));
    systemAlert(
      String(title),
      String(content),
      [
        ...(showCancel ? [{ text: cancelText, style: 'cancel' as const, onPress: cancel }] : []),
        { text: confirmText, onPress: () => resolve(toModalResult('confirm')) },
      ],
      // Only a notice is closed by a tap beside it: nobody has read a question that went that way.
      { cancelable: !showCancel, onDismiss: cancel },
    );
  });
}
