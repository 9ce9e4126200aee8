/*
 * Serves applications to sell off old stock, from the choice of doors through one or more reviews
 * to approval, refusal or cancellation. A new application starts as 待审核 with the applicant as
 * first entry in verify, and verifyApply appends a result and either closes it or hands it to the
 * next auditor. The same verify history decides who finds an application in the list. verify_id
 * marks the present step, so an answer meant for an earlier step is refused.
 */
import { dayBefore, timeBefore } from '../clock.ts';
import { people } from '../people.ts';
import { records, textsIn } from '../records.ts';
import { pageOf, refuse, service } from '../service.ts';
import { inPath } from '../terms.ts';
import { doorOf } from './doors.ts';

/** This one reviews what the others apply for. */
const reviewer = 'u4';

/** Whom he can name: all of them can log in, and so go on with it. */
const auditors = people
  .filter(({ role }) => role === 'staff')
  .map(({ uid, name }) => ({ user_id: uid, user_name: name }));

/**
 * The position is the id that newUrl sends and the list filter expects back, so reordering these
 * names changes what a state number selects.
 */
const states = ['待审核', '未通过', '已通过', '已作废', '其他'];
const saleModes = ['现款销售', '欠款销售', '工程销售'].map((name, index) => ({ id: index + 1, name }));
const reasons = [
  '样品门褪色，九折处理',
  '订单取消，转零售',
  '工程尾货',
  '款式停产清仓',
  '运输划痕，降价处理',
];

/** A door that came at a price of its own is sold at that, unless the user types another. */
function pricedDoor(code: string) {
  // Codes without a door give null, which sweepCodeInfo turns into a refusal. The base price moves
  // from qc_price to now_price; types that begin with M801 also carry a sales_price.
  const door = doorOf(code);
  if (!door) return null;
  const { qc_price: now_price, ...more } = door;
  return { ...more, now_price, ...(code.startsWith('M801') && { sales_price: '599' }) };
}

/**
 * Types M800 to M831. Index 2 has a count of 0, the rest run from 1 to 6: index 5 gives 6 and
 * index 6 starts again at 1.
 */
const stock = Array.from({ length: 32 }, (_, index) => {
  const { position_code: _position, ...door } = pricedDoor(`M8${String(index).padStart(2, '0')}0001`)!;
  return { ...door, counts: index === 2 ? 0 : 1 + (index % 6) };
});

const rights = { allow_audit: 0, allow_invalid: 1, can_edit_fu_role: 0 };

interface Application {
  id: number;
  apply_state: string;
  handling_reason: string;
  apply_by: string;
  apply_time: string;
  total_number: number;
  role_name: string;
  /** Of the present step. */
  verify_id: number;
  /**
   * Set to an empty string once a named auditor takes over, as verifyApply does.
   */
  next_audit_roleid: number | string;
  next_audit_role: string;
  can_edit_fu_role: number;
  /**
   * Null until a review names somebody; while the id is null, the list treats the application as
   * waiting for the fixed reviewer.
   */
  next_auditor: string | null;
  next_auditor_id: string | null;
  /**
   * The steps taken so far, oldest first, beginning with the one of the applicant.
   */
  verify: { roleName: string; detail: object[] }[];
  product: object[];
  [field: string]: unknown;
}

const seed = () =>
  Array.from({ length: 40 }, (_, index): Application => {
    // Index 0 gives one door with barcode M8100001 and two with M8200001 and M8200002. The number
    // equals the place, so the total_number of 3 below must change along with these places.
    const product = [1, 2].map((place) => ({
      ...pricedDoor(`M8${place}${index % 10}0001`),
      sales_price: 500 + 20 * index,
      number: place,
      scan_list: Array.from({ length: place }, (__, piece) => `M8${place}${index % 10}000${piece + 1}`),
    }));
    const apply_state = states[index % states.length]!;
    const apply_by = index % 3 ? '周敏' : '刘芳';
    return {
      ...rights,
      id: 1025 - index,
      apply_state,
      handling_reason: reasons[index % reasons.length]!,
      apply_dept: ['杭州余杭仓', '金华直营仓'][index % 2],
      apply_by,
      apply_time: dayBefore(index + 3),
      customer_name: '王建军',
      customer_phone: '13900001075',
      net_loss: index % 4 ? 120 * index : '',
      total_number: 3,
      role_name: '库房主管',
      verify_id: 70 + index,
      // Some have a next one to review them, others take somebody who helps.
      next_audit_roleid: index % 2 ? '' : 31,
      next_audit_role: '区域经理',
      can_edit_fu_role: index % 2,
      next_auditor: null,
      next_auditor_id: null,
      verify: [
        {
          roleName: '申请人',
          detail: [{ result: '提交', auditor: apply_by, audit_date: `${dayBefore(index + 3)} 09:00` }],
        },
        ...(apply_state === '未通过'
          ? [
              {
                roleName: '库房主管',
                detail: [
                  {
                    result: '不同意',
                    reply: '价格过低',
                    auditor: '孙丽',
                    audit_date: `${dayBefore(index + 2)} 10:20`,
                  },
                ],
              },
            ]
          : []),
      ],
      product,
    };
  });

/**
 * Cuts off the seconds, to match the audit_date of the seeded entries.
 */
const now = () => timeBefore().slice(0, 16);

/** Applications to sell off what lies too long. */
export const handlings = service('/handling', { token: inPath }, (world) => {
  const applications = records<Application, object>(world, 'handlings', seed, {
    search: 'keywords',
    filters: [],
    reply: ['list', 'count'],
    // The bounds are compared with apply_time as text and are inclusive, so they must be written
    // in the same format. An empty state, stime or etime lifts that filter.
    only: (row, { value, person }) =>
      // Who has applied for it, reviewed it, or is to do so.
      (person?.uid === reviewer || textsIn([row.next_auditor, row.verify]).includes(person!.name)) &&
      ['', String(states.indexOf(row.apply_state))].includes(value('state')) &&
      (!value('stime') || row.apply_time >= value('stime')) &&
      (!value('etime') || row.apply_time <= value('etime')),
    // allow_audit is worked out for the person who asks, replacing the stored 0. It is 1 while the
    // application is pending and this person is the named auditor, or the fixed reviewer if nobody
    // has been named.
    view: ({ verify: _, product: __, ...row }, { person }) => ({
      ...row,
      allow_audit: row.apply_state === '待审核' && person?.uid === (row.next_auditor_id ?? reviewer) ? 1 : 0,
    }),
  });

  return {
    newUrl: ({ person }) => ({
      urls: { ...world.urls('/handling'), get_customers_url: world.urls('/stock').get_customers_url },
      auditState: states.map((name, id) => ({ id, name })),
      isApplicant: person?.uid !== reviewer,
      approver: [
        { auditor: '孙丽', auditor_id: reviewer, role_id: 30 },
        { auditor: '赵刚', auditor_id: 'u9', role_id: 30 },
      ],
      handler: person?.name,
      saleMode: saleModes,
    }),
    getApplyList: applications.list,
    getApplyDetail: (call) => {
      const [application] = applications.named(call);
      if (!application) return refuse('该申请不存在');
      const { verify, product, ...apply } = application;
      return { apply, verify, product };
    },
    addApply: (call) => {
      // The verify that is sent holds the chosen auditor, while the stored verify is the history,
      // so it is taken out before the rest is spread. Values set after that spread win over sent
      // ones, among them apply_state and total_number. Both product lists must be present, even if
      // empty, because spreading undefined into an array throws.
      const { sweep_code, hand_input, verify, ...application } = call.body.data;
      const product = [...sweep_code, ...hand_input];
      if (!verify?.auditor_id) return refuse('请选择审核人');
      applications.add(call, {
        ...rights,
        ...application,
        apply_state: '待审核',
        apply_dept: '杭州余杭仓',
        apply_by: call.person?.name,
        apply_time: dayBefore(),
        total_number: product.reduce((total, { number }) => total + Number(number), 0),
        role_name: '库房主管',
        verify_id: Date.now() % 100_000,
        next_audit_roleid: 31,
        next_audit_role: '区域经理',
        verify: [
          {
            roleName: '申请人',
            detail: [{ result: '提交', auditor: call.person?.name, audit_date: now() }],
          },
        ],
        product,
      });
    },
    delApply: (call) => {
      const [application] = applications.named(call);
      if (!application) return refuse('该申请不存在');
      // The type del removes the application altogether; any other value keeps it in the list as
      // 已作废.
      if (call.value('type') === 'del') return applications.remove(call);
      application.apply_state = '已作废';
    },
    verifyApply: (call) => {
      const [application] = applications.named(call);
      const { result, reply, verify_id, next_auditor, next_auditor_id } = call.body.data;
      // An unknown application fails the first comparison too, so it gets the same refusal. When a
      // next auditor is named the state stays 待审核, and then verify_id alone stops a repeat: a step
      // sent with 70 no longer fits once the id is 71.
      if (application?.apply_state !== '待审核' || Number(verify_id) !== application.verify_id) {
        return refuse('单据状态已变更，请刷新后重试');
      }
      // A result of 0 means agreement, whether it arrives as a number or as text.
      const isPassed = String(result) === '0';
      // This entry must be written before role_name changes below, or the review would be recorded
      // under the role of the next auditor.
      application.verify.push({
        roleName: application.role_name,
        detail: [
          {
            result: isPassed ? '同意' : '不同意',
            reply,
            auditor: call.person?.name,
            audit_date: now(),
          },
        ],
      });
      application.verify_id += 1;
      Object.assign(application, { next_auditor, next_auditor_id });
      // A refusal ends the application even if a next auditor was sent. After an agreement a named
      // auditor keeps it pending, and without one it is approved.
      application.apply_state = !isPassed ? '未通过' : next_auditor_id ? '待审核' : '已通过';
      // Whoever is named next decides alone.
      if (next_auditor_id) {
        application.role_name = application.next_audit_role;
        application.next_audit_roleid = '';
      }
    },
    addFuauditor: (call) => {
      const { apply_id, fu_auditor } = call.body.data;
      // The id comes in the body and may be text or a number, so both sides are compared as text.
      const application = applications.all().find(({ id }) => String(id) === String(apply_id));
      if (!application) return refuse('该申请不存在');
      // Adds a waiting entry without an audit_date; apply_state and verify_id stay as they are, so
      // the main review goes on undisturbed.
      application.verify.push({ roleName: '副审批人', detail: [{ result: '待审核', auditor: fu_auditor }] });
    },
    getAuditorList: () => auditors,
    sweepCodeInfo: (call) => pricedDoor(call.value('product_code')) ?? refuse('未查询到该条码的产品'),
    getLibraryAge: (call) => {
      const found = stock.filter((door) =>
        JSON.stringify(Object.values(door)).includes(call.value('keywords')),
      );
      const { list, total } = pageOf(found, call);
      return { subitem: list, total };
    },
  };
});
