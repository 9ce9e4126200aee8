import { waitFor } from '@testing-library/react';
import { backend } from '../../../tests/backend';
import * as album from '../files/album';
import { otherApps } from './otherApps';

const address = 'http://localhost/demo/picture?fileId=7';
const picture = () => new Response('picture', { headers: { 'Content-Type': 'image/png' } });
const file = { type: 'image/png', size: 7 };

afterEach(() => jest.restoreAllMocks());

test.each([
  ['as a picture', picture(), undefined, [{ files: [expect.objectContaining(file)] }], 0],
  ['by its address where it can’t be had', Response.error(), undefined, [{ url: address }], 0],
  ['to be sent by the user where the browser refuses', picture(), 'NotAllowedError', [{}], 1],
  ['to nobody where he thinks better of it', picture(), 'AbortError', [{}], 0],
])('a picture without a link is handed on %s', async (_, reply, refusal, offered, saved) => {
  backend.faults.answer('/picture', reply);
  const share = jest.fn(async (_data: ShareData) => {
    if (refusal) throw new DOMException('', refusal);
  });
  Object.assign(navigator, { share, canShare: () => true });
  URL.createObjectURL = () => 'blob:7';
  const save = jest.spyOn(album, 'saveToAlbum').mockResolvedValue('');
  otherApps.shareSNS('QQ', '', '', address, null, '');
  await waitFor(() => expect(share.mock.calls).toMatchObject([offered]));
  await waitFor(() => expect(save).toHaveBeenCalledTimes(saved));
});
