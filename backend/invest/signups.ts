/*
 * Builds 46 demo sign-ups and leaves their handling to reviews, which supplies the lists, the
 * detail, the adding and the two changes that are refused once a record has left state 0. The
 * field map tells reviews which keys hold the applicant, the reviewer and their times, so the seed
 * has to fill those same keys for the lists to find anything. The plan's name and value are
 * derived from the sent objects again on adding and on updating.
 */
import { service } from '../service.ts';
import { inQuery } from '../terms.ts';
import { inState, reviews, minuteOn } from './reviews.ts';

const customers = ['王建军', '李秀兰', "O'Neil 建材", '赵铁柱', '钱多多'];
const towns = [
  ['浙江省', '金华市', '永康市', '总部中心3号楼'],
  ['江苏省', '苏州市', '昆山市', '建材城B区12号'],
  ['安徽省', '合肥市', '蜀山区', '红星美凯龙一楼'],
];
const remarks = ['', '门头尺寸符合，同意', '请补充门店照片后重新报名'];

/**
 * Numbers go out as text, sums with two decimals: 3 at 1280.5 give "3", "1280.50" and "3841.50".
 */
const product = (productType: string, amount: number, unitPrice: number) => ({
  productType,
  amount: String(amount),
  unitPrice: unitPrice.toFixed(2),
  totalPrice: (amount * unitPrice).toFixed(2),
});

const seed = () =>
  Array.from({ length: 46 }, (_, index) => {
    // The first three are 0; from index 3 on the state runs 0, 1, 2. It also picks the remark, and
    // state 0 leaves the review time null.
    const state = index < 3 ? 0 : index % 3;
    const [addressProvince, addressCity, addressCounty, addressDetail] = towns[index % towns.length]!;
    const plan = index % 2 ? { name: '旗舰门头', value: '30' } : { name: '标准门头', value: '10' };
    // The second one has a model that is no longer made.
    const second = index === 1 ? product('铜艺对开门', 1, 6800) : product('装甲门', 2, 2350);
    return {
      ...inState(state),
      // The service is not always exact.
      ...(index === 2 && { state: '0' }),
      signUpId: 5046 - index,
      userName: customers[index % customers.length],
      userPhone: `139000${String(10_000 + index)}`,
      addressProvince,
      addressCity,
      addressCounty,
      addressDetail,
      doorheadSubsidyObj: plan,
      doorheadSubsidyName: plan.name,
      doorheadSubsidyValue: plan.value,
      productFormList: [product('甲级防盗门', 3 + (index % 4), 1280.5), second],
      checkManagerObj: { userName: '孙丽' },
      checkManager: '孙丽',
      checkManagerTime: state ? minuteOn(index) : null,
      ccFinanceUserObj: { userName: '刘芳' },
      ccFinanceUser: '刘芳',
      reply: remarks[state],
      createUser: '周敏',
      createTime: minuteOn(index + 1),
    };
  });

/** Sign-ups for the subsidy of shop fronts. */
export const signups = service('/invest/signups', { token: inQuery, system: 'zhaoshang' }, (world) => {
  // The adding goes out as signUp; the other answers keep the names that reviews gives them.
  const { add: signUp, ...answers } = reviews(
    world,
    'signups',
    seed,
    {
      id: 'signUpId',
      applicant: 'createUser',
      appliedAt: 'createTime',
      reviewer: 'checkManager',
      reviewedAt: 'checkManagerTime',
    },
    ({ doorheadSubsidyObj: plan, checkManagerObj, ccFinanceUserObj }) => ({
      doorheadSubsidyName: plan?.name,
      doorheadSubsidyValue: plan?.value,
      // Who signs up from outside names nobody.
      checkManager: checkManagerObj?.userName ?? '孙丽',
      ccFinanceUser: ccFinanceUserObj?.userName ?? '刘芳',
    }),
  );
  return { ...answers, signUp };
});
