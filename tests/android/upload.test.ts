import { filePart } from '@/base/files/filePart';
import { multipartForm } from '@/base/net/multipart';

test('a phone encodes the name of a file once', async () => {
  const { default: FormData } = jest.requireActual('react-native/Libraries/Network/FormData');
  Object.assign(globalThis, { FormData });
  const form: any = await multipartForm({ file: filePart('file:///DCIM/%E9%98%B2%E7%9B%97%E9%97%A8.jpg') });
  const [part] = form.getParts();
  expect(part.headers['content-disposition']).toBe(
    `form-data; name="file"; filename="${encodeURIComponent('防盗门.jpg')}"`,
  );
});
