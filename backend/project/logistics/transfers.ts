/*
 * Lists the goods transferred to a project, shows one batch in detail, takes pictures and marks
 * batches as accepted. The rows are kept through records under the key batch and start from seed.
 * A picture is uploaded first, which gives back its url; isCheckgoods then stores the picture list
 * sent to it on the rows along with the new state.
 */
import { dayBefore } from '../../clock.ts';
import { records } from '../../records.ts';
import { on, refuse, service } from '../../service.ts';
import { inQuery } from '../../terms.ts';
import { filesOf } from '../../system/files.ts';
import { projectSystem } from '../system.ts';

interface Transfer {
  batch: string;
  project_xh: string;
  check_state: number;
  day: string;
  contacts_body: string;
  number: number;
  check_image_src: string[];
}

const states: Record<number, string> = { 1: '待验收', 2: '已验收' };
const givers = ['杭州绿城项目', "O'Neil & 合伙人（杭州）", '库存中心'];

/** This month's, as the screen asks for them first. */
const seed = (): Transfer[] => {
  // The first eight characters run up to the day of the month, so adding 01 gives the first of
  // this month.
  const month = dayBefore().slice(0, 8);
  return Array.from({ length: 26 }, (_, index) => ({
    batch: `DB2027${String(index + 1).padStart(4, '0')}`,
    project_xh: 'XH1',
    day: `${month}01`,
    check_state: index % 5 === 3 ? 2 : 1,
    contacts_body: givers[index % 3]!,
    number: 4 + index,
    check_image_src: [],
  }));
};

/** Goods that a project got from another one. */
export const transfers = service('/project/diaoboList', projectSystem, (world) => {
  const batches = records(world, 'projectTransfers', seed, {
    key: 'batch',
    search: 'seachkey',
    filters: ['project_xh'],
    reply: ['list', 'count'],
    // An empty value leaves its condition out. Days are compared as text, which works because year
    // and month come first at fixed width; both end days are included.
    only: ({ check_state, day }, { value }) =>
      ['', String(check_state)].includes(value('state')) &&
      (!value('s_date') || day >= value('s_date')) &&
      (!value('e_date') || day <= value('e_date')),
    // The text is derived from check_state when a row is shown, so accepting a batch only has to
    // change the number.
    view: (row) => ({ ...row, chech_state_text: states[row.check_state] }),
  });
  return {
    listUrl: (call) => ({
      ...batches.list(call),
      state: Object.entries(states).map(([id, state]) => ({ id: Number(id), state })),
    }),
    detailUrl: (call) => {
      // Only the first batch named is shown, and subltem stays undefined if there is none. The
      // amount follows from the row: number 4 gives 1350 * 4 = 5400.
      const [row] = batches.named(call);
      return {
        subltem: row && {
          ...row,
          create_date: row.day,
          loading_date: row.day,
          product_name: '入户门',
          mes_guige: '2050*960',
          order_guige: '2050*960',
          woker_order_num: `GD${row.batch}`,
          manufacture_department: '制造一部',
          product_cate: '防盗门',
          banhou: '0.8',
          huase: '古铜',
          surface_mode: '喷涂',
          door_frame: '常规框',
          lock_body: '通锁',
          open_direction: '左内开',
          floor_num: '3号楼',
          consigner_applicant: '刘芳',
          price: 1350,
          amount: 1350 * row.number,
        },
      };
    },
    uploadImgUrl: on({ token: inQuery, values: ['query', 'body'] }, ({ body }) => {
      // Taking what follows the last comma drops the prefix of a data URL, and leaves bare base64
      // whole.
      const picture = Buffer.from(String(body.data).split(',').at(-1)!, 'base64');
      return { url: filesOf(world).keep(new File([picture], '发货清单.jpg')).url };
    }),
    isCheckgoods: on({ values: ['path', 'body'] }, ({ body }) => {
      const { batch, check_image_src } = body.data;
      const accepted = batches.all().filter((row) => batch.includes(row.batch));
      // All the batches are checked before one is changed, so a single accepted batch refuses the
      // whole request and no row is left half done. Batch numbers that match no row are passed
      // over.
      const done = accepted.find(({ check_state }) => check_state === 2);
      if (done) return refuse(`${done.batch}已验收`);
      for (const row of accepted) Object.assign(row, { check_state: 2, check_image_src });
    }),
  };
});
