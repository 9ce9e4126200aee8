import { emitEvent } from '../events';
import { timedOut } from './envelope';

declare module '../events' {
  interface AppEvents {
    /** How much of the files under way is on the server, from 0 to 1; nothing once all are. */
    uploading: number | undefined;
  }
}

interface Upload {
  method: string;
  headers: Record<string, string>;
  body: FormData;
}

/** More at a time would only make each slower. */
const most = 3;
/** A large file may take its time on a slow network, but a silence of so long is a failure, as with any call. */
const patience = 180_000;

const waiting: (() => void)[] = [];
let running = 0;
/** How much is up of each, until all are. */
let parts: { up: number }[] = [];

function tellProgress() {
  if (!running) parts = [];
  const up = parts.reduce((sum, part) => sum + part.up, 0);
  emitEvent('uploading', running ? up / parts.length : undefined);
}

async function takeTurn() {
  if (running < most) running += 1;
  else await new Promise<void>((start) => waiting.push(start));
}

function endTurn() {
  const start = waiting.shift();
  if (start) start();
  else running -= 1;
}

async function send(url: string, { method, headers, body }: Upload, onProgress: (up: number) => void) {
  // `fetch` doesn't tell how much has gone out.
  const request = new XMLHttpRequest();
  let silence: ReturnType<typeof setTimeout>;
  const sent = new Promise<void>((done, fail) => {
    const wait = () => {
      clearTimeout(silence);
      silence = setTimeout(() => fail(new Error(timedOut)), patience);
    };
    request.open(method, url);
    for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value);
    request.upload.onprogress = ({ loaded, total }) => {
      wait();
      if (total) onProgress(loaded / total);
    };
    request.onload = () => done();
    request.onerror = () => fail(new TypeError('Network request failed'));
    wait();
    request.send(body);
  });
  try {
    await sent;
  } catch (error) {
    request.abort();
    throw error;
  } finally {
    clearTimeout(silence!);
  }
  return {
    status: request.status,
    statusText: request.statusText,
    headers: { get: (name: string) => request.getResponseHeader(name) },
    text: async () => request.responseText,
  };
}

/** Sends a form with files, a few at a time. It gives what of a reply the exchange reads. */
export async function upload(url: string, form: Upload) {
  const part = { up: 0 };
  parts.push(part);
  await takeTurn();
  try {
    return await send(url, form, (up) => {
      part.up = up;
      tellProgress();
    });
  } finally {
    part.up = 1;
    endTurn();
    tellProgress();
  }
}
