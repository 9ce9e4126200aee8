/*
 * Form for an agreement with an agent who runs a store. Several values are derived from others:
 * the length of the agency from the kind of signing, the second and third assessment periods from
 * the first, and yearly sales from monthly ones. A product category outside the list is shown as
 * "其他" with a text, but sent as the text itself; submit and restored are each other's reverse in
 * this. Photos go through storeAttachment, and submit adds the fields that the form doesn't hold
 * under the names sent.
 */
import { isDataValid } from '@/base/isDataValid';
import { isNumber } from '@/base/tools/checks';
import { times } from '@/kit/money';
import type { Row } from '@/ui/form/rows';
import type { MediaItem } from '@/ui/media/mediaItem';
import { storeAttachment } from '@/ui/media/storeAttachment';
import { commonCalls, ContractForm } from '../ContractForm';
import { idCardRows, type IdCardFields } from '../idCardRows';
import { ourBodyRows } from '../ourBodies';
import { laterCycles, noCycles, type Cycles } from './assessmentCycles';

/** How many doors of a series the agent is to sell. */
interface Target {
  agentProductSeries: string;
  salesVolumeMonth: string;
}

interface Agency extends IdCardFields, Cycles {
  agentParty: string;
  ourMainBody: string;
  idCardNo: string;
  telephone: string;
  storeProvince: string;
  storeCity: string;
  storeCounty: string;
  storeAddress: string;
  agencyAreaProvince: string;
  agencyAreaCity: string;
  agencyAreaCounty: string;
  agencyAreaAddress: string;
  storeLocationImages: MediaItem[];
  storeNumber: string;
  storeImages: MediaItem[];
  productCategory: string;
  /**
   * Used on screen while productCategory is "其他"; submit moves it into productCategory.
   */
  otherProductCategory?: string;
  contractSigned: string;
  agencyPeriod?: string;
  /**
   * One of three years counted from today's, so in 2025 the choices are 2025, 2026 and 2027.
   */
  targetTaskYear: string;
  targetTasks: Target[];
  rewardStandards1: string;
  rewardStandards2: string;
  rewardStandards3: string;
}

const other = '其他';
const categories = ['甲级门', '非标门', '钢木装甲门', other];

const firstTime = '首次代理签约';
/**
 * A first signing gives 3 years, any other choice gives "/". As long as nothing is chosen the
 * empty text is passed through, so no period appears too early.
 */
const periodOf = (signed: string) => signed && (signed === firstTime ? '3' : '/');

/**
 * This one object is both the first line of a new form and the blank given to the lines row, so it
 * must not be changed in place.
 */
const noTarget: Target = { agentProductSeries: '', salesVolumeMonth: '' };

/**
 * Twelve times the monthly number, so 12.5 a month makes 150 a year. Without a valid number it is
 * undefined: the row then shows "-", and JSON leaves the key out of the request.
 */
const yearlyOf = ({ salesVolumeMonth }: Target) =>
  isNumber(salesVolumeMonth) ? times(salesVolumeMonth, 12) : undefined;

/**
 * Positions start at 0 but the message counts from 1. Both inputs share one message, which names
 * the incomplete target and not the single field.
 */
const targetRows = (target: Target, position: number): Row<Target>[] => {
  const missing = `请完善代理销量考核目标任务${position + 1}信息`;
  return [
    { kind: 'text', title: '代理产品系列', field: 'agentProductSeries', missing },
    { kind: 'number', title: '月均代理销量(樘/月)', field: 'salesVolumeMonth', decimals: 2, missing },
    { kind: 'show', title: '年度代理总销量(樘)', text: yearlyOf(target) || '-' },
  ];
};

/**
 * One row for two fields, the first and last day of a period. All three periods are built by it
 * and differ only in title and fields.
 */
const cycleRow = (title: string, start: keyof Cycles, end: keyof Cycles): Row<Cycles> => ({
  kind: 'period',
  title,
  field: [start, end],
  ends: ['起始年/月/日', '截止年/月/日'],
  tail: '止',
  // Last year's agreement becomes next year's, one date after the other.
  order: false,
  missing: '请选择代理销量考核周期',
  // Only the end of the first period has an effect. An end of 2024-12-31 sets the second period to
  // 2025-01-01 until 2025-12-31 and the third to the whole of 2026. If that end is empty or
  // absent, laterCycles returns an empty object and no date is overwritten.
  follows: ({ agencySalesCycle2 }) => laterCycles(agencySalesCycle2),
});

/** Its title leaves no room for a longer hint. */
const standard = <Number extends 1 | 2 | 3>(number: Number) => {
  // "as const" keeps the field as an exact name such as "rewardStandards2"; as a plain string it
  // would no longer match a key of Agency.
  const title = `年度考核返利奖励标准${number}`;
  return { title, field: `rewardStandards${number}`, hint: '请输入', missing: `请输入${title}` } as const;
};

/** Somebody runs a store and sells for one of our companies in an area. */
export class StoreAgent extends ContractForm<Agency> {
  protected override calls = commonCalls;
  /**
   * Spread into both photo rows, so that they share the limit of 5 files and the way of storing
   * them. Each row adds its own title and field.
   */
  private readonly photos = {
    kind: 'files',
    max: 5,
    store: (file: MediaItem, position: number) => storeAttachment(this.params.urls.uploadUrl, file, position),
    picker: { hideAddText: true },
  } as const;

  override form = this.contract(
    {
      agentParty: '',
      ourMainBody: '',
      idCardNo: '',
      telephone: '',
      storeProvince: '',
      storeCity: '',
      storeCounty: '',
      storeAddress: '',
      agencyAreaProvince: '',
      agencyAreaCity: '',
      agencyAreaCounty: '',
      agencyAreaAddress: '',
      storeLocationImages: [],
      storeNumber: '',
      storeImages: [],
      productCategory: '',
      otherProductCategory: '',
      contractSigned: '',
      ...noCycles,
      targetTaskYear: '',
      targetTasks: [noTarget],
      rewardStandards1: '',
      rewardStandards2: '',
      rewardStandards3: '',
    },
    ({ productCategory, contractSigned }) => [
      { kind: 'text', title: '代理方', field: 'agentParty' },
      ourBodyRows(this, 'ourMainBody', { title: '制造商' })[0],
      ...idCardRows(this, 'idCardNo', { title: '身份证号', missing: '请输入正确的身份证号' }),
      { kind: 'text', title: '联系电话', field: 'telephone', keyboard: 'phone-pad' },
      {
        kind: 'region',
        title: '终端门店位置',
        field: ['storeProvince', 'storeCity', 'storeCounty'],
        hint: '选择省市区',
        missing: '请选择终端门店位置省市区',
      },
      {
        kind: 'text',
        title: '终端门店详细地址',
        field: 'storeAddress',
        hint: '请输入详细地址',
        missing: '请输入终端门店位置详细地址',
      },
      {
        kind: 'region',
        title: '代理区域范围',
        field: ['agencyAreaProvince', 'agencyAreaCity', 'agencyAreaCounty'],
        hint: '选择省市区',
        missing: '请选择代理区域范围省市区',
      },
      {
        kind: 'text',
        title: '代理区域详细地址',
        field: 'agencyAreaAddress',
        hint: '请输入详细地址',
        missing: '请输入代理区域范围详细地址',
      },
      {
        ...this.photos,
        title: '门店所在位置',
        note: ' (地图截图或门牌号)',
        field: 'storeLocationImages',
        missing: '请上传门店所在位置照片',
      },
      { kind: 'text', title: '门店编号', field: 'storeNumber' },
      { ...this.photos, title: '门店照片', field: 'storeImages' },
      {
        kind: 'choice',
        title: '产品种类',
        field: 'productCategory',
        options: categories,
        chips: true,
        // A new choice empties the text, so that one typed earlier doesn't come back when "其他" is
        // chosen again.
        follows: () => ({ otherProductCategory: '' }),
      },
      {
        kind: 'text',
        title: '其他产品种类',
        field: 'otherProductCategory',
        shown: productCategory === other,
      },
      {
        kind: 'choice',
        title: '签约次数',
        field: 'contractSigned',
        options: [firstTime, '续签'],
      },
      { kind: 'show', title: '代理期限（年）', field: 'agencyPeriod', text: periodOf(contractSigned) },
      { kind: 'heading', title: '代理销量考核周期' },
      cycleRow('第一周期', 'agencySalesCycle1', 'agencySalesCycle2'),
      cycleRow('第二周期', 'agencySalesCycle3', 'agencySalesCycle4'),
      cycleRow('第三周期', 'agencySalesCycle5', 'agencySalesCycle6'),
      {
        kind: 'choice',
        title: '考核目标任务年度',
        field: 'targetTaskYear',
        options: [0, 1, 2].map((later) => String(new Date().getFullYear() + later)),
      },
      {
        kind: 'lines',
        title: '代理销量考核目标任务',
        field: 'targetTasks',
        line: noTarget,
        rows: targetRows,
      },
      { kind: 'text', ...standard(1) },
      { kind: 'number', ...standard(2), decimals: 2 },
      { kind: 'number', ...standard(3), decimals: 2 },
    ],
  );

  /**
   * The agent is sent as the customer too, because the form has no customer row. The yearly number
   * is worked out again for each target, since its row only shows it and names no field.
   */
  protected override submit = this.sendsContract(this.form, {
    body: (agency) => ({
      ...agency,
      customerName: agency.agentParty,
      productCategory:
        agency.productCategory === other ? agency.otherProductCategory : agency.productCategory,
      targetTasks: agency.targetTasks.map((target) => ({ ...target, salesVolumeYear: yearlyOf(target) })),
    }),
  });

  /** A kind that is none of the list was typed. */
  protected override restored(agency: Agency) {
    // A stored "铸铝门" isn't among the categories, so it comes back as "其他" with "铸铝门" in the text.
    // A category from the list, or none at all, leaves the agreement unchanged.
    const { productCategory } = agency;
    return !isDataValid(productCategory) || categories.includes(productCategory)
      ? agency
      : { ...agency, productCategory: other, otherProductCategory: productCategory };
  }
}
