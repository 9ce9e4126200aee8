import { act, screen, waitFor } from '@testing-library/react';
import { emitEvent } from '@/base/events';
import { nav } from '@/base/nav/nav';
import { applicationsIn, type Application } from '../../../backend/contract/applications';
import { refuse } from '../../../backend/service';
import { pressBack, see, seeNot, startApp, tap } from '../../../tests/app';
import { backend, bodiesTo, callsTo, replyWith } from '../../../tests/backend';
import { fillAlbum } from '../../../tests/album';
import { mayChange, type ContractApplicationRow } from './contractRow';

jest.mock('expo-image-picker');
afterEach(() => jest.restoreAllMocks());

/** The list with only those applications of the demo. */
async function open(isKept: (application: Application) => boolean) {
  const all = applicationsIn(backend.world);
  all.splice(0, all.length, ...all.filter(isKept));
  const urls = { mainenter: backend.world.at('/sale/mainenter') };
  await startApp({ as: 'u1', at: 'saleParadigmIndex', params: { urls } });
  await screen.findAllByText(/^HT2027/);
  return all;
}

const isPromise = ({ contructTypeId }: Application) => contructTypeId === 21;
/** One promise in this state. */
const oneIn = (status: number) => {
  let found = false;
  return (application: Application) =>
    !found && isPromise(application) && application.status === status && (found = true);
};

test('menus count what waits in their processes, as of now, and hand it on', async () => {
  const workFlowCountArr = [
    { templateId: 1, count: 3 },
    { templateId: 52, count: 96 },
    { templateId: 93, count: 5 },
  ];
  await startApp({ as: 'u1', at: 'ProjectBackOfficeMenu', params: { urls: {}, workFlowCountArr } });
  await see('99');
  await tap('销售范式');
  await see('合约异常申请');
  await see('5');
  await act(async () => emitEvent('workFlowTodoNumRefresh', [{ templateId: 47, count: 100 }]));
  await waitFor(() => expect(screen.getAllByText('99+')).toHaveLength(2));
  await seeNot('5');
});

test('behind the promise of a new contract stands the list, and not the form that was sent', async () => {
  await open(({ contructTypeId }) => contructTypeId === 13);
  await tap('再次编辑提交');
  await tap('下一步');
  await tap('提交');
  await see('工程项目信息');
  await pressBack();
  await seeNot('工程项目信息');
  expect(nav.current()).toBe('saleParadigmIndex');
});

test('an application made of an approved one stands under "待审核" at once, and the old one is as it was', async () => {
  const all = await open(oneIn(1));
  const old = structuredClone(all[0]!);
  await tap('再次编辑提交');
  await see('引用合同申请');
  await tap('下一步');
  await see('工程项目信息');
  await tap('提交');
  await see('已提交');
  await waitFor(() => expect(screen.getAllByText(/^HT2027/)).toHaveLength(2));
  expect(all).toMatchObject([{ status: 0 }, old]);
  expect(all[0]!.contractNo).not.toBe(old.contractNo);
});

test.each([
  [0, true],
  ['2', true],
  ['1', false],
  [null, false],
])('in the state %p an application may be changed: %p', (status, may) =>
  expect(mayChange({ status } as ContractApplicationRow)).toBe(may),
);

test('a state that nobody knows allows a new application alone', async () => {
  await open(oneIn(9));
  await see('未知状态9');
  await see('再次编辑提交');
  for (const button of ['查看', '修改', '删除', '下载']) expect(screen.queryByText(button)).toBeNull();
});

test('an application is deleted once it is certain, and only then leaves its list', async () => {
  const [{ contractNo }] = (await open(oneIn(2))) as [Application];
  backend.faults.answer('/deleteContract', refuse('服务器繁忙'));
  for (const answer of ['服务器繁忙', '已删除']) {
    await see(contractNo);
    await tap('删除');
    await see('您是否确认删除？');
    await tap('确定');
    await see(answer);
  }
  await seeNot(contractNo);
  expect(callsTo('/deleteContract').at(-1)!.url).toMatch(new RegExp(`\\?contractNo=${contractNo}$`));
});

test('a finished promise gets its signed letter, also at the second try', async () => {
  await open(({ contructTypeId, status }) => contructTypeId === 21 && status === 3);
  await fillAlbum('letter.jpg');
  backend.faults.answer('/uploadAdditionalInfo', refuse('服务器繁忙'));
  for (const answer of ['上传失败 服务器繁忙', '上传成功']) {
    await tap('上传');
    await tap('图片');
    await see(answer);
  }
  await see('letter.jpg');
  const [, letter] = await bodiesTo('/uploadAdditionalInfo');
  expect(letter).toEqual([
    { fileId: expect.any(String), originalFilename: 'letter.jpg', fileSize: expect.any(Number) },
  ]);
});

test('a stored application keeps its department and type while their lists fail', async () => {
  await open(oneIn(2));
  const opened = jest.spyOn(nav, 'openModule');
  backend.faults.answer('/salesDept', refuse('服务器繁忙'));
  backend.faults.answer('/user', replyWith(null));
  await tap('修改');
  await see('修改合同申请');
  await tap('下一步');
  await see('员工信息不完整');
  await tap('加载失败，点击重试');
  await see('周敏');
  // The bodies of a department are found by its id, so that list is tried once more.
  await tap('下一步');
  await see('工程项目信息');
  expect(opened).toHaveBeenLastCalledWith(
    'projectPromise',
    expect.objectContaining({ code: 'edit', salesDepartmentId: 1, salesDepartment: '华东销售部' }),
  );
});
