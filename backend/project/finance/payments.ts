import { dayBefore } from '../../clock.ts';
import type { Call } from '../../call.ts';
import { records } from '../../records.ts';
import { on, refuse, service } from '../../service.ts';
import { filesOf } from '../../system/files.ts';
import { inQuery, noToken } from '../../terms.ts';
import type { World } from '../../world.ts';
import { projectSystem } from '../system.ts';

export const paymentTabs = [
  { menuname: '请款', keyName: 'request', menuModId: 71 },
  { menuname: '回款', keyName: 'income', menuModId: 72 },
  { menuname: '开票', keyName: 'invoice', menuModId: 73 },
];

const headerOf = (tab: string) => [
  { headerName: `${tab}时间`, field: 'paymentRequestTime' },
  { headerName: '资料类型', field: 'dataType' },
  { headerName: '付款比例', field: 'payProportion' },
  { headerName: `${tab}金额`, field: 'requestAmount' },
  { headerName: '签字金额', field: 'signAmount' },
  { headerName: '签字资料状态', field: 'auditStatusName' },
  { headerName: '结算书资料状态', field: 'settlementAuditStatusName' },
];

const states: Record<number, string> = { 0: '待审核', 1: '已审核', 2: '审核中', 3: '未上传' };

const seed = (world: World) =>
  Array.from({ length: 45 }, (_, index) => {
    const [auditStatus, settlementAuditStatus] = [(index + 3) % 4, (index + 2) % 4];
    return {
      id: index + 1,
      projectXh: 'XH1',
      paymentRequestTime: dayBefore(index % 28),
      dataType: index % 2 ? '进度款' : '预付款',
      payProportion: '30%',
      requestAmount: 12000 + 100 * index,
      signAmount: auditStatus === 3 ? '' : `${11800 + 100 * index}`,
      signAmountTime: auditStatus === 3 ? '' : dayBefore(index % 28),
      auditStatus,
      auditStatusName: states[auditStatus],
      settlementAuditStatus,
      settlementAuditStatusName: states[settlementAuditStatus],
      auditRemark: auditStatus === 1 ? '金额与合同一致' : '',
      settlementAuditRemark: '',
      dataRemark: '',
      fileList: auditStatus === 3 ? [] : [filesOf(world).sample('contract'), filesOf(world).sample('site')],
      settlementFileList: settlementAuditStatus === 3 ? [] : [filesOf(world).sample('prices')],
    };
  });

/** The money of a project, with the documents that prove it. */
export const payments = service(
  '/project/paymentManagement',
  { ...projectSystem, token: inQuery },
  (world) => {
    const payments = records(world, 'projectPayments', () => seed(world), {
      filters: ['auditStatus', 'settlementAuditStatus'],
    });
    const tabOf = ({ value }: Call) =>
      paymentTabs.find(({ menuModId }) => `${menuModId}` === value('menuId'))!;
    const found = (call: Call) =>
      payments.all().filter(({ auditStatus, settlementAuditStatus, projectXh, paymentRequestTime: day }) => {
        const { value } = call;
        const kind = tabOf(call).keyName;
        const [start, end] = [value(`${kind}StartDate`), value(`${kind}EndDate`)];
        return (
          projectXh === value('projectXh') &&
          ['', `${auditStatus}`].includes(value('signAuditStatus')) &&
          ['', `${settlementAuditStatus}`].includes(value('settlementAuditStatus')) &&
          day >= start &&
          (!end || day <= end)
        );
      });
    return {
      pageUrl: on({ token: inQuery }, (call) => {
        const rows = found(call);
        const [page, size] = [Number(call.value('page')), Number(call.value('pageSize'))];
        const list: object[] = rows.slice((page - 1) * size, page * size);
        const requestAmount = rows.reduce((sum, row) => sum + row.requestAmount, 0);
        if (list.length && page * size >= rows.length)
          list.push({ paymentRequestTime: '合计', requestAmount });
        return {
          list,
          header: headerOf(tabOf(call).menuname),
          total: rows.length,
          auth: { isAttachmentDownload: 1 },
        };
      }),
      dropDownUrl: () => Object.entries(states).map(([value, label]) => ({ label, value: Number(value) })),
      detailUrl: payments.detail,
      // Whoever enters the amount has it signed.
      updateUrl: payments.change(({ body }) => ({
        ...body,
        signAmountTime: body.signAmountTime || dayBefore(0),
      })),
      uploadfileurl: on({ token: noToken }, ({ files }) =>
        files.length ? files.map((file) => filesOf(world).keep(file)) : refuse('没有收到文件'),
      ),
    };
  },
);
