import { clock } from '../clock.ts';
import { answersAreKept } from '../methods/answers.ts';
import { isRefusal } from '../records/refused.ts';
import { sha256 } from '../sha256.ts';

/**
 * What calls with an SMS code were answered, for phones that have lost it: the code counts once. The replies hold
 * tokens, so like the codes they live in memory only.
 */
export class LoginReplies {
  /** The oldest stands first. */
  readonly #replies = new Map<string, { reply: Promise<unknown>; at: number }>();

  /** Answers `work`, or what it has answered to the same question. A refusal used up nothing, and is not kept. */
  once(question: unknown[], work: () => unknown): Promise<unknown> {
    const now = clock.now();
    for (const [known, { at }] of this.#replies) if (at <= now - answersAreKept) this.#replies.delete(known);
    const key = sha256(JSON.stringify(question));
    const known = this.#replies.get(key);
    if (known) return known.reply;

    const reply = Promise.try(work);
    this.#replies.set(key, { reply, at: now });
    const forget = () => this.#replies.delete(key);
    reply.then((answered) => isRefusal(answered) && forget(), forget);
    return reply;
  }
}
