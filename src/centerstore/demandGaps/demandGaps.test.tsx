import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { refuse } from '../../../backend/service';
import { scrollToEnd, see, seeNot, tap } from '../../../tests/app';
import { backend, bodiesTo } from '../../../tests/backend';
import { openCenterStore } from '../../../tests/centerStore';

/** What the pages have asked for: tab, page and size. */
const asked = async () =>
  (await bodiesTo('/getinventorygaps')).map(({ type, page, pagesize }) => `${type}: ${page}, ${pagesize}`);

test('a gap that does not count moves to the other page, and both show all that they had', async () => {
  await openCenterStore('需求差缺');
  await see('64');
  await scrollToEnd(0);
  await waitFor(async () => expect(await asked()).toEqual(['1: 1, 20', '2: 1, 20', '1: 2, 20']));
  const move = async () => {
    // The first one is the title of the page.
    const marks = screen.getAllByText('无效数据');
    await act(async () => void fireEvent.click(marks[1]!));
  };
  await tap('更多', 0);
  await see('收起');
  backend.faults.answer('/changeinventorytype', refuse('服务器繁忙'));
  await move();
  await see('服务器繁忙');
  await move();
  await see('修改成功');
  await see('63');
  expect((await bodiesTo('/changeinventorytype'))[1].data).toEqual({
    productMD5: expect.any(String),
    type: 2,
  });
  expect((await asked()).slice(3)).toEqual(['1: 1, 40', '1: 1, 40', '2: 1, 20']);
  // The next one, which has taken its place, is as it was.
  await seeNot('收起');
});
