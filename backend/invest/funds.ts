import { service } from '../service.ts';
import { inQuery } from '../terms.ts';
import type { World } from '../world.ts';
import { inState, reviews, minuteOn } from './reviews.ts';

const remarks = [
  null,
  '照片清晰，符合规范',
  '挂样照片与协议不符，请重新拍摄后再提交申请，注意拍到门店招牌和样品编号',
];

const seed = (world: World) =>
  Array.from({ length: 44 }, (_, index) => {
    const state = index < 2 ? 0 : index % 3;
    const photos = (count: number) =>
      Array.from({ length: count }, (__, photo) =>
        world.at(`/platform/drawing/door/${(index + photo) % 10}.jpg`),
      );
    return {
      ...inState(state),
      ...(index === 1 && { state: '0' }),
      applyId: 7044 - index,
      applyTime: minuteOn(index + 1),
      applyUserName: '周敏',
      deptName: '华东销售部',
      doorheadImagesList: photos(1),
      renovationImagesList: photos(3),
      sampleImagesList: photos(index % 6),
      agreementImagesList: photos(2),
      standardCheckUserObj: { userName: '孙丽' },
      standardCheckUser: '孙丽',
      standardCheckRemark: remarks[state],
      standardCheckTime: state ? minuteOn(index) : null,
      ccFinanceUserObj: { userName: '刘芳' },
      ccFinanceUser: '刘芳',
      reply: remarks[state],
    };
  });

/** Applications for money from a brand's fund. */
export const funds = service('/invest/funds', { token: inQuery, system: 'zhaoshang' }, (world) =>
  reviews(
    world,
    'funds',
    () => seed(world),
    {
      id: 'applyId',
      applicant: 'applyUserName',
      appliedAt: 'applyTime',
      reviewer: 'standardCheckUser',
      reviewedAt: 'standardCheckTime',
    },
    ({ standardCheckUserObj, ccFinanceUserObj }) => ({
      deptName: '华东销售部',
      standardCheckUser: standardCheckUserObj?.userName,
      ccFinanceUser: ccFinanceUserObj?.userName,
    }),
  ),
);
