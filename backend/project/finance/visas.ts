/*
 * Seeds the records of visas, deductions and fines of a world, then serves the listing, saving,
 * deletion and two separate audits of them. The flags `eidt`, `del`, `yw` and `fk` on a record
 * carry its state from one handler to the next: saving tests `eidt`, deletion tests `del`, and an
 * audit tests its own flag. Either audit clears `eidt` and `del` besides its own flag, so the
 * record is then closed to changes while the other audit can still follow.
 */
import type { Call } from '../../call.ts';
import { records } from '../../records.ts';
import { on, refuse, service } from '../../service.ts';
import { filesOf } from '../../system/files.ts';
import { forProject } from '../construction/terms.ts';
import { projectSystem } from '../system.ts';

const categories = ['正签', '负签'].map((name, index) => ({ id: index + 1, name }));

export const visaTypes = [
  { typeid: 1, typename: '签证', leibie: categories },
  { typeid: 2, typename: '扣款' },
  { typeid: 3, typename: '罚款' },
];

const gone = '该记录不存在或已被删除';
const audited = '该记录已审核';

const matters = ['增加管井门 12 樘', '门洞尺寸变更', '二次搬运 & 仓储', '配合幕墙返工'];

const seed = () =>
  Array.from({ length: 46 }, (_, index) => {
    // Of five records in a row, the first three are type 1, index 3 is type 2 and index 4 is type
    // 3.
    const type = index % 5 === 3 ? 2 : index % 5 === 4 ? 3 : 1;
    const { id, name } = categories[index % 2]!;
    const isOpen = index % 3 === 0;
    return {
      id: index + 1,
      projectid: 101,
      type,
      matters: matters[index % 4]!,
      money: `${1800 + 120 * index}`,
      ...(type === 1 ? { category: String(id), name } : { category: '现场管理不到位', name: '' }),
      state: isOpen ? '未审核' : index % 3 === 1 ? '业务已通过' : '业务未通过',
      make: '',
      filename: '',
      opinion: isOpen ? '' : '资料齐全',
      eidt: isOpen,
      del: isOpen,
      yw: isOpen,
      fk: index % 3 < 2,
    };
  });

/** Visas, deductions and fines. */
export const visas = service('/project/visaManage', projectSystem, (world) => {
  const visas = records(world, 'visas', seed, {
    search: 'search',
    filters: ['type', 'projectid'],
    reply: ['list', 'count'],
  });

  const save = on(forProject, (call) => {
    // `id` is kept out of `fields`, so that `Object.assign` below doesn't replace the number in
    // the record with the string from the form.
    const { file: _, fileName: filename, imageUrl: make, id, ...fields } = call.body;
    const [file] = call.files;
    // Only type 1 has categories to look up; for other types, or an unknown category, the name
    // becomes an empty string.
    const { name = '' } =
      (fields.type === '1' && categories.find((one) => `${one.id}` === fields.category)) || {};
    const visa = { ...fields, type: Number(fields.type), projectid: Number(fields.projectid), name };
    // Without a new upload `filename` is left out, so an edited record keeps the one it had.
    const attachment = file ? { filename, make: filesOf(world).keep(file).url } : { make };
    if (id) {
      const known = visas.all().find((one) => String(one.id) === id);
      if (!known) return refuse(gone);
      return known.eidt ? void Object.assign(known, visa, attachment) : refuse(audited);
    }
    visas.add(call, {
      ...visa,
      ...attachment,
      state: '未审核',
      opinion: '',
      eidt: true,
      del: true,
      yw: true,
      fk: true,
    });
  });
  const audit = (audience: string, flag: 'yw' | 'fk') =>
    on(forProject, (call: Call) => {
      // One record that has been through this audit refuses the whole call, before anything is
      // changed.
      if (visas.named(call).some((visa) => !visa[flag])) return refuse(audited);
      return visas.change({
        state: `${audience}${call.value('state') === '1' ? '已' : '未'}通过`,
        opinion: call.value('audit'),
        eidt: false,
        del: false,
        [flag]: false,
      })(call);
    });

  return {
    listurl: visas.list,
    addurl: save,
    updateurl: save,
    delurl: on(forProject, ({ body: { data } }) => {
      const deleted = visas.all().filter(({ id }) => data.id.includes(id));
      if (!deleted.length) return refuse(gone);
      // Both refusals come before the first splice, so a mixed selection deletes nothing.
      if (deleted.some(({ del }) => !del)) return refuse(audited);
      for (const visa of deleted) visas.all().splice(visas.all().indexOf(visa), 1);
    }),
    ywcheckurl: audit('业务', 'yw'),
    fkcheckurl: audit('风控', 'fk'),
  };
});
