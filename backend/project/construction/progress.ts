/*
 * Reports how far the doors of a project are and sets the order in which their steps are fitted.
 * The path leads from the buildings to the kinds of door in one building, then to the single steps
 * of one kind. Finished numbers are not stored here but counted anew by countDone, from scanned
 * doors and numbers entered by hand. The step order is read through stepsOf and replaced by
 * setprourl, which changes how later counts and scans see a kind of door.
 */
import type { Call } from '../../call.ts';
import { on, pageOf, service } from '../../service.ts';
import { sizeOf } from '../orders/prefabs.ts';
import { projectSystem } from '../system.ts';
import { buildingsOf } from './buildings.ts';
import { countDone, doorsIn, orders, productsOf, stepsOf, template } from './doors.ts';
import { forProject } from './terms.ts';

/** How far the doors of each building are. */
export const progress = service('/project/ProgressList', projectSystem, (world) => ({
  listurl: (call) => {
    const { list, total } = pageOf(buildingsOf(call.value('projectid')), call);
    return { list, count: total, urlList: world.urls('/project/progress') };
  },
}));

export const charts = service('/project/progress', projectSystem, (world) => {
  // Must name the same project, building and productXh under which submitting and addProgress
  // store their work, or the counts stay 0.
  const placeOf = ({ value }: Call, productXh: string) => ({
    project: value('projectid'),
    building: value('buildid'),
    productXh,
  });
  return {
    getBuildFixProgres: (call) => {
      const products = productsOf(world, call.value('projectid'));
      // Any other contract type gets an empty list with a count of 0.
      const wanted = call.value('contract_type') === '1' ? products : products.slice(0, 0);
      const { list, total } = pageOf(wanted, call);
      return {
        list: list.map(({ productXh, name, contactNum }, index) => {
          // The name alone decides: one with '防火' is given a fanghuo_level and an empty
          // fangdao_level, any other the reverse.
          const isFireproof = name.includes('防火');
          // '2100*900' gives '2100' for ggxh_kuang and '900' for ggxh_gao.
          const [ggxh_kuang, ggxh_gao] = sizeOf(name).split('*');
          return {
            productXh,
            contactNum,
            finishNum: countDone(world, placeOf(call, productXh)),
            yzorderid: 9001 + index,
            productNum: `CP${productXh}`,
            productName: name,
            doorTypeId: isFireproof ? '防火门' : '防盗门',
            fangdao_level: isFireproof ? '' : '甲级',
            fanghuo_level: isFireproof ? '甲级' : '',
            sybw: '入户',
            ggxh_kuang,
            ggxh_gao,
            menshanlb: '单门',
            kqfs: /[左右][内外]开/.exec(name)?.[0] ?? '左内开',
          };
        }),
        count: total,
      };
    },
    // Counts step by step, while the list above passes no step and so counts only doors with as
    // many steps done as their kind has. A number entered by hand goes into each step: with 3
    // entered and 2 scanned doors that have only the first step, that step shows 5 and the others
    // 3. The contract number is the one the caller sends.
    getProductProgres: (call) => {
      const productXh = call.value('productXh');
      return {
        contactNum: Number(call.value('contract_amount')),
        fix_mode: [
          {
            value: template.value,
            process: stepsOf(world, productXh).map((title) => ({
              title,
              finishNum: countDone(world, placeOf(call, productXh), title),
            })),
          },
        ],
      };
    },
  };
});

/** In which order a kind of door is fitted. What was done at any of them keeps its place. */
export const processes = service('/project/progressWhList', projectSystem, (world) => ({
  listurl: (call) => {
    const { list, total } = pageOf(productsOf(world, call.value('projectid')), call);
    const rows = list.map(({ productXh, name }) => ({
      productXh,
      productName: name,
      templateid: 7,
      template_name: template.template_name,
    }));
    return { list: rows, count: total };
  },
  getprourl: ({ value }) => {
    const productXh = value('productxh');
    // Looks at doors of all projects and buildings, because the order is kept per productXh and a
    // change reaches them all.
    const done = [...doorsIn(world).values()].filter((door) => door.productXh === productXh);
    // True as soon as a single door has the step behind it.
    const isUsed = (step: string) =>
      done.some((door) => door.done.some(({ processname }) => processname === step));
    // The ids only number the present order and change with it; steps are recognised by name.
    // Those done at some door go to 'used', the rest to 'finish'.
    const all = stepsOf(world, productXh).map((processname, index) => ({ id: index + 1, processname }));
    return {
      ...template,
      used: all.filter(({ processname }) => isUsed(processname)),
      finish: all.filter(({ processname }) => !isUsed(processname)),
    };
  },
  setprourl: on(forProject, ({ body: { data } }) => {
    orders(world).set(
      data.productXh,
      data.process.map(({ processname }: { processname: string }) => processname),
    );
  }),
}));

/**
 * The same nodes in the same order for any project; nothing done at the doors changes them.
 */
const nodes: [nodename: string, checked: string][] = [
  ['合同签订', '1'],
  ['门框进场', '1'],
  ['门框安装', '2'],
  ['门扇安装', '0'],
  ['竣工验收', '0'],
];

export const nodeProgress = service('/project/nodeprogress', projectSystem, () => ({
  getnodeprogress: () => nodes.map(([nodename, checked]) => ({ nodename, checked })),
}));
