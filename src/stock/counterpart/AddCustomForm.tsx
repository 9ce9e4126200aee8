import { PluginList } from '@/base/native/PluginList';
import { isIOS } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { failure } from '@/base/outcome';
import type { Urls } from '@/base/records';
import { listOf } from '@/kit/listOf';
import { requireLogin } from '@/kit/requireLogin';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { RowFormScreen } from '@/ui/form/RowFormScreen';
import type { Region } from '@/ui/pickers/regions/regionTree';
import type { CustomerRecord } from '../types';

export interface AddCustomFormParams {
  urls?: Urls;
  /** The customer to change; without an `id` one is added. */
  userData?: CustomerRecord;
  /** Called with 1 after each success. */
  getResult?(done: 1): void;
}

/** What customers are sorted by, with the regions that they live in. */
interface AreaReply {
  shengshixian?: Region[];
  level?: { level: string; subdivide?: string[] }[];
}

/** A number without a 0 in front, or one of the fixed network with its area code. */
const isPhone = (text: string) => /^(0\d{2,3}-\d{7,8}|[1-9]\d*)$/.test(text);

const withoutBlanks = (text: string) => text.replace(/\s/g, '');

const empty = {
  name: '',
  phone: '',
  wechat_number: '',
  addr_province: '',
  addr_city: '',
  addr_country: '',
  addr_detail: '',
  level: '',
};

/** What a stored customer has; he may lack anything. */
const known = (customer: CustomerRecord = {}) =>
  Object.fromEntries(
    Object.entries(customer).flatMap(([field, value]) =>
      isDataValid(value) ? [[field, String(value)]] : [],
    ),
  );

/** Adds customers one after the other, or changes one. */
export class AddCustomForm extends RowFormScreen<AddCustomFormParams> {
  private readonly id = this.params.userData?.id;
  override title = this.id ? '修改客户' : '添加客户';

  protected override readonly entry = this.loads<AreaReply | null>(() =>
    this.api.get('get_customer_area_url', { version: 2 }),
  );

  form = this.rowForm<typeof empty & Pick<CustomerRecord, 'customer_subdivide'>>(
    { customer_subdivide: '', ...empty, ...known(this.params.userData) },
    ({ phone, level }) => {
      const { shengshixian, level: sent } = this.entry.data ?? {};
      const levels = listOf(sent);
      const subdivisions = listOf(levels.find((one) => one.level === level)?.subdivide);
      return [
        { kind: 'text', title: '姓名', field: 'name', hint: '请输入客户姓名', missing: '请输入姓名' },
        {
          kind: 'text',
          title: '电话',
          field: 'phone',
          hint: '请输入客户电话',
          missing: '请输入电话',
          // A fixed line has a hyphen.
          keyboard: isIOS ? 'numbers-and-punctuation' : 'numeric',
          wrong: !isPhone(phone) && '输入的电话号码不符合规范',
        },
        { kind: 'text', title: '客户微信号', field: 'wechat_number' },
        {
          kind: 'region',
          title: '省市县',
          field: ['addr_province', 'addr_city', 'addr_country'],
          regions: shengshixian?.length ? shengshixian : undefined,
        },
        {
          kind: 'text',
          title: '详细地址',
          field: 'addr_detail',
          hint: '请输入客户详细地址',
          missing: '请输入详细地址',
        },
        {
          kind: 'choice',
          title: '级别',
          field: 'level',
          options: levels,
          label: 'level',
          keeps: 'level',
          hint: '请选择客户级别',
          follows: () => ({ customer_subdivide: null }),
        },
        {
          kind: 'choice',
          title: '招商工程客户细分',
          field: 'customer_subdivide',
          options: subdivisions,
          missing: '招商工程客户细分',
          shown: subdivisions.length > 0,
        },
      ];
    },
  );

  protected override opened() {
    PluginList.eventCountWithAttributes('ProductSystem', { type: '添加客户' });
  }

  private submit = this.sends(this.form, {
    wait: '提交中',
    send: async (customer) => {
      if (!(await requireLogin())) return failure('');
      const data = {
        user_tel: customer.phone,
        user_name: customer.name,
        level_id: customer.level,
        province: withoutBlanks(customer.addr_province),
        city: withoutBlanks(customer.addr_city),
        country: withoutBlanks(customer.addr_country),
        addr_detail: customer.addr_detail,
        wechat_number: customer.wechat_number,
        customer_subdivide: this.form.values.customer_subdivide,
      };
      return this.id
        ? this.api.post('update_customer_url', { data, id: this.id })
        : this.api.post('add_customer_url', { data });
    },
    done: this.id ? '修改成功' : '添加成功',
    then: () => {
      this.params.getResult?.(1);
      if (this.id) this.back();
      else this.form.reset();
    },
  });

  protected override renderFooter() {
    return (
      <CusBottomButton text={this.id ? '确认修改' : '确认添加'} delayPressOut={500} onClick={this.submit} />
    );
  }
}
