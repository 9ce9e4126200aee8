import type { Urls } from '@/base/records';
import { checkPhone } from '@/base/tools/phones';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { RowFormScreen } from '@/ui/form/RowFormScreen';
import { isProxy, type InstallerRecord, type InstallerRole, type TeamType } from './installer';

export interface InstallerFormParams {
  urls?: Urls;
  pjId: number | string;
  type: TeamType;
  roles: InstallerRole[];
  /** Missing for a new one. */
  rowData?: InstallerRecord;
  done(): void;
}

interface Installer {
  name: string;
  no: string;
  province: string;
  city: string;
  county: string;
  address: string;
  age: string;
  mobile: string;
  role: number | string;
  replace_check: boolean;
}

const missing = '请录入必填信息';

/** Of 15 digits, or of 18 characters with the whole year. */
const isIdCard = (text: string) => {
  const day = '(0\\d|1[0-2])([0-2]\\d|3[01])';
  return new RegExp(`^[1-9](\\d{7}${day}\\d{3}|\\d{5}[1-9]\\d{3}${day}\\d{3}[\\dX])$`).test(text);
};

const textOf = (value?: string | number | null) => String(value ?? '');

/** One person of a team. Where he is new, the next one follows. */
export class InstallerForm extends RowFormScreen<InstallerFormParams> {
  protected override backend = 'project' as const;
  private readonly person: Partial<InstallerRecord> = this.params.rowData ?? {};

  protected override form = this.rowForm<Installer>(
    {
      name: textOf(this.person.name),
      no: textOf(this.person.cardid),
      mobile: textOf(this.person.mobile),
      province: textOf(this.person.province),
      city: textOf(this.person.city),
      county: textOf(this.person.county),
      address: textOf(this.person.address),
      age: textOf(this.person.age),
      role: this.person.role ?? '',
      replace_check: isProxy(this.person),
    },
    ({ no, mobile }) => [
      { kind: 'text', title: '姓名', field: 'name', missing },
      {
        kind: 'text',
        title: '身份证号码',
        field: 'no',
        maxLength: 18,
        missing,
        wrong: !isIdCard(no.trim()) && '身份证有误',
      },
      { kind: 'region', title: '所在地区', field: ['province', 'city', 'county'], missing },
      { kind: 'text', title: '详细地址', field: 'address', required: false },
      { kind: 'number', title: '年龄', field: 'age', required: false },
      {
        kind: 'text',
        title: '手机号码',
        field: 'mobile',
        keyboard: 'phone-pad',
        maxLength: 11,
        missing,
        wrong: checkPhone(mobile),
      },
      {
        kind: 'choice',
        title: '角色',
        field: 'role',
        chips: true,
        missing,
        options: this.params.roles,
        label: 'role',
        keeps: 'roleId',
      },
      { kind: 'switch', title: '代验收人', field: 'replace_check' },
    ],
  );

  private submit = this.sends(this.form, {
    wait: '提交中',
    send: ({ replace_check, ...person }) => {
      const { pjId: projectid, type, rowData } = this.params;
      const isAsBefore = replace_check === isProxy(this.person);
      return this.api.post(
        rowData ? 'modifyurl' : 'addUrl',
        {
          data: {
            id: rowData?.id ?? '',
            type,
            projectid,
            ...person,
            replace_check: isAsBefore ? (this.person.replace_check ?? 0) : replace_check ? '1' : '0',
          },
        },
        { path: { projectid } },
      );
    },
    done: this.params.rowData ? '修改成功' : '添加成功',
    then: () => {
      if (!this.params.rowData) this.form.reset();
      this.params.done();
    },
  });

  protected override renderFooter() {
    return <CusBottomButton text={this.params.rowData ? '修改' : '添加'} onClick={this.submit} />;
  }
}
