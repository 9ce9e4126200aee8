import { render, waitFor } from '@testing-library/react-native';
import { getDocumentAsync } from 'expo-document-picker';
import { startActivityAsync } from 'expo-intent-launcher';
import { shareAsync } from 'expo-sharing';
import { PluginList } from '@/base/native/PluginList';
import { onUncaughtFailure } from '@/base/platform/uncaught';
import { PdfReader } from '@/system/pdf/PdfReader';
import { FileChooser } from '@/ui/media/FileChooser';
import { Toast } from '@/ui/Toast';

const mockCopies: string[][] = [];
/** What there is to read of a file, and what its app claims. */
const mockSizes: Record<string, { real: number; claimed: number }> = {};
jest.mock('expo-file-system', () => ({
  Paths: { cache: { uri: 'file:///cache' }, document: { uri: 'file:///documents' } },
  File: function File(uri: string) {
    const copy = async (target: { uri: string }) => {
      mockCopies.push([uri, target.uri]);
      const { claimed = 5 } = mockSizes[uri] ?? {};
      mockSizes[target.uri] = { real: claimed, claimed };
    };
    const parentDirectory = { create() {} };
    return {
      uri,
      exists: true,
      get size() {
        return mockSizes[uri]?.real;
      },
      contentUri: 'content://file',
      type: 'application/pdf',
      parentDirectory,
      copy,
    };
  },
}));
jest.mock('expo-file-system/legacy', () => ({
  copyAsync: async ({ from, to }: { from: string; to: string }) => void (mockSizes[to] = mockSizes[from]!),
}));
jest.mock('expo-document-picker');
jest.mock('expo-intent-launcher');
jest.mock('expo-sharing');
jest.mock('@/system/pdf/PdfPages', () => ({ __esModule: true, default: () => null }));

test('one file opens after the other; while the launcher still waits for the first, the next one is shared', async () => {
  const start = jest.mocked(startActivityAsync);
  PluginList.openFile('/documents/a.pdf');
  await waitFor(() => expect(start).toHaveBeenCalledTimes(1));
  // In a task of its own the viewer would never tell the launcher that it has ended.
  expect(start.mock.calls[0]![1]).toMatchObject({ flags: 1 });

  start.mockRejectedValueOnce(Object.assign(new Error(), { code: 'E_ACTIVITY_ALREADY_STARTED' }));
  PluginList.openFile('/documents/b.pdf');
  await waitFor(() =>
    expect(shareAsync).toHaveBeenCalledWith('file:///documents/b.pdf', { mimeType: 'application/pdf' }),
  );
});

test('of a chosen file the app takes a copy, and the own one of the user stays', async () => {
  const file = { uri: 'content://downloads/7', name: '合同.pdf', size: 5, lastModified: 1 };
  jest.mocked(getDocumentAsync).mockResolvedValueOnce({ canceled: false, assets: [file] });
  const path = await new Promise((onDone) => FileChooser.Show({ onDone }));
  expect(mockCopies).toEqual([[file.uri, path]]);
});

test.each([
  ['arrives whole', 5],
  ['is refused where it is empty', 0],
])('a file that another app hands out bit by bit %s', async (_, real) => {
  const file = { uri: `content://chat/${real}`, name: `${real}.pdf`, lastModified: 1 };
  mockSizes[file.uri] = { real, claimed: 0 };
  jest.mocked(getDocumentAsync).mockResolvedValueOnce({ canceled: false, assets: [file] });
  const told = jest.spyOn(Toast, 'show').mockReturnValue(undefined);
  const onDone = jest.fn();
  FileChooser.Show({ onDone });
  if (real) await waitFor(() => expect(mockSizes[onDone.mock.calls[0]?.[0]]).toEqual({ real, claimed: 0 }));
  else await waitFor(() => expect(told).toHaveBeenCalledWith('文件选择失败'));
  expect(onDone).toHaveBeenCalledTimes(real ? 1 : 0);
});

test('a failure that nothing caught is told, but not that a page of the app was spoken to too early', () => {
  const engine = { enablePromiseRejectionTracker: jest.fn() };
  Object.assign(globalThis, { HermesInternal: engine });
  const told = jest.fn();
  onUncaughtFailure(told);
  const { onUnhandled } = engine.enablePromiseRejectionTracker.mock.calls[0]![0];
  const early = `Call to function 'DomWebView.injectJavaScript' has been rejected.
→ Caused by: Unable to find the class expo.modules.webview.DomWebView view with tag 7`;
  onUnhandled(1, new Error(early));
  // So says an iPhone.
  onUnhandled(1, new Error("ViewNotFound<DomWebView>: Unable to find the 'DomWebView' view with tag '7'"));
  onUnhandled(2, 'broken');
  expect(told.mock.calls).toEqual([['broken']]);
});

test('a PDF file whose page never starts is given up', async () => {
  jest.useFakeTimers();
  const onFailure = jest.fn();
  await render(<PdfReader url="https://files.test/a.pdf" onFailure={onFailure} />);
  await jest.advanceTimersByTimeAsync(14_000);
  expect(onFailure).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1000);
  expect(onFailure).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});
