/*
 * Speaks texts and tells the shared listeners how each one goes, under ids that count up from 1.
 */
import * as Speech from 'expo-speech';

export type SpeechStage = 'start' | 'finish' | 'cancel';

/** The engine's event names the utterance, so that a listener can tell one text from the next. */
export interface SpeechEvent {
  utteranceId: number;
}

type Listener = (stage: SpeechStage, event: SpeechEvent) => void;

const listeners = new Set<Listener>();
let lastUtteranceId = 0;

export const speech = {
  // Resolves without waiting for the speech to end; listeners learn of that by "finish" or
  // "cancel".
  async speak(text: string, options: Speech.SpeechOptions = {}): Promise<void> {
    const event = { utteranceId: ++lastUtteranceId };
    const tell = (stage: SpeechStage) => () => listeners.forEach((listener) => listener(stage, event));
    // Set after the spread, these replace callbacks of the same names in `options`.
    Speech.speak(text, { ...options, onStart: tell('start'), onDone: tell('finish'), onStopped: tell('cancel') });
  },
  voices: () => Speech.getAvailableVoicesAsync(),
  stop: () => Speech.stop(),
  addListener: (listener: Listener) => void listeners.add(listener),
  removeAllListeners: () => listeners.clear(),
};
