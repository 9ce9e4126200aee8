/*
 * Opens the detail screen of a post and the report screen with made-up data. Each key of the posts
 * is both the label of a button and its React key, and its value travels as rowData, together with
 * the addresses the screen is to call.
 */
import { demoOrigin } from '@/base/demoOrigin';
import { nav } from '@/base/nav/nav';
import { Example, Press } from '../Example';

const platform = `${demoOrigin}/demo/platform`;
const service = `${platform}/moments`;

const urls = {
  mom_getcomment: `${service}/getcomment`,
  mom_addpraise: `${service}/addpraise`,
  mom_addcomment: `${service}/addcomment`,
  mom_del: `${service}/del`,
};

const pictures = [0, 1, 2, 3].map((door) => `${platform}/drawing/door/${door}.jpg`);

/**
 * The two differ in what they carry: the first has four pictures and a count of 45 comments, the
 * second isself, a phone number and a single picture, but no comments at all.
 */
const posts = {
  '四张图片，别人的帖子': {
    id: '1',
    nickname: '余杭旗舰店',
    contenttext: '新展厅布置好了，欢迎来看。',
    contentimage: pictures,
    createtime: '2026-12-20 09:30:00',
    isbest: '1',
    comments: { count: 45 },
  },
  '一张图片，自己的帖子': {
    id: '2',
    userphone: '13800000001',
    contenttext: '今天交付 12 樘，客户当场验收。',
    contentimage: pictures.slice(0, 1),
    createtime: '2026-12-30 16:00:00',
    isself: '1',
  },
};

/** What no module leads to: the list of the posts lies outside of the app. */
export default function PostsSection() {
  return (
    <Example title="PostDetail, ReportIndex">
      {Object.entries(posts).map(([name, rowData]) => (
        <Press key={name} text={name} onPress={() => nav.push('PostDetail', { urls, rowData })} />
      ))}
      <Press text="举报" onPress={() => nav.push('ReportIndex')} />
    </Example>
  );
}
