import { screen, waitFor } from '@testing-library/react';
import { refuse } from '../../../backend/service';
import { pickPhotos } from '../../../tests/album';
import { choose, press, see, seeNot, startApp, tap } from '../../../tests/app';
import { backend, bodiesTo, callsTo } from '../../../tests/backend';
import { enterInvest } from '../../../tests/invest';

jest.mock('expo-image-picker');

test('a photo that did not arrive is named, and goes up alone with the next try', async () => {
  const params = await enterInvest('funds', 'u1', 'insideUser');
  await startApp({ as: 'u1', at: 'InvestBrundApply', params });
  await pickPhotos('协议1.jpg', '协议2.jpg');
  await press('提交');
  await see('请选择品推审核人员！');
  await choose('请选择品推审核', '孙丽');
  await choose('请选择销售财务', '刘芳');
  expect(callsTo('/invest/uploadUrl')).toEqual([]);

  // The first one arrives.
  backend.faults.hold('/invest/uploadUrl')();
  backend.faults.answer('/invest/uploadUrl', refuse('文件过大'));
  await press('提交');
  await see('补贴协议第2张图片上传失败：文件过大');
  expect(callsTo('/funds/add')).toEqual([]);
  await press('提交');
  await see('提交成功');
  expect(callsTo('/invest/uploadUrl')).toHaveLength(3);
  expect(await bodiesTo('/funds/add')).toEqual([
    {
      data: {
        doorheadImagesList: [],
        renovationImagesList: [],
        sampleImagesList: [],
        agreementImagesList: [expect.stringMatching(/^http/), expect.stringMatching(/^http/)],
        standardCheckUserObj: { userName: '孙丽' },
        ccFinanceUserObj: { userName: '刘芳' },
      },
    },
  ]);
  await see('请选择品推审核');
  expect(screen.queryByLabelText('删除')).toBeNull();
});

test('a changed application goes back whole, and none of its photos a second time', async () => {
  const params = await enterInvest('funds', 'u1', 'insideUser');
  await startApp({ as: 'u1', at: 'InvestBrundApplyList', params });
  await tap('修改', 0);
  await see('品牌规范性审核');
  await press('提交');
  await seeNot('品牌规范性审核');
  expect(callsTo('/invest/uploadUrl')).toEqual([]);
  const [{ data }] = await bodiesTo('/funds/update');
  expect(data).toMatchObject({ applyId: 7044, applyUserName: '周敏', state: 0, reply: null });
  expect(data.renovationImagesList).toHaveLength(3);
});

test('a change comes too late for what was reviewed meanwhile, and the list shows it', async () => {
  const params = await enterInvest('funds', 'u1', 'insideUser');
  await startApp({ as: 'u1', at: 'InvestBrundApplyList', params });
  await tap('修改', 0);
  await see('品牌规范性审核');
  const loaded = callsTo('/funds/myList').length;
  backend.faults.answer('/funds/update', refuse('该记录已审核'));
  await press('提交');
  await see('该记录已审核');
  await waitFor(() => expect(callsTo('/funds/myList')).toHaveLength(loaded + 1));
});
