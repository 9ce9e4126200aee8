import * as Speech from 'expo-speech';
import { NativeModules, Platform } from 'react-native';

export interface SpeechRequest {
  text: string;
  language: string;
}

interface SpeechBridge {
  speak(request: SpeechRequest, callback: () => void): void;
  stop(): void;
}

const canSpeak = () => Platform.OS !== 'web' || 'speechSynthesis' in globalThis;

const expoSpeech: SpeechBridge = {
  /** Calls back when the text has been read or was cut short. */
  speak({ text, language }, callback) {
    if (!canSpeak()) return callback();
    Speech.speak(text, {
      // No voice knows the language by the name that the app has always sent.
      language: language === 'zh-CH' ? 'zh-CN' : language,
      onDone: callback,
      onStopped: callback,
      onError: callback,
    });
  },
  stop: () => void (canSpeak() && Speech.stop()),
};

export const SpeechModule: SpeechBridge = NativeModules.SpeechModule ?? expoSpeech;
