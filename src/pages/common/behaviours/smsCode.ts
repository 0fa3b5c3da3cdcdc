import type { Translate } from '../../../net/translations';
import { phrase } from '../../../runtime/phrase';
import type { StoreContext } from '../../../runtime/store';

const SECONDS = 60;
const TICK = 1000;

/** The wait before another SMS code can be sent. */
export interface SmsCodeState {
  /** The seconds left. */
  timeout: number;
  sending: boolean;
}

export const idleSmsCode: SmsCodeState = { timeout: SECONDS, sending: false };

export const startedSmsCode = { 'state.timeout': SECONDS, 'state.sending': true } as const;

export const calcCodeDisplay = ({ sending, timeout }: SmsCodeState, t: Translate): string =>
  sending ? phrase(t, '验证码(${t1})', timeout) : t('发送验证码');

export const isMobile = (text: string): boolean => /^\d{11}$/.test(text);

/** Counts the wait down while its page is shown; it stands still while the page is hidden. */
export function createSmsCodeTimer() {
  let isHidden = false;
  let pending: ReturnType<typeof setTimeout> | undefined;

  const stop = () => {
    clearTimeout(pending);
    pending = undefined;
  };

  return {
    /** Hiding and leaving a page need no action of its own for this. */
    follow({ $store }: StoreContext<SmsCodeState>): void {
      $store.subscribeAction({
        enter({ type }) {
          if (type === 'onShow') isHidden = false;
          if (type !== 'onHide' && type !== 'onUnload') return;
          isHidden = true;
          stop();
        },
      });
    },

    start({ state, commit }: StoreContext<SmsCodeState>): void {
      const tick = () => {
        if (state.sending) {
          const isOver = state.timeout <= 1;
          commit('setState', {
            'state.timeout': isOver ? SECONDS : state.timeout - 1,
            'state.sending': !isOver,
          });
        }
        pending = setTimeout(tick, TICK);
      };
      if (!isHidden && pending === undefined) tick();
    },
  };
}
