import { dayBefore } from '../clock.ts';
import type { Call } from '../call.ts';
import { on, refuse, type Answer } from '../service.ts';
import type { World } from '../world.ts';
import { sale } from './sale.ts';
import { letters } from './stored/letters.ts';
import { projects } from './stored/projects.ts';
import { promises } from './stored/promises.ts';
import { sales } from './stored/sales.ts';
import { samples } from './stored/samples.ts';
import { typeName } from './types.ts';

export interface Application {
  contractNo: string;
  serialNumber: string;
  /** 0 waits for its review, 1 has passed, 2 is refused, 3 to 5 have ended, 6 is filed away. */
  status: number;
  contructTypeId: number;
  contractTypeName: string;
  salesDepartment: string;
  supplySituation: string;
  createTime: string;
  checkUser: string;
  managerCheckRemark?: string;
  managerCheckStatus?: number;
  checkRemark?: string;
  endRemark?: string;
  /** What its form sent. */
  record: Record<string, any>;
  [field: string]: unknown;
}

/** An application to begin with: its type, what its form holds, and what else is special about it. */
export type StoredApplication = Partial<Application> & Pick<Application, 'contructTypeId' | 'record'>;

/** Each form has a name of its own for whom the contract is made with. */
const otherPartyOf = ({ partners, ourMainBody, customerName, partyA, partyB, sender }: Record<string, any>) =>
  // Whoever names our side apart has the other one as a party; the customer only gets the account.
  partners || (ourMainBody && (partyA || partyB)) || customerName || partyA || partyB || sender;

const begin = (stored: StoredApplication, index: number): Application => ({
  contractNo: `HT2027${String(index + 1).padStart(5, '0')}`,
  serialNumber: `SQ${20270001 + index}`,
  status: 0,
  contractTypeName: typeName(stored.contructTypeId),
  salesDepartment: '华东销售部',
  supplySituation: '未批量供货',
  createTime: `${dayBefore(3)} 09:30:00`,
  checkUser: '孙丽',
  partyB: '浙江柘岭门业有限公司',
  otherParty: otherPartyOf(stored.record),
  ...stored,
});

/** The newest stands first. */
export const applicationsIn = (world: World): Application[] =>
  world.shelf('applications', () =>
    structuredClone([...samples, ...sales, ...letters, ...projects, ...promises])
      .map(begin)
      .reverse(),
  );

export const applicationOf = (world: World, { value }: Call) =>
  applicationsIn(world).find(({ contractNo }) => contractNo === value('contractNo'));

/** Whoever wants to see a refusal asks for it, in whatever its form calls the special instructions. */
const reviewOf = (record: Record<string, any>): Partial<Application> =>
  JSON.stringify(record).includes('退回')
    ? {
        status: 2,
        managerCheckRemark: '情况属实，同意。',
        managerCheckStatus: 1,
        checkRemark: '请补充特殊说明的依据后重新提交。',
      }
    : { status: 0, managerCheckRemark: '', checkRemark: '' };

/** Each type of contract has names of its own for the same three calls; the last three serve the newer types. */
const details =
  'getJointDetail getInvoiceDetail getSalesDetail getSupplyDetail getInterDetail getAcceptDetail getProject getLock getPaymentDetail getAgentDetail getRiskDetail getAuthorizeDetail getSupplyAffiliationDetail contractDetail';
const adds =
  'addJoint addIvoice addProduct addSupply addInter addAccept addProject addLock addPayment addAgent addRisk addAuthorize addSupplyAffiliation contractAdd';
const updates =
  'updateJoint updateInvoice updateSales updateSupply updateInter updateAccept updateProject updateLock updatePayment updateAgent updateRisk updateAuthorize updateSupplyAffiliation contractUpdate';

const each = (names: string, answer: Answer) =>
  Object.fromEntries(names.split(' ').map((name) => [name, answer]));

export const applications = sale((world) => {
  const detail: Answer = (call) => {
    const found = applicationOf(world, call);
    if (!found) return refuse('该合同申请不存在');
    const { record, contractNo, createTime, salesDepartment, contructTypeId } = found;
    return { ...record, id: contractNo.slice(-5), contractNo, createTime, salesDepartment, contructTypeId };
  };

  const add: Answer = ({ body }) => {
    const all = applicationsIn(world);
    const { contructTypeId, salesDepartment, supplySituation } = body;
    const fresh = { contructTypeId, salesDepartment, supplySituation, record: body, ...reviewOf(body) };
    all.unshift(begin(fresh, all.length));
    return all[0]!.contractNo;
  };

  const update: Answer = (call) => {
    const found = applicationOf(world, call);
    if (!found) return refuse('该合同申请不存在');
    const { salesDepartment, supplySituation } = call.body;
    const sent = { salesDepartment, supplySituation, record: call.body, otherParty: otherPartyOf(call.body) };
    Object.assign(found, { ...sent, ...reviewOf(call.body) });
    return null;
  };

  return {
    ...each(details, detail),
    ...each(adds, add),
    ...each(updates, on({ values: ['body', 'query'] }, update)),
  };
});
