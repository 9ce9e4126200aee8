import { withQuery, type Values } from '@/base/net/address';
import { settings } from '@/base/settings';
// eslint-disable-next-line @typescript-eslint/no-restricted-imports -- no backend of the maker's: a code in its reply means nothing
import { get } from '@/base/tools/requests';
import type { Row } from '@/ui/form/rows';

interface CodeFields {
  name: string;
  phone: string;
  addr: string;
  web: string;
}

/** What a QR code can stand for. */
export interface CodeKind {
  title: string;
  rows: Row<CodeFields>[];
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
    rows: [
      { kind: 'text', title: '姓名:', field: 'name', hint: '请输入姓名' },
      {
        kind: 'text',
        title: '电话:',
        field: 'phone',
        hint: '请输入电话',
        keyboard: 'phone-pad',
        maxLength: 11,
      },
      { kind: 'text', title: '地址:', field: 'addr', hint: '选填', required: false },
    ],
    codeOf: contactCard,
    report: ({ name, phone, addr }) => report('up', { fn: name, tel: phone, adr: addr }),
  },
  {
    title: '网址信息',
    rows: [{ kind: 'text', title: '网址:', field: 'web', hint: '请输入网址', keyboard: 'url' }],
    codeOf: webAddress,
    report: (values) => report('upurl', { url: webAddress(values) }),
  },
];

/** What a code of middle error correction holds at most, in bytes. */
const capacity = 2331;
export const fitsCode = (text: string) => new TextEncoder().encode(text).length <= capacity;
