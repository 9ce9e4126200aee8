import { cleanup, screen } from '@testing-library/react';
import type { ContractParams } from '../records';
import { pressBack, see, seeNot, startApp, tap, type } from '../../../tests/app';
import { bodiesTo } from '../../../tests/backend';
import { enter } from '../../../tests/systems';

const open = async (bringData?: object) => {
  const params: ContractParams = {
    urls: await enter('sale', '/sale', 'u1'),
    salesDepartmentId: 1,
    salesDepartment: '华东销售部',
    contractTypeId: 21,
    contractTypeName: '工程项目信息交底承诺书',
    supplySituation: '未批量供货',
    bringData,
  };
  await startApp({ as: 'u1', at: 'projectPromise', params });
  await see('工程项目信息');
};

const brought = {
  dataType: 2,
  contractNo: 'HT202700099',
  partyA: '杭州滨江建设集团',
  projectName: '滨江花园1期',
  projectProvince: '浙江省',
  projectCity: '杭州市',
  projectArea: '滨江区',
  projectAddress: '江南大道1号',
};

const valueOf = (placeholder: string, which = 0) =>
  screen.getAllByPlaceholderText<HTMLInputElement>(placeholder)[which]!.value;

test('what another contract has brought along is kept when the promise is left, and completes it later', async () => {
  await open(brought);
  await see('浙江省杭州市滨江区');
  expect(valueOf('请输入待签约合同编号')).toBe(brought.contractNo);
  await type('请输入建设单位', '江南置业');
  await pressBack();
  await seeNot('工程项目信息');
  cleanup();

  await open();
  await see('客户信息');
  expect(valueOf('请输入建设单位')).toBe('江南置业');
  await tap('提交');
  await see('请选择授权人签字');
  await tap('张建国');
  await tap('提交');
  await see('已提交');
  expect(await bodiesTo('/contractAdd')).toMatchObject([
    {
      contructTypeId: 21,
      dataType: '挂靠业务',
      partners: brought.partyA,
      projectCounty: '滨江区',
      projectContractNo: brought.contractNo,
      authorizerSign: '张建国',
      supplySituation: '未批量供货',
    },
  ]);
});

test('each promise waits for its contract, the last one first, until it is sent', async () => {
  const leave = async () => {
    await pressBack();
    await seeNot('工程项目信息');
    cleanup();
  };
  await open(brought);
  await type('请输入建设单位', '江南置业');
  await leave();
  await open({ ...brought, contractNo: 'HT202700100' });
  await leave();

  await open();
  expect(valueOf('请输入待签约合同编号')).toBe('HT202700100');
  await tap('张建国');
  await tap('提交');
  await see('已提交');
  await seeNot('工程项目信息');
  cleanup();

  await open();
  expect(valueOf('请输入待签约合同编号')).toBe(brought.contractNo);
  expect(valueOf('请输入建设单位')).toBe('江南置业');
});

test('another type begins the promise anew, but not by one tap', async () => {
  await open({ ...brought, dataType: 1 });
  // Its project side is hidden, and goes out all the same.
  expect(screen.queryByText('建设单位')).toBeNull();
  await tap('非集采直接工程');
  await tap('取消');
  await see('客户信息');
  expect(valueOf('请输入合作方')).toBe(brought.partyA);
  await tap('非集采直接工程');
  await tap('确定');
  await seeNot('客户信息');
  expect([valueOf('请输入合作方'), valueOf('请输入待签约合同编号')]).toEqual(['', '']);
});
