import type { Module } from '../service.ts';
import { achievements, agencyList } from './achievements.ts';
import { activityList, activityPages, activityRecords } from './activities.ts';
import { articlePictures, articles, sharedArticles } from './articles.ts';
import { feedback } from './feedback.ts';
import { messages } from './messages.ts';
import { notices, sharedNotices } from './notices.ts';
import { posts } from './posts.ts';

/** Messages, notices, news and activities. */
export const news: Module = {
  services: [
    messages,
    notices,
    sharedNotices,
    feedback,
    posts,
    articles,
    sharedArticles,
    articlePictures,
    achievements,
    agencyList,
    activityList,
    activityRecords,
    activityPages,
  ],
  home: {
    qvzknotic: { name: '通知公告', tag: '资料', for: 'users', url: '/platform/notices/token' },
    salesNotice: {
      name: '销售必看',
      tag: '资料',
      for: 'users',
      url: '/platform/notices/token',
      urls: { noticeList: '/platform/vkq.php/api/Home/notices' },
    },
    fkjy: { name: '反馈建议', tag: '客户售后', url: '/platform/feedback' },
    zx: { name: '资讯', tag: '资料', url: '/platform/news/list', urls: { gettype: '/platform/news/types' } },
    huodong: { name: '活动中心', tag: '资料', url: '/platform/tesmar.php/Api/Activity/activity_list' },
    agencyInfo: { name: '代理信息公示', tag: '资料', for: 'users', url: '/platform/news/agencies' },
  },
};
