import { dayBefore } from '../../clock.ts';
import { records } from '../../records.ts';
import type { Answer } from '../../service.ts';
import { filesOf } from '../../system/files.ts';
import type { World } from '../../world.ts';

const labels = ['中标公示', '飞检通报', '政策文件'];
const titles = [
  '关于滨江花园三期入户门安装中标结果的公示',
  '二月份工程飞检情况通报',
  '分包商评级管理办法（2027版）',
];

const seed = (world: World) => () =>
  Array.from({ length: 135 }, (_, index) => {
    const files = filesOf(world);
    const kind = index % labels.length;
    const picture = files.sample('site').url;
    const attachments = [
      files.sample('report'),
      files.sample('door'),
      { url: '', originalFilename: '空.pdf' },
    ];
    return {
      label: labels[kind],
      title: `${titles[kind]}${index > 2 ? `（第${index}期）` : ''}`,
      create_time: `${dayBefore(11)} 09:30`,
      isread: index % 2 ? '1' : '0',
      is_prise: '0',
      content:
        '<h3>各合作单位：</h3><p>经评审，现将结果公示如下，公示期三天。详见<a href="https://example.com/">公示网站</a>。</p>' +
        `<p><img src="${picture}"></p><p><img src="${files.sample('door').url}"></p>`,
      img: index % 2 ? picture : [picture, files.sample('door').url],
      enclosure: attachments.map(({ url, originalFilename: name }, position) => ({
        id: position + 1,
        name,
        url,
      })),
      share_url: index % 5 === 3 ? '' : 'https://example.com/notice',
    };
  });

export const notices = (world: World): Record<string, Answer> => {
  const all = records(world, 'platformNotices', seed(world), {
    perUser: true,
    filters: ['label'],
    search: 'searchkey',
    reply: ['subitem', 'count'],
    view: (notice) => ({ ...notice, prise_url: world.at('/cooperation/praise') }),
  });
  return {
    getListSort: () => labels.map((label) => ({ label })),
    getNoticeList: all.list,
    getNoticeDetail: (call) => {
      const notice = all.all(call).find((one) => 'id' in one && one.id === call.value('id'));
      if (notice) notice.isread = '1';
      return all.detail(call);
    },
    praise: all.change({ is_prise: '1' }),
  };
};
