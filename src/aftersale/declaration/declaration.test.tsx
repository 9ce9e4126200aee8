import { act, screen, waitFor } from '@testing-library/react';
import { nav } from '@/base/nav/nav';
import { refuse } from '../../../backend/service';
import { enterAfterSale, openAfterSale } from '../../../tests/aftersale';
import { fillAlbum, pickPhotos } from '../../../tests/album';
import {
  freeButtons,
  press,
  pressBack,
  see,
  seeNot,
  startApp,
  tap,
  tapLabel,
  tapTwice,
  type,
} from '../../../tests/app';
import { backend, bodiesTo, callsTo, replyWith } from '../../../tests/backend';
import { handlingSteps } from '../handling/steps';
import type { AfterSaleAddParams } from './AfterSaleAdd';

jest.mock('expo-image-picker');

const pickVideo = async (fileSize: number) => {
  await fillAlbum({ fileName: 'door.mov', fileSize });
  await tapLabel('添加视频');
  await tap('选择视频');
};

/** Chooses in a row that opens a menu or a tree. */
const choose = async (title: string, ...path: string[]) => {
  await tap(title);
  for (const name of path) await tap(name);
};

const openForm = async (changes: Partial<AfterSaleAddParams> = {}) => {
  const urls = await enterAfterSale('u1');
  const userInfo = { token: '', urls, name: '周敏', phone: '13800000001', dept: { pname: '华东销售部' } };
  const params = { urls, doortype: 1, userInfo, callback: jest.fn(), ...changes } as const;
  await startApp({ as: 'u1', at: 'AfterSaleAdd', params });
  await see('申报总量');
  return params;
};

/** A door of a retail customer, who needs no order. */
const declare = async (customer: string) => {
  const params = await openForm();
  await tap('渠道零售');
  await choose('客户姓名', customer);
  await type('请输入客户电话', '13800000042');
  await type('请输入现场联系人', "O'Neil & 李");
  await type('请输入现场联系人电话', '13800000041');
  await type('请输入申报总量', '1');
  await choose('请选择质量问题', '外观问题', '门扇', '划伤');
  await tap('防火门');
  await type('请输入对应问题申报数量', '1');
  await type('请输入预估损失', '300');
  await choose('期望现场处理方式', '销售自行处理');
  await choose('抄送人员1', '何志远');
  return params;
};

test('a case that was handled before is followed up with all that was filled in and uploaded', async () => {
  const params = await declare('浦江仙华店');
  await press('提交');
  await see('请上传举证图片!');
  await pickPhotos('1.jpg', '2.jpg');
  await pickVideo(50 * 1024 * 1024 + 1);
  await see('请选择小于50M的视频文件!');
  await pickVideo(50 * 1024 * 1024);
  await see('放弃选择');

  backend.faults.answer('/doors/upload', refuse('文件过大'));
  await press('提交');
  await see('文件过大');
  expect(callsTo('/applyAdd')).toEqual([]);
  await press('提交');
  await see('上一次流水已完成，请进行二次反馈');
  await tap('查看详情');
  await see('申报编号：');
  await pressBack();
  await see('上一次流水已完成，请进行二次反馈');
  await tap('二次反馈');
  await see('二次反馈申报');
  await press('提交');
  await see('请输入补充说明');
  await type('请输入补充说明', '仍有划痕');
  await press('提交');
  await waitFor(() => expect(callsTo('/check')).toHaveLength(1));

  const [{ data }] = await bodiesTo('/check');
  expect(data).toMatchObject({
    apply_id: 'SH20270309',
    applyid: 'SH20270309',
    step_id: handlingSteps.length + 1,
    footnote: '仍有划痕',
  });
  expect(data.images).toHaveLength(2);
  const uploads = callsTo('/doors/upload').map(({ url }) => url.split('/upload')[1]);
  expect(uploads).toEqual(['', '', '', '/suffix/mov']);
  const [first] = await bodiesTo('/applyAdd');
  expect(first.data).toMatchObject({
    customer: { customerName: '浦江仙华店', linkPhone: '13800000042' },
    scene_user: "O'Neil & 李",
    accident_level: '重大',
    next_check_user: null,
    cc_user: [{ username: '何志远' }],
  });

  // What followed the case up can be corrected.
  const edit = { rowData: { apply_id: 'SH20270309' }, isEdit: true, secondFlag: true, isApplicant: true };
  await act(async () => nav.push('AfterSaleAdd', { ...params, ...edit }));
  await see('二次反馈编辑');
  expect(screen.getByDisplayValue('仍有划痕')).toBeTruthy();
  await type('请输入补充说明', '仍有两道划痕');
  await press('提交');
  // The earlier case is one of a project.
  await see('请选择”质量问题明细1“-订单号！');
  await tap('手动填写');
  await type('请输入订单号..', 'DD2027010010');
  await tap('确定');
  await see('DD2027010010');
  await press('提交');
  await waitFor(() => expect(callsTo('/applyUpd')).toHaveLength(1));
  const [corrected] = await bodiesTo('/applyUpd');
  expect(corrected.data).toMatchObject({
    apply_id: 'SH20270309',
    footnote: '仍有两道划痕',
    images: data.images,
  });
});

test('a case that is still handled stops another one, and the form stays', async () => {
  await declare('余杭临平店');
  await pickPhotos('1.jpg');
  await press('提交');
  await see(/SH20270301正在处理/);
  await tap('关闭');
  await see('新建申报');
  expect(screen.getByDisplayValue("O'Neil & 李")).toBeTruthy();
});

test('quantities that do not fit are told before anything is sent', async () => {
  await declare('余杭临平店');
  await pickPhotos('1.jpg');
  await type('请输入申报总量', '2');
  await press('提交');
  await see('仅申报一个质量问题时，申报总量必须等于对应明细问题申报数量');
  expect(callsTo('/doors/upload')).toEqual([]);
});

test('whoever corrects a case leaves its applicant and its orders alone, and sends no file again', async () => {
  const { callback } = await openForm({
    rowData: { apply_id: 'SH20270302' },
    isEdit: true,
    userInfo: { token: '', urls: await enterAfterSale('u4'), name: '孙丽', dept: { pname: '售后部' } },
  });
  await see('周敏');
  await see('外观问题-门扇-划伤');
  expect(screen.queryByText('选择订单')).toBeNull();
  await press('提交');
  await waitFor(() => expect(callback).toHaveBeenCalled());
  const [{ data }] = await bodiesTo('/applyUpd');
  expect(data).toMatchObject({ applyid: 'SH20270302', apply_user_name: '周敏', dept: '华东销售部' });
  expect(data.images).toHaveLength(2);
  expect(callsTo('/doors/upload')).toEqual([]);
});

test('another customer leaves the orders of the former one behind', async () => {
  await openForm({ rowData: { apply_id: 'SH20270302' }, isEdit: true, isApplicant: true });
  await see(/^DD\d+/);
  await choose('客户姓名', '浦江仙华店');
  await seeNot(/^DD\d+/);
});

test('a case that did not arrive is not edited as an empty one', async () => {
  backend.faults.answer('/editEcho', replyWith(null));
  const urls = await enterAfterSale('u1');
  const params = {
    urls,
    doortype: 1,
    userInfo: { token: '', urls },
    rowData: { apply_id: 'SH20270302' },
  } as const;
  await startApp({ as: 'u1', at: 'AfterSaleAdd', params: { ...params, isEdit: true } });
  await see('申报数据获取失败');
  expect(screen.queryByText('提交')).toBeNull();
});

describe('an external user', () => {
  const declareOutside = async () => {
    await openAfterSale('u2');
    await type('请输入申报人', '陈国强');
    await choose('项目地址', '浙江省', '杭州市', '余杭区');
    await type('请输入项目详细地址', '临平大道 1 号');
    await tapLabel('添加');
    await see('请选择第1个质量问题！');
    await choose('请选择质量问题', '外观问题', '门扇', '划伤');
    await type('请输入质量问题描述', ' 门扇有划痕 ');
    await type('请输入申报数量', '7');
    await type('请输入订单总量', '6');
    await type('请输入期望解决办法', '补漆');
    await pickPhotos('1.jpg');
    await choose('业务审核', '孙丽');
  };

  test('declares a door, sees it in his list, and declares the next one', async () => {
    await declareOutside();
    await press('提交');
    await see('申报数量不能大于订单数量');
    await tap('关闭');
    await type('请输入申报数量', '1.5');
    await press('提交');
    await see('输入的申报数量不符合规范！');
    await type('请输入申报数量', '1');
    freeButtons();
    await tapTwice('提交');
    await see('申报成功!');
    await see('LX20270424');
    const [{ data }] = await bodiesTo('/addOut');
    expect(callsTo('/addOut')).toHaveLength(1);
    expect(data).toMatchObject({ applyType: 1, classInfo: ['外观问题-门扇-划伤'], footnote: '门扇有划痕' });

    await pressBack();
    await seeNot('LX20270424');
    expect(screen.getByDisplayValue('陈国强')).toBeTruthy();
    expect(screen.getAllByRole<HTMLInputElement>('textbox').filter(({ value }) => value)).toHaveLength(1);
    await press('提交');
    await see('请选择省、市、区/县');
  });

  test('says that a repair solved nothing, on the same case', async () => {
    const urls = await enterAfterSale('u2');
    await startApp({ as: 'u2', at: 'ProgressQuery', params: { urls, doortype: 1 } });
    const [again] = await screen.findAllByText('二次反馈');
    act(() => again!.click());
    await see('二次反馈申报');
    expect(screen.queryByText('申报人')).toBeNull();
    await choose('请选择质量问题', '外观问题', '门扇', '色差');
    await type('请输入质量问题描述', '颜色不一致');
    await type('请输入申报数量', '1');
    await type('请输入订单总量', '6');
    await type('请输入期望解决办法', '更换');
    await pickPhotos('1.jpg');
    await press('提交');
    await see('申报成功!');
    await seeNot('二次反馈申报');
    const [{ data }] = await bodiesTo('/addOut');
    expect(data).toMatchObject({
      applyId: 'LX20270405',
      applyUser: '陈国强',
      nextCheckUser: { userName: '孙丽' },
    });

    // What is edited from now on is the second feedback.
    await waitFor(() => expect(screen.getAllByText('编辑')).toHaveLength(6));
    act(() => screen.getAllByText('编辑')[2]!.click());
    await see('二次反馈编辑');
    await screen.findByDisplayValue('1');
    await type('请输入申报数量', '2');
    await press('提交');
    await see('修改成功!');
    const [{ data: changed }] = await bodiesTo('/updateUrl');
    const { images, footnote } = data;
    expect(changed).toMatchObject({ applyId: 'LX20270405', applyCount: '2', images, footnote });
  });
});

test('the older form sends problems and photos as they are stored, with the orders chosen on it', async () => {
  const urls = await enterAfterSale('u1');
  const userInfo = { token: '', urls, dept: { name: '金华办事处' } };
  const params = { urls, doortype: 1, userInfo, rowData: { apply_id: 'SH20270301' }, isEdit: true } as const;
  await startApp({ as: 'u1', at: 'AfterSaleAddOld', params });
  await see('外观问题-门扇-划伤');
  expect(screen.queryByLabelText('添加图片')).toBeNull();
  await type('请输入质量问题描述', '划痕');
  await press('提交');
  await see('请选择订单');
  await tap('手动填写');
  await type('请输入订单号..', ' DD2027010010 ');
  await tap('确定');
  await see('DD2027010010');
  await press('提交');
  await waitFor(() => expect(callsTo('/applyUpd')).toHaveLength(1));
  const [{ data }] = await bodiesTo('/applyUpd');
  expect(data).toMatchObject({ class_info: ['外观问题-门扇-划伤'], accident_level: '轻度' });
  expect(data.order_info.map(({ orderNum }: { orderNum: string }) => orderNum)).toEqual(['DD2027010010']);
});
