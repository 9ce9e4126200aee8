import type { TextInputProps } from 'react-native';
import { withQuery, type Values } from '@/base/net/address';
import { settings } from '@/base/settings';
import { get } from '@/base/tools/requests';

interface CodeFields {
  name: string;
  phone: string;
  addr: string;
  web: string;
}

type Field = Pick<TextInputProps, 'keyboardType' | 'maxLength'> & { name: keyof CodeFields; title: string };

/** What a QR code can stand for. */
export interface CodeKind {
  title: string;
  fields: Field[];
  required: (keyof CodeFields)[];
  codeOf(values: CodeFields): string;
  /** Tells the maker of the code. */
  report(values: CodeFields): void;
}

const nothing = () => undefined;
const report = (path: string, values: Values) =>
  get(withQuery(`${settings.qrCardUrl}/emqr/${path}/`, values), nothing, nothing, undefined, true);

const contactCard = ({ name, phone, addr }: CodeFields) =>
  ['BEGIN:VCARD', `FN:${name}`, `TEL;CELL;VOICE:${phone}`, `ADR:${addr}`, 'END:VCARD'].join('\r\n');

/** A phone opens an address only with its scheme. */
const webAddress = ({ web }: CodeFields) => (/^http/i.test(web) ? web : `https://${web}`);

export const codeKinds: CodeKind[] = [
  {
    title: '个人信息',
    fields: [
      { name: 'name', title: '姓名:' },
      { name: 'phone', title: '电话:', keyboardType: 'numeric', maxLength: 11 },
      { name: 'addr', title: '地址:' },
    ],
    required: ['name', 'phone'],
    codeOf: contactCard,
    report: ({ name, phone, addr }) => report('up', { fn: name, tel: phone, adr: addr }),
  },
  {
    title: '网址信息',
    fields: [{ name: 'web', title: '网址:', keyboardType: 'url' }],
    required: ['web'],
    codeOf: webAddress,
    report: (values) => report('upurl', { url: webAddress(values) }),
  },
];

/** What a code of middle error correction holds at most, in bytes. */
const capacity = 2331;
export const fitsCode = (text: string) => new TextEncoder().encode(text).length <= capacity;
