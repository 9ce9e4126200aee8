import type { InvestTokenInfo } from '../../src/invest/records.ts';
import { on, refuse, service, type Answer } from '../service.ts';
import { filesOf } from '../system/files.ts';
import { inQuery, noToken } from '../terms.ts';
import { tokenOf } from '../tokenOf.ts';
import type { World } from '../world.ts';
import { options, reviewers } from './options.ts';
import { pagesIn } from './pages.ts';
import { products } from './products.ts';

/** The roles of the staff, by id. Whoever else logs in may sign himself up. */
const roles: Record<string, InvestTokenInfo> = {
  u1: { signUpAuth: 'insideUser', fundApplyAuth: 'insideUser' },
  u3: { signUpAuth: 'salesFinance', fundApplyAuth: 'salesFinance' },
  u4: { signUpAuth: 'manager', fundApplyAuth: 'standardCheckUser' },
};

/** The modules in their order, each with its endpoint table. */
const modulesIn = (world: World) => {
  const shared = world.urls('/invest');
  return [
    { label: 'companyinfo', urls: shared },
    { label: 'product', urls: shared },
    { label: 'policyinfo', urls: shared },
    { label: 'enterfor', urls: { ...shared, ...world.urls('/invest/signups') } },
    { label: 'brandFundApply', urls: { ...shared, ...world.urls('/invest/funds') } },
    {
      label: 'joinStories',
      title: '加盟故事',
      isWebview: true,
      width: '100%',
      bgImage: world.at('/platform/drawing/icon/joinStories.jpg'),
      urls: shared,
    },
    // The app has no tile for it.
    { label: 'trainingCamp', title: '招商训练营', urls: shared },
  ];
};

/** The investment hall, and what its modules have in common. */
export const hall = service('/invest', { token: inQuery, system: 'zhaoshang' }, (world) => {
  const enter = tokenOf(
    'zhaoshang',
    ({ uid, name }) => ({
      tokenInfo: {
        ...(roles[uid] ?? { signUpAuth: 'outsideUser' }),
        fundRealUserName: name,
        fundDeptName: '华东销售部',
      },
      urls: modulesIn(world),
    }),
    inQuery,
  );
  const mainEnter: Answer = (call) =>
    call.person ? enter(call) : { newToken: 'guest', urls: modulesIn(world) };

  const classes = (): Record<string, object[]> => ({
    ...pagesIn((number) => world.at(`/platform/drawing/banner/${number}.jpg`)),
    ...options,
  });

  return {
    mainEnter: on(enter.terms!, mainEnter),
    dropdown: ({ value }) => {
      const className = value('contentType');
      return [{ className, list: classes()[className] ?? [] }];
    },
    ...products(world),
    authUser: () => reviewers,
    uploadUrl: on({ token: noToken, values: ['query', 'body'] }, ({ files: [file] }) =>
      file ? filesOf(world).keep(file) : refuse('没有收到文件'),
    ),
  };
});
