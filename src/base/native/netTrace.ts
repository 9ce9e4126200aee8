import { emitEvent } from '../events';
import type { NetTraceBridge } from './bridge';
import { failAfter } from '../failAfter';

const tries = 4;
/** The number of the newest diagnosis. Older ones say nothing any more. */
let newest = 0;

/** How long a server takes to answer at all, whatever it says. */
async function probe(url: string) {
  const start = Date.now();
  // `no-cors` lets a browser ask servers that don't expect it. It hides their status, which then reads 0.
  const { status } = await failAfter(3000, fetch(url, { method: 'HEAD', mode: 'no-cors' }));
  return { url, status, time: Date.now() - start };
}

/** Nothing when no address answers. Not every phone's engine has `Promise.any`. */
const firstAnswer = (urls: string[]) =>
  new Promise<Awaited<ReturnType<typeof probe>> | undefined>((done) => {
    const probes = urls.map((url) => probe(url).then(done, () => undefined));
    void Promise.all(probes).then(() => done(undefined));
  });

async function trace(address: string) {
  const own = ++newest;
  let log = '';
  const tell = (line: string) => {
    log += `${line}\n`;
    if (own === newest) emitEvent('NetTraceUpdate', { url: address, log });
  };
  let urls = /^https?:\/\//.test(address) ? [address] : [`https://${address}`, `http://${address}`];
  const times: number[] = [];

  tell(`开始诊断 ${address}`);
  tell(`时间：${new Date().toLocaleString('zh-CN')}`);
  for (let count = 1; count <= tries && own === newest; count += 1) {
    const answer = await firstAnswer(urls);
    if (answer) {
      urls = [answer.url];
      times.push(answer.time);
      tell(`第${count}次：${answer.time} 毫秒${answer.status ? `，状态码 ${answer.status}` : ''}`);
    } else {
      tell(`第${count}次：没有应答`);
    }
  }
  const average = Math.round(times.reduce((sum, time) => sum + time, 0) / times.length);
  tell(`诊断结束：应答 ${times.length}/${tries}${times.length ? `，平均 ${average} 毫秒` : ''}`);
  return log;
}

export const netTrace: NetTraceBridge = {
  NetTrace: (address, callback) => void trace(address).then(callback),
  finishNetTrace: () => void (newest += 1),
};
