import { checkIdCard } from '@/base/tools/checks';
import type { Urls } from '@/base/records';
import type { Form } from '@/kit/Form';
import type { FilledRow, Row } from '@/ui/form/rows';
import { IdCardPhotos, type IdCardInfo } from './IdCardPhotos';

export interface IdCardFields {
  /** What the service has read from the photos. */
  idCardInfo?: IdCardInfo;
}

interface Host<Field extends string> {
  form: { values: Record<Field, string> & IdCardFields; set: Form<IdCardFields>['set'] };
  readOnly: boolean;
  params: { urls: Urls };
}

const isStored = (address?: string) => /^http/.test(address ?? '');

/** The number ends in a capital X, also where it is typed small. */
const asNumber = (typed: unknown) =>
  String(typed ?? '')
    .replace(/\s/g, '')
    .toUpperCase();

/** The identity card of a private person: its number, and a photo of each side. */
export function idCardRows<Field extends string>(
  { form, readOnly, params }: Host<Field>,
  field: Field,
  words: FilledRow = {},
): Row<Record<Field, string> & IdCardFields>[] {
  const info: IdCardInfo = form.values.idCardInfo ?? {};
  const number = asNumber(form.values[field]);
  const isNumber = checkIdCard(number);
  const told = words.missing ?? '请输入正确的客户身份证号';
  return [
    {
      kind: 'text',
      title: '客户身份证号',
      field,
      typed: asNumber,
      missing: told,
      wrong: isNumber ? asNumber(info.idCardNo) !== number && '身份证号与上传的照片不一致' : told,
      ...words,
    },
    {
      kind: 'own',
      field: 'idCardInfo',
      missing:
        (!isStored(info.frontImgUrl) && '请上传身份证人像面') ||
        (!isStored(info.backImgUrl) && '请上传身份证国徽面'),
      render: () => (
        <IdCardPhotos
          urls={params.urls}
          number={isNumber ? number : ''}
          card={() => form.values.idCardInfo ?? {}}
          readOnly={readOnly}
          onTaken={(idCardInfo) => form.set({ idCardInfo })}
          // Nothing of it was given by the user.
          onFound={(idCardInfo) => form.set({}, { idCardInfo })}
        />
      ),
    },
  ] as unknown as Row<Record<Field, string> & IdCardFields>[];
}
