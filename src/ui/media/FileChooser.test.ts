import { getDocumentAsync } from 'expo-document-picker';
import { FileChooser } from './FileChooser';

jest.mock('expo-document-picker');

test.each([
  ['合同.PDF', undefined, true],
  ['合同.PDF', [], true],
  ['合同.PDF', ['.pdf', 'doc'], false],
  ['pdf.xlsx', ['pdf'], true],
  ['合同.pdf', /\.pdf$/, true],
  ['合同.exe', '\\.(pdf|docx?)$', false],
])('%p with the filter %p: %p', async (name, filter, isTaken) => {
  jest.mocked(getDocumentAsync).mockResolvedValueOnce({
    canceled: false,
    assets: [{ uri: 'blob:http://localhost/1', name, lastModified: 1 }],
  });
  const taken = await new Promise((done) =>
    FileChooser.Show({ title: '所有文件', filter, onDone: () => done(true), onCancel: () => done(false) }),
  );
  expect(taken).toBe(isTaken);
});
