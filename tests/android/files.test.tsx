import { render, waitFor } from '@testing-library/react-native';
import { getDocumentAsync } from 'expo-document-picker';
import { startActivityAsync } from 'expo-intent-launcher';
import { shareAsync } from 'expo-sharing';
import { PluginList } from '@/base/native/PluginList';
import { PdfReader } from '@/system/pdf/PdfReader';
import { FileChooser } from '@/ui/media/FileChooser';

const mockCopies: string[][] = [];
jest.mock('expo-file-system', () => ({
  Paths: { cache: { uri: 'file:///cache' }, document: { uri: 'file:///documents' } },
  File: function File(uri: string) {
    const copy = async (target: { uri: string }) => mockCopies.push([uri, target.uri]);
    const parentDirectory = { create() {} };
    return {
      uri,
      exists: true,
      contentUri: 'content://file',
      type: 'application/pdf',
      parentDirectory,
      copy,
    };
  },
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
