/*
 * Answers requests under `/h5` with small HTML pages and with stored files. Each page handler
 * builds its markup and hands it to `webPage`, which wraps it in one section unless `rows` has
 * already made sections. Two handlers read shared state of the world: the stored files and the
 * running processes.
 */
import { dayBefore } from '../clock.ts';
import { refuse, service } from '../service.ts';
import { pageOfKeys, webPage } from '../webPage.ts';
import { runningIn } from '../workflow/running.ts';
import { userOf } from '../workflow/staff.ts';
import { filesOf } from './files.ts';

/**
 * Turns each sign into its numeric reference, so `<` becomes `&#60;` and text from a request can't
 * open a tag or end an attribute.
 */
const escaped = (text: string) => text.replace(/[&<>"]/g, (sign) => `&#${sign.charCodeAt(0)};`);

const rows = (...entries: [title: string, text: string][]) =>
  entries.map(([title, text]) => `<section><h2>${title}</h2><small>${text}</small></section>`).join('');

/** The maker's own web pages. */
export const h5 = service('/h5', {}, (world) => ({
  /** Every message that a page can send to the app, and what comes back. */
  bridge: () => webPage('网页功能', pageOfKeys('bridge')),
  'bridge/next': () =>
    webPage(
      '第二页',
      '<p>这是同一网页里的下一页，返回键先回到上一页。</p><p><a href="#more">本页的另一处</a></p><p id="more">没有更多内容了。</p>',
      'belowStrip',
    ),
  // The id may carry a file ending, which is cut before the lookup: "12.pdf" finds "12", and
  // "a.b.pdf" finds "a.b".
  file: ({ value }) => {
    const file = filesOf(world).get(value('id').replace(/\.\w+$/, ''));
    return file
      ? new Response(file, { headers: { 'Content-Length': String(file.size) } })
      : refuse('文件不存在');
  },
  /** Stands in for the online viewer of office documents. */
  office: ({ value }) => {
    // Decoding comes first, so that an encoded slash also parts the path, and escaping last,
    // because decoding can bring forth a `<`.
    const name = escaped(decodeURIComponent(value('src')).split('/').at(-1)!);
    return webPage('文档预览', `<p>${name}</p><small>演示环境不转换文档，请下载后查看。</small>`);
  },

  'scan-result/index': ({ value }) =>
    webPage(
      '扫码结果',
      `<p>${escaped(value('result'))}</p><small>没有查到与此码对应的产品。</small>`,
      'fillsScreen',
    ),
  'app/customerNew/transfer/index': () =>
    webPage(
      '客户移交',
      rows(
        ['永康市恒达门业专卖店', '联系人 陈国强　待移交'],
        ['武义县美居建材', '联系人 吴晓燕　已移交给 刘芳'],
        ['义乌市佳和装饰', '联系人 王立　待移交'],
      ),
      'fillsScreen',
    ),
  'fk-dzd/list': () =>
    webPage(
      '返款对账申请',
      rows(['上月返款对账单', '应返 12,600.00 元　审批中'], ['前月返款对账单', '应返 8,450.00 元　已完成']),
      'fillsScreen',
    ),
  'workflow-startlist/index': ({ value, person }) => {
    // The query holds text, hence the comparison as text. Without a matching process or a person,
    // only the fixed row is shown.
    const process = runningIn(world).find(({ templateId }) => String(templateId) === value('templateId'));
    const waiting = person ? (process?.applications.waitingFor(userOf(person)) ?? []) : [];
    return webPage(
      escaped(value('title') || '我的申请'),
      rows(
        ...waiting.map(({ applicant, changedAt }): [string, string] => [
          `${applicant.username}的申请`,
          `${changedAt.toLocaleDateString('sv-SE')}　待我审核`,
        ]),
        ['申请单 SQ20270215', `${dayBefore(16)}　已通过`],
      ),
      'fillsScreen',
    );
  },
}));
