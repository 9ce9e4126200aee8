import { timeBefore } from '../clock.ts';
import { records } from '../records.ts';
import { on, refuse, service, type Answer } from '../service.ts';
import { inPath } from '../terms.ts';

const types = [
  { classtype: 'product', classname: '产品质量问题' },
  { classtype: 'install', classname: '安装问题' },
  { classtype: 'app', classname: '软件使用问题' },
].map((type) => ({ apptype: 'vkq', ...type }));

interface Entry {
  suggestion: { apptypename: string; classname: string; createtime: string; content: string };
  reply: { createtime: string; content: string }[];
}

/** The first has an answer, the second two. */
const seed = (): Entry[] =>
  Array.from({ length: 14 }, (_, index) => ({
    suggestion: {
      apptypename: '柘岭掌册',
      classname: types[index % 3]!.classname,
      createtime: timeBefore(60 * 26 * (index + 1)),
      content: ['锁体异响，开门时有卡顿', '安装师傅改约两次', '希望订单列表能按基地筛选'][index % 3]!,
    },
    reply: Array.from({ length: index < 2 ? index + 1 : 0 }, (__, place) => ({
      createtime: timeBefore(60 * (20 - 5 * place)),
      content: ['您好，已转交售后处理，将有专人与您联系。', '已更换锁体，感谢您的反馈。'][place]!,
    })),
  }));

/** What users tell the maker about his doors and his app, and reports of what others wrote. */
export const feedback = service('/platform', { token: inPath }, (world) => {
  const sent = records(world, 'feedback', seed, { reply: ['subitem', 'counts'], perUser: true });
  const typesOf: Answer = () => ({
    subitem: [{ apptype: 'vkq', follow: types }],
    url: world.at('/platform/sendFeedback'),
    newurl: world.at('/platform/myFeedback'),
  });
  return {
    feedback: typesOf,
    'ucenter.php/Api/Suggestion/get_type_question': typesOf,
    myFeedback: sent.list,
    sendFeedback: on({ token: inPath, values: ['path', 'body'] }, (call) => {
      if (!call.person) return refuse('请先登录');
      const classtype = call.value('classtype');
      const content = decodeURIComponent(call.value('content'));
      if (!content) return refuse('内容不能为空');
      sent.all(call).unshift({
        suggestion: {
          apptypename: '柘岭掌册',
          classname: types.find((type) => type.classtype === classtype)?.classname ?? '',
          createtime: timeBefore(0),
          content,
        },
        reply: [],
      });
      return null;
    }),
  };
});
