import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { navigationRef } from '@/base/nav/nav';
import { ImagePicker } from '@/ui/media/ImagePicker';
import { refuse } from '../../../backend/service';
import { accept, notesIn } from '../../../backend/project/deliveries';
import { press, pressBack, see, startApp, tap, tapLabel, type } from '../../../tests/app';
import { backend, bodiesTo, callsTo, loseReplyTo, replyWith } from '../../../tests/backend';
import { enter } from '../../../tests/systems';

const scan = (...codes: string[]) => type('手动输入条码/扫码', codes.map((code) => `${code}\n`).join(''));

/** What the table says of its only line: sent, scanned, counted. */
const counts = () => screen.getByText('樘').parentElement!.parentElement!.textContent!.split('樘')[1];

describe('the arrival of a delivery note', () => {
  const open = async () => {
    const urls = await enter('project', '/project/ShipNoteList', 'u1');
    await startApp({ as: 'u1', at: 'ShipNoteList', params: { pjId: 101, pjName: '金华万达广场二期', urls } });
    await openNote('FH20270001');
  };
  const openNote = async (number: string) => {
    await tap(number);
    await see('提交验收');
  };
  /** The doors of a line: those of the first note, and of the one behind it. */
  const doorsOf = (note: number) => notesIn(backend.world)[note]!.lines[0]!.barcodes;

  test('keeps its codes until it is sent, and touches those of no other note', async () => {
    // Work orders may come as numbers.
    const [line] = notesIn(backend.world)[0]!.lines;
    Object.assign(line!, { gongdanh: Number(line!.gongdanh) });
    await open();
    const [one, two, three] = doorsOf(0);
    const [foreign] = doorsOf(1);
    await scan(one!, two!, foreign!, one!);
    await see('该产品不在此发货单上');
    expect(counts()).toBe('520');

    const four = doorsOf(0)[3]!;
    for (const code of [three!, four]) {
      backend.faults.answer('checkBarcodeUrl', new Response('<html>', { status: 502 }));
      await scan(code);
    }
    await waitFor(() => expect(screen.getAllByText('重试')).toHaveLength(2));
    await press('提交验收');
    await see(/还有2个条码没有查询结果/);

    await pressBack();
    await openNote('FH20270002');
    await scan(foreign!);
    await see(/已扫描 1/);
    await pressBack();
    await openNote('FH20270001');
    await see(/已扫描 5/);
    // One answer tells that the others can be had as well.
    await act(async () => screen.getAllByText('重试')[0]!.click());
    await waitFor(() => expect(counts()).toBe('540'));
    await scan(one!);
    await see('请勿重复扫码！');

    const release = backend.faults.hold('submitUrl');
    await press('提交验收');
    await scan(doorsOf(0)[4]!);
    await see('正在提交，请稍后重新扫描');
    release();
    await see('提交成功！');
    const [body] = await bodiesTo('submitUrl');
    expect(body.data.orders).toMatchObject([{ num: 5, scan_num: 4, input_num: 0 }]);
    await waitFor(() => expect(callsTo('cumulativeGoodsNumUrl')).toHaveLength(2));
    await openNote('FH20270002');
    await see(/已扫描 1/);
    // Who has just looked at the remark scans on.
    await type('请输入验收备注', `${doorsOf(1)[1]}\n`);
    await see(/已扫描 2/);
    expect(screen.getByPlaceholderText<HTMLTextAreaElement>('请输入验收备注').value).toBe('');
  });

  test('counts no door twice where nobody answers, whether or not the acceptance has arrived', async () => {
    await open();
    const [one, two] = doorsOf(0);
    await scan(one!, two!);
    await waitFor(() => expect(counts()).toBe('520'));
    const sendInVain = async () => {
      await press('提交验收');
      await see(/网络中断/);
    };
    backend.faults.answer('submitUrl', new Response('', { status: 504 }));
    await sendInVain();
    await see(/已扫描 2/);
    expect(counts()).toBe('520');

    loseReplyTo('submitUrl');
    await press('提交验收');
    await see(/没有收到答复/);
    await tap('确定');
    await see(/已扫描 0/);
    expect(counts()).toBe('520');
  });

  test('an acceptance that arrives late takes its own codes along, and none that was scanned since', async () => {
    await open();
    const [one, two, three] = doorsOf(0);
    await scan(one!, two!);
    backend.faults.answer('submitUrl', new Response('', { status: 504 }));
    await press('提交验收');
    await see(/网络中断/);
    await scan(three!);
    await see(/已扫描 3/);
    notesIn(backend.world)[0]!.lines[0]!.scan_num = 2;
    await pressBack();
    await openNote('FH20270001');
    await see(/已扫描 1/);
    expect(counts()).toBe('530');
  });

  test('a refused code is corrected until it passes, and counts until it is deleted', async () => {
    await open();
    const [one, two] = doorsOf(0);
    const [first, second] = ['9'.repeat(18), '8-'.repeat(9)];
    await scan(one!, first!, second!);
    await see('条码不存在');
    await tapLabel(`修改${second}`);
    await type('请输入条码', '7');
    await tapLabel(`修改${first}`);
    await see('请确认修改条码');
    const correct = async (code: string) => {
      await type('请输入条码', code);
      await tapLabel(/^保存/);
    };
    await correct('');
    await see('不可为空');
    await correct('123');
    await see('长度不符合规范');
    await correct(one!);
    await see('与已有条码重复！');
    await correct(two!);
    await waitFor(() => expect(counts()).toBe('520'));
    await tapLabel(`删除${two}`);
    await tap('确定');
    await waitFor(() => expect(counts()).toBe('510'));
  });

  test('what is counted by hand stays within what was sent, and a lost race is told', async () => {
    await open();
    const count = async (from: string, to: string) => {
      await tap(from);
      const input = await screen.findByDisplayValue(from);
      await act(async () => void fireEvent.change(input, { target: { value: to } }));
      await tap('确定');
    };
    await count('0', '6');
    await see('手输数量不能超过发货数量！');
    await count('0', '5');
    await waitFor(() => expect(counts()).toBe('505'));
    await scan(doorsOf(0)[0]!);
    await waitFor(() => expect(counts()).toBe('515'));
    await tap('提交验收');
    await see('扫码数量超过发货数量！');

    accept(notesIn(backend.world)[0]!, '孙丽');
    await tap('一键验收');
    await press('提交验收');
    await see('该发货单已由孙丽验收');
    expect(callsTo('submitUrl').map(({ url }) => url)).toEqual([expect.stringContaining('tag=1')]);
    await tap('确定');
    // The note shows what he has entered.
    await waitFor(() => expect(callsTo('detailUrl')).toHaveLength(2));
    await tap('扫码验收');
    await see(/已扫描 0/);
    expect(navigationRef.getCurrentOptions()).toMatchObject({ gestureEnabled: false });
    await pressBack();
    await see('返回后未提交的数据将会丢失，确认返回?');
  });
});

afterEach(() => jest.restoreAllMocks());

const openTransfers = async () => {
  const picture = 'data:image/png;base64,AAAA';
  jest
    .spyOn(ImagePicker, 'showImagePicker')
    .mockImplementation((_, done) =>
      done([{ base64: picture, uri: picture, fileName: '', width: 1, height: 1 }]),
    );
  const urls = await enter('project', '/project/diaoboList', 'u1');
  await startApp({ as: 'u1', at: 'diaoboList', params: { pjXh: 'XH1', urls, check_auth: 1 } });
};

test('photos of a transfer are uploaded once, however often its acceptance fails', async () => {
  await openTransfers();
  await tap('DB20270001');
  await tap('验收');
  await see(/最多可上传9张/);
  await press('验收');
  await see('请选择至少一张图片');
  await tapLabel('添加图片');
  backend.faults.answer('isCheckgoods', refuse('批次已锁定'));
  await press('验收');
  await see('批次已锁定');
  await press('验收');
  await see('商品调拨明细');
  await waitFor(() => expect(screen.getAllByText('已验收')).toHaveLength(5));
  expect(callsTo('uploadImgUrl')).toHaveLength(1);
  const [, accepted] = await bodiesTo('isCheckgoods');
  expect(accepted.data).toEqual({
    batch: ['DB20270001'],
    check_image_src: [expect.stringMatching(/^http/)],
  });
});

test('what a colleague accepts while the photos are taken is left out, and the photos stay', async () => {
  await openTransfers();
  for (const row of [0, 1]) await tapLabel('选择', row);
  await tap('验收');
  await tapLabel('添加图片');
  const { data } = await (await fetch(callsTo('listUrl')[0]!.url)).json();
  data.list[0].check_state = 2;
  backend.faults.answer('listUrl', replyWith(data));
  backend.faults.answer('isCheckgoods', refuse('DB20270001已验收'));
  await press('验收');
  await see('DB20270001已验收');
  await press('验收');
  await see('商品调拨明细');
  const [, second] = await bodiesTo('isCheckgoods');
  expect(second.data).toMatchObject({ batch: ['DB20270002'], check_image_src: [expect.anything()] });
});

test('transfers that a search has hidden are not accepted, and the others go out as the list has them', async () => {
  await openTransfers();
  await tap('全选');
  await see('已选 16');
  await type(/^搜索往来主体/, '库存中心');
  await tapLabel('搜索');
  await see('已选 0');
  await tapLabel('选择', 1);
  await tapLabel('选择', 0);
  await tap('验收');
  await tapLabel('添加图片');
  await press('验收');
  await see('已选 0');
  const [{ data }] = await bodiesTo('isCheckgoods');
  expect(data.batch).toEqual(['DB20270003', 'DB20270006']);
});

test('what was accepted goes out with nothing else, even where the list shows it no more', async () => {
  await openTransfers();
  await see('DB20270001');
  await tap('全部状态');
  const waiting = await screen.findByRole('menuitem', { name: '待验收' });
  await act(async () => waiting.click());
  const accept = async () => {
    await act(async () => screen.getAllByLabelText('选择')[0]!.click());
    await see('已选 1');
    await tap('验收');
    await tapLabel('添加图片');
    await press('验收');
    await see('已选 0');
  };
  await accept();
  await waitFor(() => expect(screen.queryByText('DB20270001')).toBeNull());
  await accept();
  const sent = await bodiesTo('isCheckgoods');
  expect(sent.map(({ data }) => data.batch)).toEqual([['DB20270001'], ['DB20270002']]);
});
