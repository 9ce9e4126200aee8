import { timeBefore } from '../clock.ts';
import { pageOf, refuse, service } from '../service.ts';
import { inPath } from '../terms.ts';

const words = ['做工很细', '这个色在展厅里更好看', '请问静音锁体怎么选配？'];

const seed = () =>
  Array.from({ length: 47 }, (_, index) => ({
    momid: index < 45 ? '1' : '2',
    content: `${words[index % 3]!}${index > 2 ? `（${index}）` : ''}`,
    createtime: timeBefore(40 * (index + 1)),
    phone: `1380571${1000 + index}`,
  }));

/** What users show each other. The list of it is no part of this app, so the posts come from whoever opens one. */
export const posts = service('/platform/moments', { token: inPath }, (world) => {
  const comments = world.shelf('comments', seed);
  const likes = new Set<string>();
  return {
    getcomment: (call) => {
      const { list: subitem, total: count } = pageOf(
        comments.filter(({ momid }) => momid === call.value('id')),
        call,
      );
      return { subitem, count };
    },
    addcomment: (call) => {
      if (!call.person) return refuse('请先登录');
      const [momid, content] = [call.value('momid'), call.value('content')];
      comments.unshift({ momid, content, createtime: timeBefore(0), phone: call.person.phone });
      return null;
    },
    addpraise: (call) => {
      if (!call.person) return refuse('请先登录');
      const like = `${call.person.uid} ${call.value('momid')}`;
      if (likes.has(like)) return refuse('您已经点过赞了');
      likes.add(like);
      return null;
    },
    del: ({ person }) => (person ? null : refuse('请先登录')),
  };
});
