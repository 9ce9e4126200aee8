/*
 * Answers the calls of the delivery note list and of the acceptance screen, both working on the
 * notes from notesIn. The first service pages the notes of one project and adds up their goods.
 * The second finds a note, checks barcodes against its lines and records what arrived. submitUrl
 * writes status and counts into the notes themselves, and the lists, totals and barcode checks are
 * worked out from these.
 */
import type { Call } from '../../call.ts';
import { on, pageOf, refuse, service } from '../../service.ts';
import { anyHow, inQuery, type Terms } from '../../terms.ts';
import { tokenOf } from '../../tokenOf.ts';
import { webPage } from '../../webPage.ts';
import type { World } from '../../world.ts';
import { accept, notesIn, type DeliveryNote } from '../deliveries.ts';
import { spreadsheet } from '../spreadsheet.ts';

const terms: Terms = { system: 'project', token: inQuery };

const states = { 0: '待验收', 1: '已验收', 2: '卸货中' };

const column = (headerName: string, field: string) => ({ headerName, field });

/** How much of each kind of door has come to a project. */
const goodsOf = (notes: DeliveryNote[]) => {
  // Adds up by product across all notes given. A line with num 5, scan_num 3 and input_num 2 adds
  // 5 to sent; it adds 5 to accepted only if its note has status 1, otherwise 0.
  const goods = new Map<string, { product_info: string; sent: number; accepted: number }>();
  for (const { status, lines } of notes) {
    for (const { product, num, scan_num, input_num } of lines) {
      const row = goods.get(product) ?? { product_info: product, sent: 0, accepted: 0 };
      goods.set(product, {
        ...row,
        sent: row.sent + num,
        accepted: row.accepted + (status === 1 ? scan_num + input_num : 0),
      });
    }
  }
  return [...goods.values()];
};

const notesFor = (world: World, project: string) =>
  notesIn(world).filter(({ projectid }) => String(projectid) === project);

/** The delivery notes of a project. */
export const notes = service('/project/ShipNoteList', terms, (world) => ({
  listUrl: (call) => {
    const { list, total } = pageOf(notesFor(world, call.value('projectid')), call);
    return {
      list: list.map(({ lines, ...note }) => ({
        ...note,
        state: states[note.status],
        fahuo_num: lines.reduce((sum, { num }) => sum + num, 0),
      })),
      count: total,
      urls: world.urls('/project/arrival'),
    };
  },
  cumulativeGoodsNumUrl: (call) => {
    const { list, total } = pageOf(goodsOf(notesFor(world, call.value('project_id'))), call);
    const header = [column('产品', 'product_info'), column('已发货', 'sent'), column('已验收', 'accepted')];
    return { header, list, count: total };
  },
  tokenurl: tokenOf('project'),
  queryurl: on(anyHow, () => webPage('去发货', '<p>没有可以申请发货的订单。</p>')),
}));

/** The acceptance of a note. */
export const arrival = service('/project/arrival', terms, (world) => {
  // Finds a note by its id or by its invoice number, whichever the call carries. The callers use
  // the result unchecked, so one of the two has to match.
  const noteOf = ({ value }: Call) =>
    notesIn(world).find(
      ({ id, invoice_num }) => String(id) === value('fahuo_id') || invoice_num === value('invoiceNum'),
    )!;
  return {
    detailUrl: (call) => {
      const { lines, ...list } = noteOf(call);
      return { list, orders: lines.map(({ barcodes: _, ...line }) => line) };
    },
    // Looks through the notes of every project, and the first line with the code decides: a note
    // with status 1 refuses it, any other gives the line's gongdanh.
    checkBarcodeUrl: (call) => {
      const code = call.value('barcode');
      for (const { status, lines } of notesIn(world)) {
        const line = lines.find(({ barcodes }) => barcodes.includes(code));
        if (line && status === 1) return refuse('该条码已录入过,产品已验收');
        if (line) return { gongdanh: line.gongdanh };
      }
      return refuse('条码不存在');
    },
    submitUrl: on({ values: ['query', 'body'] }, (call) => {
      const { list, orders } = call.body.data;
      const note = notesIn(world).find(({ id }) => id === list.id)!;
      // This has to come before accept and the writes below, so that a second submission leaves
      // the accepted note as it was.
      if (note.status === 1) return refuse(`该发货单已由${note.yanshouer}验收`, -3);
      accept(note, call.person!.name);
      note.yanshou_remark = list.yanshou_remark;
      // Lines and orders are matched by position, so orders needs an entry for each line in the
      // note's own order. With tag 1 the full num is entered instead of the counts sent.
      for (const [index, line] of note.lines.entries()) {
        const { scan_num, input_num } = orders[index];
        Object.assign(line, call.value('tag') === '1' ? { input_num: line.num } : { scan_num, input_num });
      }
      return null;
    }),
    exportUrl: (call) =>
      spreadsheet([
        ['产品序号', '产品属性', '数量'],
        ...noteOf(call).lines.map(({ productxh, product, num }) => [productxh, product, num]),
      ]),
  };
});
