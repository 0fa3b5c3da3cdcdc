import { randomInt } from 'node:crypto';
import { wallClock, clock } from '../clock.ts';
import { Limit } from './limit.ts';

const minute = 60_000;
const lifetime = 10 * minute;
const triesPerCode = 5;
const keptMessages = 50;

interface SmsMessage {
  time: string;
  mobile: string;
  text: string;
}

interface IssuedCode {
  code: string;
  expires: number;
  triesLeft: number;
}

/**
 * Issues the codes that prove whose a mobile number is. No message leaves this machine: they are written to the log
 * and kept in an inbox for developers. Codes live in memory only, so a restart ends them.
 */
export class SmsCodes {
  /** Newest first. */
  readonly inbox: SmsMessage[] = [];
  readonly #issued = new Map<string, IssuedCode>();
  /** A little less than the minute that the app counts down, so that its clock may run ahead. */
  readonly #pause = new Limit(1, 50_000);
  readonly #perMobile = new Limit(10, 60 * minute);
  readonly #perDevice = new Limit(20, 60 * minute);

  /** Answers why no code was sent, or null once it was. The code counts for this `trier` alone. */
  send(mobile: string, device: string, trier = mobile): string | null {
    // The device pauses too: once it has bound a number, it is another trier of it.
    const pauses = new Set([trier, `${mobile} ${device}`]);
    if (![...pauses].every((key) => this.#pause.take(key))) return '验证码发送过于频繁，请稍后再试';
    if (!this.#perMobile.take(trier) || !this.#perDevice.take(device)) return '验证码发送次数过多，请一小时后再试';
    const now = clock.now();
    for (const [known, { expires }] of this.#issued) if (expires <= now) this.#issued.delete(known);

    const code = String(randomInt(1_000_000)).padStart(6, '0');
    this.#issued.set(trier, { code, expires: now + lifetime, triesLeft: triesPerCode });
    const text = `【Rovaly】验证码 ${code}，10 分钟内有效。请勿告诉他人。`;
    this.inbox.unshift({ time: wallClock(now), mobile, text });
    this.inbox.length = Math.min(this.inbox.length, keptMessages);
    console.log(`SMS to ${mobile}: ${text}`);
    return null;
  }

  /** Answers why the code doesn't count, or null when it does. It goes on counting until it is used up. */
  check(trier: string, code: string): string | null {
    const issued = this.#issued.get(trier);
    if (!issued || issued.expires <= clock.now()) return '验证码已失效，请重新获取';
    if (issued.triesLeft === 0) return '验证码错误次数过多，请重新获取';
    if (issued.code === code) return null;
    issued.triesLeft -= 1;
    return '验证码错误';
  }

  useUp(trier: string): void {
    this.#issued.delete(trier);
  }
}
