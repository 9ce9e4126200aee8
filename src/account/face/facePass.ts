import { getAsyncStorage, removeStorage, setStorage } from '@/base/storage/store';
import { readMainToken } from '@/base/tools/tokens';

/** The login whose user has shown his face since the app started, or need not. */
let passed = '';

export const hasShownFace = async () => passed === (await readMainToken());

/** A login shows its face before it is stored: `keepPass` is called again when it is. */
export async function keepPass(login = passed) {
  passed = login;
  if (await hasShownFace()) await setStorage('facePassToken', login);
}

/** Whether the user has passed with this login at all, though the app may have been started since. */
export const hasPass = async () => (await getAsyncStorage('facePassToken')) === (await readMainToken());

export async function endPass() {
  passed = '';
  await removeStorage('facePassToken');
}
