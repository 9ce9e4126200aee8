import { on, pageOf, refuse, type Answer } from '../service.ts';
import { filesOf } from '../system/files.ts';
import { anyHow } from '../terms.ts';
import { webPage } from '../webPage.ts';
import type { World } from '../world.ts';
import { applicationOf, applicationsIn, type Application } from './applications.ts';
import { sale } from './sale.ts';

/** What the app calls a state, and the states that it means. */
const states: Record<string, (status: number) => boolean> = {
  running: (status) => status === 0,
  agree: (status) => status === 1,
  refuse: (status) => status === 2,
  complete: (status) => status > 2,
};

/** The contract itself, which is there once the application has passed: some open as a page, others are a file. */
function contractFile(world: World, { status, contractNo }: Application) {
  if (status !== 1 && status !== 3) return {};
  if (Number(contractNo.at(-1)) % 2) return { frDownloadUrl: `${world.at('/sale/paper')}?no=${contractNo}` };
  const { url, originalFilename } = filesOf(world).sample('contract');
  return { replaceDownloadUrlObj: { url, fileName: originalFilename } };
}

/** The applications of the user, and what he does with them without their forms. */
export const list = sale((world) => {
  const named =
    (answer: (found: Application, body: unknown) => unknown): Answer =>
    (call) => {
      const found = applicationOf(world, call);
      return found ? answer(found, call.body) : refuse('该合同申请不存在');
    };
  return {
    getContractData: (call) => {
      const isWanted = states[call.value('status')] ?? (() => false);
      const rows = applicationsIn(world).filter(
        ({ status, otherParty }) =>
          isWanted(status) && String(otherParty ?? '').includes(call.value('keyword')),
      );
      const page = pageOf(rows, call, 20);
      return {
        ...page,
        list: page.list.map((row) => {
          const { record, ...shown } = row;
          return { ...shown, ...contractFile(world, row) };
        }),
      };
    },
    getStatistics: () => ({
      checkedOnMonth: String(applicationsIn(world).filter(({ status }) => status === 1).length),
      month: String(new Date().getMonth() + 1),
      partnerList: ['杭州滨江建设集团', '永康市城建投资有限公司', '金华宏远置业', '宁波甬江地产'].map(
        (partner, index) => ({ rankingNumber: index + 1, partner }),
      ),
    }),
    deleteContract: on(
      { values: ['query'] },
      named((found) => {
        if (found.status !== 0 && found.status !== 2) return refuse('该合同申请已审核，不能删除');
        // It stays in the store, so that no later application gets its number.
        Object.assign(found, { status: -1, contractNo: '' });
        return null;
      }),
    ),
    uploadAdditionalInfo: on(
      { values: ['query', 'body'] },
      named((found, files) => {
        found.additionalInfoObj = [...((found.additionalInfoObj as object[]) ?? []), ...(files as object[])];
        return null;
      }),
    ),
    paper: on(anyHow, ({ value }) =>
      webPage('合同文件', `<p>合同编号：${value('no').replace(/\W/g, '')}</p>`),
    ),
  };
});
