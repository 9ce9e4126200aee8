import { dayBefore } from '../clock.ts';
import { on, refuse, service } from '../service.ts';
import { inPath } from '../terms.ts';
import { pageOfKeys, webPage } from '../webPage.ts';
import type { World } from '../world.ts';

const activities = [
  { id: 1, act_name: '春季焕新季 进店有礼', act_type: '1', state_text: '进行中', navbg: '#E8503A' },
  { id: 2, act_name: '安装案例征集', act_type: '1', state_text: '进行中' },
  { id: 3, act_name: '老客户回访抽奖', act_type: '1', state_text: '已结束' },
  { id: 4, act_name: '门店形象升级补贴（含门头、展架、灯光及配套物料）', act_type: '1', state_text: '' },
];

const asActivity = (world: World, { id, ...activity }: (typeof activities)[number]) => ({
  ...activity,
  start_time: dayBefore(12 * id),
  ban_pic: id === 2 ? '' : world.at(`/platform/drawing/banner/${id}.jpg`),
  // One has not been published.
  detail_url: id === 4 ? '' : world.at(`/platform/activities/detail/id/${id}`),
  html_url: world.at('/h5/activity'),
  record_detail: world.at(`/platform/activities/records/id/${id}`),
});

/** How a prize is claimed: 1 to an address, 2 by a phone number, 3 at once, 5 not at all. */
const prizes = [
  { id: 1, state: 1, must_share: 1, get_prize_view: 1, pname: '智能门铃' },
  { id: 2, state: 2, must_share: 0, get_prize_view: 2, pname: '话费 50 元', state_text: '待领取' },
  { id: 3, state: 2, must_share: 0, get_prize_view: 3, pname: '积分 200' },
  { id: 4, state: 3, must_share: 1, get_prize_view: 1, pname: '静音锁体' },
  { id: 5, state: 4, must_share: 0, get_prize_view: 1, pname: '指纹锁', state_text: '已寄出' },
  { id: 6, state: 0, must_share: 0, get_prize_view: 5 },
  { id: 7, state: 2, must_share: 0, get_prize_view: 5, pname: '门店巡展名额', state_text: '客服将联系您' },
];

const prizesOf = (world: World, uid = '') =>
  world.shelf(`prizes of ${uid}`, () =>
    structuredClone(prizes).map((prize) => ({ ...prize, wasSeen: false })),
  );

export const activityList = service('/platform/tesmar.php/Api/Activity', { token: inPath }, (world) => ({
  activity_list: () => ({
    data: activities.map((activity) => asActivity(world, activity)),
    countlist: activities.length,
  }),
}));

/** What users have won. */
export const activityRecords = service('/platform/activities', { token: inPath }, (world) => ({
  records: ({ value, person }) => {
    const activity = activities.find(({ id }) => String(id) === value('id'));
    if (!activity) return refuse('活动不存在');
    const mine = value('id') === '1' ? prizesOf(world, person?.uid) : [];
    // What is to be shared is approved between one load and the next.
    for (const prize of mine) {
      if (prize.state === 1 && prize.wasSeen) prize.state = 2;
      prize.wasSeen = true;
    }
    return {
      activity_detail: [
        { ...asActivity(world, activity), act_desc: '到店体验新品即可抽奖，奖品需分享后领取。' },
      ],
      record_detail: mine.map(({ wasSeen: _, id, ...prize }) => ({
        ...prize,
        createtime: `${dayBefore(id)} 10:20`,
        getprize_url: world.at(`/platform/activities/claim/prize/${id}`),
        pic: world.at(`/platform/drawing/door/${id}.jpg`),
        share_prize_title: `我抽中了${prize.pname}`,
        share_prize_img_url: world.at(`/platform/drawing/door/${id}.jpg`),
        share_prize_url: world.at(`/h5/activity/prize/id/${id}`),
      })),
    };
  },
  claim: on({ token: inPath, values: ['path', 'body'] }, ({ value, body, person }) => {
    const prize = prizesOf(world, person?.uid).find(({ id }) => String(id) === value('prize'));
    if (!prize || prize.state !== 2) return refuse('该奖品不能领取');
    const needed = [[], ['recvname', 'recvphone', 'recvaddr'], ['recvphone']][prize.get_prize_view] ?? [];
    if (needed.some((field) => !body[field])) return refuse('收货信息不完整');
    Object.assign(prize, { state: 4, state_text: '已领取' });
    return null;
  }),
}));

/** The page of an activity, with a button for each message that it can send the app. */
export const activityPages = service('/h5/activity', {}, () => ({
  '': () => webPage('春季焕新季', pageOfKeys('activity')),
  prize: ({ value }) =>
    webPage('我的奖品', `<p>${prizes.find(({ id }) => String(id) === value('id'))?.pname ?? ''}</p>`),
}));
