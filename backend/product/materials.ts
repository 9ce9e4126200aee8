/*
 * Keeps the publicity materials in a store made by records, which seed fills with 27 rows. Listing
 * and details go straight to the store, while deleting and adding first pass a check or get extra
 * fields here. The share page and the upload ask for no token.
 */
import { dayBefore, timeBefore } from '../clock.ts';
import { records } from '../records.ts';
import { on, refuse, service } from '../service.ts';
import { filesOf } from '../system/files.ts';
import { inPath, noToken } from '../terms.ts';
import { webPage } from '../webPage.ts';
import type { World } from '../world.ts';

/** The classes of the materials. */
export const materialClasses = ['海报', '画册', '视频', '安装资料'].map((name, index) => ({
  id: index + 1,
  name,
}));

/**
 * Compares as text because the class ids are numbers while the rows hold them as strings.
 */
const classOf = (id: unknown) => materialClasses.find((one) => String(one.id) === String(id));

const titles = [
  '春季焕新季海报',
  '云境系列画册',
  '智能锁宣传短片',
  '防盗门安装图解（含门套、五金与静音锁体的收口做法）',
];

/** The user may change only what his own area has made. */
const seed = (world: World) => () => {
  const file = (name: 'report' | 'notes' | 'door', id: number) => {
    const { url, originalFilename } = filesOf(world).sample(name);
    return { id, name: originalFilename, url };
  };
  // The index decides each row's features. Index 5 is '云境系列画册 第 2 版' in class '2', with five
  // pictures and, being odd, three attachments; 5 % 3 is 2, so it may not be deleted. Index 4 has
  // no content but may be deleted.
  return Array.from({ length: 27 }, (_, index) => ({
    id: index + 1,
    title:
      index < 4 ? titles[index]! : `${titles[index % 4]!.slice(0, 7)} 第 ${Math.floor(index / 4) + 1} 版`,
    classid: String((index % 4) + 1),
    content: index % 5 === 4 ? '' : '门店可直接打印，电子版请勿转发给非合作客户。',
    created_by: index % 3 ? '周敏' : '',
    created_time: `${dayBefore(index + 2)} 14:20`,
    allowdel: index % 3 === 1,
    piclist: Array.from({ length: index % 6 }, (__, place) =>
      world.at(`/platform/drawing/door/${index + place}.jpg`),
    ),
    attachment_list: index % 2 ? [file('report', 1), file('notes', 2), file('door', 3)] : [],
  }));
};

const materialsOf = (world: World) =>
  records(world, 'materials', seed(world), {
    search: 'query',
    filters: ['classid'],
    reply: ['list', 'count'],
    // Adds the name of the class and withdraws allowdel when nobody is logged in. The spread makes
    // a copy, so the stored row keeps its own value.
    view: (row, { person }) => ({
      ...row,
      classname: classOf(row.classid)?.name ?? '',
      allowdel: Boolean(person) && row.allowdel,
    }),
  });

/** The publicity materials of the product centre. */
export const materials = service('/platform/products', { token: inPath }, (world) => {
  const stored = materialsOf(world);
  return {
    getPublicizeList: stored.list,
    getPublicizeDetail: stored.detail,
    // If named finds no material, some is false and the reply is the same refusal as for a
    // material that may not be deleted.
    delPublicize: (call) =>
      call.person && stored.named(call).some(({ allowdel }) => allowdel)
        ? stored.remove(call)
        : refuse('无权限删除该资料'),
    addOrUpdatePublicize: (call) => {
      const { id, ...material } = call.body.data;
      // An id means an existing material, which keeps its author and time unless the request
      // itself sends them.
      if (id) return stored.save(call);
      const created = {
        created_by: call.person?.name,
        created_time: timeBefore().slice(0, 16),
        allowdel: true,
      };
      // created comes last, so a request cannot set its own author, time or allowdel.
      return stored.add(call, { ...material, ...created });
    },
    publicizeShareUrl: on({ token: noToken, values: ['query'] }, (call) => {
      const [material] = stored.named(call);
      return material ? webPage(material.title, `<p>${material.content}</p>`) : refuse('资料不存在');
    }),
    uploadfile: on({ token: noToken }, ({ files: [file] }) =>
      file ? { url: filesOf(world).keep(file).url } : refuse('没有收到文件'),
    ),
  };
});
