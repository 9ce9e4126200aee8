import { on, refuse, service } from '../service.ts';
import { filesOf } from '../system/files.ts';
import { anyHow, inPath, inQuery, type Terms } from '../terms.ts';
import { tokenOf } from '../tokenOf.ts';
import { batchCases } from './batchCases.ts';
import { options, roleOf } from './options.ts';
import { getOrder } from './orders.ts';
import { sporadicCases } from './sporadicCases.ts';

/** Videos name their ending in the path. */
const wrongVideo: Terms['wrong'] = ({ places, files: [file] }) =>
  'suffix' in places.path && file?.type !== 'multipart/form-data' && `a video of the type ${file?.type}`;

/** After-sales of doors and their parts: batches that applicants declare, and single doors of external users. */
export const doors = service('/aftersale/doors', { token: inQuery, system: 'afterSale' }, (world) => {
  const batch = batchCases(world);
  return {
    entry: tokenOf(
      'afterSale',
      (person) => ({
        urls: world.urls('/aftersale/doors'),
        roles: { roleid: roleOf(person) },
        customerType: person.role === 'dealer' ? 'outside' : 'inside',
        name: person.name,
        phone: person.phone,
        dept: { pname: '华东销售部', name: '金华办事处' },
      }),
      inQuery,
    ),
    ...options,
    getRoleUsers: on({ values: ['path', 'query'] }, options.getRoleUsers),
    getOrder,
    ...sporadicCases(world),
    ...batch,
    getDetail: on({ token: inPath }, batch.getDetail),
    // The older form of a step has everything in the path.
    dropDown: on(anyHow, batch.dropDown),
    check: on(anyHow, batch.check),
    upload: on({ ...anyHow, wrong: wrongVideo }, ({ files: [file] }) =>
      file ? filesOf(world).keep(file) : refuse('没有收到文件'),
    ),
  };
});
