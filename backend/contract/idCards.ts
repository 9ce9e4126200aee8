import { on, refuse } from '../service.ts';
import { filesOf } from '../system/files.ts';
import { anyHow } from '../terms.ts';
import { sale } from './sale.ts';

const known = '99010119900307004X';
const refused = '990101198511200029';
const validity = { validStartDate: '2019-05-20', validEndDate: '2039-05-20' };

/** The cards on file, and the reading of new ones. */
export const idCards = sale((world) => {
  const asked = world.shelf('idCards', () => ({ last: known }));
  const nameOf = (idCardNo: string) => (idCardNo === known ? '何晓芸' : '沈立新');
  return {
    getIdCardInfo: ({ value }) => {
      const idCardNo = value('cardNo');
      asked.last = idCardNo;
      if (idCardNo === refused) return refuse('实名信息服务繁忙');
      if (idCardNo !== known) return null;
      const { url } = filesOf(world).sample('door');
      return {
        frontImgUrl: url,
        backImgUrl: `${url}&side=back`,
        idCardNo,
        name: nameOf(idCardNo),
        ...validity,
      };
    },
    // The photos of the demo show no card: a portrait side has the number that was looked up last.
    ocrUrl: ({ value }) =>
      value('idCardSide') === 'back'
        ? { backImgUrl: value('imageUrl'), ...validity }
        : { frontImgUrl: value('imageUrl'), idCardNo: asked.last, name: nameOf(asked.last) },
    uploadUrl: on(anyHow, ({ files: [file] }) =>
      file ? { url: filesOf(world).keep(file).url } : refuse('没有收到文件'),
    ),
  };
});
