import { isDataValid } from '@/base/isDataValid';
import { finishedNumber } from '@/ui/form/numbers';
import type { BaseDropData, DropOption, FittingLine, FittingPlan } from '../records';

/** The category, and the model, of what no list names. */
export const other = '其他';

const identity = ['deliveryTypeName', 'customerNo', 'deliveryBaseDataName', 'used'] as const;

const baseOf = ({ proBaseObj }: FittingLine) => String(proBaseObj?.value ?? '');

/** What nobody could deliver without knowing it. */
function gapIn({ deliveryTypeName, deliveryBaseDataName }: FittingLine) {
  if (!deliveryTypeName) return '请选择配件类别！';
  return deliveryBaseDataName ? '' : '请选择配件型号！';
}

/** What the user has composed as a new line of the list, or why it can't be one. */
export function addedLine(form: FittingLine, lines: FittingLine[]): FittingLine | string {
  const { deliveryBaseDataNameOther, ...line } = form;
  if (!Object.values(form).some(isDataValid)) return '请选择数据！';
  const gap = gapIn(line);
  if (gap) return gap;
  if (line.deliveryBaseDataName === other) {
    line.deliveryBaseDataName = deliveryBaseDataNameOther?.trim();
    if (!line.deliveryBaseDataName) return '请输入其他型号！';
  }
  if (!(Number(line.numbers) > 0)) return '请选择要添加的配件数量！';
  if (!line.used) return '请选择配件用途！';
  if (lines.some((listed) => baseOf(listed) && baseOf(listed) !== baseOf(line))) {
    return '不允许添加不同基地的配件！';
  }
  return lines.some((listed) => identity.every((name) => listed[name] === line[name]))
    ? '已添加相同配件！'
    : line;
}

/** Why these fittings can't be submitted. */
export function problemWith(lines: FittingLine[]) {
  if (!lines.length) return '请添加配件！';
  if (!lines.every(({ numbers }) => Number(numbers) > 0)) return '请检查配件数量必须大于0！';
  if (!lines.every(baseOf)) return '存在没有基地的数据，请删除重新选择';
  return lines.map(gapIn).find(Boolean) ?? '';
}

interface PlanOfFittings {
  invoiceNum?: string;
  /** That of a saved plan; a new one takes it from its fittings. */
  base?: DropOption;
  /** The lines come back when the user goes on with them. */
  comesBack?: boolean;
}

/** The fittings as they are sent. */
export function sentPlan(
  lines: FittingLine[],
  { invoiceNum, base, comesBack }: PlanOfFittings = {},
): FittingPlan {
  const { value, label } = base ?? lines[0]!.proBaseObj!;
  return {
    invoiceNum,
    proBase: value,
    fromDetail: label,
    deliveryAddList: lines.map(({ customerInfo: _, proBaseObj, unitPrice, ...line }) => ({
      ...line,
      unitPrice: typeof unitPrice === 'string' ? finishedNumber(unitPrice) : unitPrice,
      proBase: proBaseObj!.value,
      ...(comesBack && { proBaseObj }),
    })),
  };
}

/** Categories and uses of these fittings that the server no longer offers. */
export function outdatedIn(lines: FittingLine[], { fitting_type, fitting_used }: BaseDropData = {}) {
  const missing = (options: DropOption[] | null | undefined, names: (string | undefined)[]) => {
    // Without any there is nothing to compare with.
    const offered = options?.length ? options.map(({ label }) => label) : names;
    return [...new Set(names)].filter((name) => name && !offered.includes(name)) as string[];
  };
  return {
    types: missing(
      fitting_type,
      lines.map(({ deliveryTypeName }) => deliveryTypeName),
    ),
    uses: missing(
      fitting_used,
      lines.map(({ used }) => used),
    ),
  };
}
