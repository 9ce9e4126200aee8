import { listOf } from '@/kit/listOf';
import { isRemark, valueOf, type ConfigClass, type Requirement } from './ConfigClass';
import type { RequireRule } from './records';

/** The picks that decide which columns a door of type "M7" needs. They are always required themselves. */
const deciding = ['order_type', 'menshan', 'door_style'] as const;
const isDeciding = ({ order_column_name }: ConfigClass) =>
  (deciding as readonly string[]).includes(order_column_name);

/** The columns that the picks need; none where no rule fits. */
export function getRequireColumn(rules: RequireRule[], rows: ConfigClass[]): string[] {
  const fits = (rule: RequireRule, column: (typeof deciding)[number]) => {
    const row = rows.find(({ order_column_name }) => order_column_name === column);
    return row !== undefined && Boolean(rule[column]?.includes(valueOf(row)));
  };
  const rule = rules.find(
    (each) => fits(each, 'order_type') && (fits(each, 'menshan') || fits(each, 'door_style')),
  );
  return listOf(rule?.require_column).map((column) => column.trim());
}

/** What a door of type "M7" makes of a class. */
export function requirementOf(row: ConfigClass, needed: string[]): Requirement {
  if (isDeciding(row) || needed.includes(row.order_column_name)) return 1;
  if (isRemark(row) || !row.isNeeded) return 0;
  return needed.length ? -1 : 1;
}
