import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { launchImageLibraryAsync } from 'expo-image-picker';
import type { DoorUrls } from '@/aftersale/service';
import { disk } from '@/base/files/disk';
import { bottomLock } from '@/ui/CusBottomButton';
import { startApp, tap, tapLabel } from './app';
import { enter } from './systems';

/** Who declares batches, who declares single doors from outside, and who reviews and handles both. */
export type AfterSaleUser = 'u1' | 'u2' | 'u4';

/** Opens the after-sales of doors as the menu of the module does. */
export const openAfterSale = (as: AfterSaleUser, type = 'door') =>
  startApp({
    as,
    at: 'AfterSaleIndex',
    params: { type, pageTitle: '门产品', urls: { quality: 'http://localhost/demo/aftersale/doors/entry' } },
  });

/** The endpoint table for a screen behind the entry. */
export const enterAfterSale = async (as: AfterSaleUser) =>
  (await enter('afterSale', '/aftersale/doors', as)) as DoorUrls;

/** The button at the foot of a form ignores a second press for a while. */
export const submit = async (text = '提交') => {
  bottomLock.free();
  await tap(text);
};

/** Chooses in a row that opens a menu. The same text may stand elsewhere, such as on the list below. */
export const choose = async (title: string | RegExp, option: string) => {
  await tap(title);
  const found = await waitFor(() => {
    const item = screen.queryAllByText(option).findLast((text) => text.closest('[role="menuitem"]'));
    expect(item).toBeDefined();
    return item!;
  });
  await act(async () => void fireEvent.click(found));
};

/** Picks files with a button of a form. The test mocks `expo-image-picker`. */
export async function pickMedia(button: string, ...files: { fileName: string; fileSize: number }[]) {
  const assets = files.map((file) => ({
    uri: `file:///${file.fileName}`,
    mimeType: 'image/jpeg',
    width: 3,
    height: 4,
    ...file,
  }));
  jest.mocked(launchImageLibraryAsync).mockResolvedValue({ canceled: false, assets });
  for (const { fileName } of files) await disk.write(`/${fileName}`, 'content');
  await tapLabel(button);
}

export const pickPhotos = (...names: string[]) =>
  pickMedia('添加图片', ...names.map((fileName) => ({ fileName, fileSize: 10 })));
