/*
 * Checks row by row what offerOf gives each page for a set of rights. Every list is compared as
 * its names joined by spaces, so the order of filters, row operations and menu entries counts too.
 */
import { offerOf, type PageType } from './pages';

/**
 * Gives appointAuth as a string and the two others as numbers, so the rows pass only while isCode
 * takes both forms.
 */
const flags = (checkAuth: number, appointAuth: number, createAuth = 0) => ({
  checkAuth,
  appointAuth: String(appointAuth),
  createAuth,
});

test.each<[PageType, ReturnType<typeof flags>, filters: string, operations: string, menu: string]>([
  ['myLeaflet', flags(0, 0), '已读 未读', 'follow share', ''],
  ['myLeaflet', flags(1, 0, 1), '待审核', 'follow share', 'copy'],
  ['myLeaflet', flags(0, 1, 1), '待指派', 'follow share assign', 'copy'],
  ['myLeaflet', flags(1, 1, 1), '待审核 待指派', 'share assign', 'follow copy'],
  ['paidan', flags(1, 1), '已分享 未分享', 'follow share', ''],
  ['myFocus', flags(1, 1, 1), '', 'follow share', 'copy'],
  ['shareRecord', flags(0, 0, 1), '', 'follow share', 'copy'],
  ['myMake', flags(1, 1, 1), '', 'follow share', 'edit cancel'],
])('%s for %p', (pageType, auth, filters, operations, menu) => {
  const { filterRadio, rowOperate, menuBtn } = offerOf(pageType, auth);
  expect(
    [filterRadio.map(({ title }) => title), rowOperate, menuBtn].map((names) => names.join(' ')),
  ).toEqual([filters, operations, menu]);
});
