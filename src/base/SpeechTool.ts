import { SpeechModule, type SpeechRequest } from './native/speech';

/** Reads short texts aloud. */
export const SpeechTool = {
  speak: (textOrRequest: string | SpeechRequest, callback = () => {}) =>
    SpeechModule.speak(
      typeof textOrRequest === 'string' ? { text: textOrRequest, language: 'zh-CH' } : textOrRequest,
      callback,
    ),
  stop: () => SpeechModule.stop(),
};
