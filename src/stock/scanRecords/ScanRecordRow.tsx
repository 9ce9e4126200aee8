import { Text } from 'react-native';
import { ListCard } from '@/ui/ListCard';
import { StateTag } from '@/ui/marks/StateTag';
import { ProductAttr } from '@/ui/ProductAttrViews';
import { text } from '@/ui/text';
import { parseProductContent } from '../cache/product';
import { columns, frame, pattern } from '../product/columns';
import { DepartmentLine } from '../product/DepartmentLine';
import { amountColor, conditions, fittings } from '../product/submitted';
import type { ScanRecord } from './records';

const header = columns('dealer', ...pattern, '门框', ...frame, ...fittings, ...conditions);

const outcomes = {
  1: { title: '匹配成功', color: '#10DBDD' },
  0: { title: '匹配失败', color: amountColor },
  '-1': { title: '查询失败', color: amountColor },
};

export function ScanRecordRow({ record }: { record: ScanRecord }) {
  const { scan, time, issuccess, countent } = record;
  const outcome = issuccess === null ? undefined : outcomes[issuccess];
  const product = parseProductContent(countent) ?? {};
  return (
    <ListCard
      selectable
      title={scan}
      aside={outcome && <StateTag text={outcome.title} color={outcome.color} />}
    >
      <Text style={text.note}>{time}</Text>
      {issuccess === 1 && (
        <>
          <DepartmentLine product={product} />
          <ProductAttr header={header} rowData={product} />
        </>
      )}
    </ListCard>
  );
}
