import { getRecord } from '@/base/storage/store';
import { Toast } from '@/ui/Toast';

const readAddresses = async () => (await getRecord('maincfg'))?.other;

/** An address of the login and its forms. They come with the main configuration. */
export const addressOf = async (name: string) => (await readAddresses())?.[name] ?? '';

/** Tells a user whose form could not be sent. */
export async function checkAddresses() {
  if (!(await readAddresses())) Toast.show('页面初始化错误！');
}
