import { SpeechTool } from './SpeechTool';

test('a text is read in Chinese, a request in its own language', async () => {
  const said: [string, string][] = [];
  Object.assign(window, {
    SpeechSynthesisUtterance: class {
      lang = '';
      text = '';
      onend?: (event: object) => void;
    },
    speechSynthesis: {
      speak(utterance: { text: string; lang: string; onend(event: object): void }) {
        said.push([utterance.text, utterance.lang]);
        utterance.onend({});
      },
    },
  });
  await new Promise<void>((done) => SpeechTool.speak('匹配成功', done));
  await new Promise<void>((done) => SpeechTool.speak({ text: 'Done', language: 'en-US' }, done));
  expect(said).toEqual([
    ['匹配成功', 'zh-CN'],
    ['Done', 'en-US'],
  ]);
});
