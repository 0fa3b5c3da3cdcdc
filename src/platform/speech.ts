import * as Speech from 'expo-speech';

type SpeechEvent = 'tts-start' | 'tts-finish' | 'tts-cancel';

const listeners = new Set<(event: SpeechEvent) => void>();
const tell = (event: SpeechEvent) => () => listeners.forEach((listener) => listener(event));

export const speech = {
  async speak(text: string, options: Speech.SpeechOptions = {}): Promise<void> {
    Speech.speak(text, {
      ...options,
      onStart: tell('tts-start'),
      onDone: tell('tts-finish'),
      onStopped: tell('tts-cancel'),
    });
  },
  voices: () => Speech.getAvailableVoicesAsync(),
  stop: () => Speech.stop(),
  addListener: (listener: (event: SpeechEvent) => void) => void listeners.add(listener),
  removeAllListeners: () => listeners.clear(),
};
