/*
 * Leads to two scanning pages, both given the same addresses, and prints codes to try on them.
 */
import { Text } from 'react-native';
import { nav } from '@/base/nav/nav';
import { text } from '@/ui/text';
import { Example, Press } from '../Example';
import { urls } from '../waybills/urls';

/**
 * M1230001 stands here twice, to try a repeated scan. The lines start at the margin because
 * indentation inside the template would become part of the text.
 */
const codes = `M1230001
M1230002
M1230001
X5550001
S7770001
F8880001
123
M-123001`;

export default function ScanningSection() {
  return (
    <>
      <Example title="ScanBar, ScanInput, ScanQueue">
        <Press text="扫码录入" onPress={() => nav.push('doorScan', { urls })} />
      </Example>
      <Example title="PrefixCache, PrefixScanPage, PrefixScanRecords">
        <Press text="扫码定价" onPress={() => nav.push('pricedDoorScan', { urls })} />
      </Example>
      <Example title="M… 有此产品　X… 无此产品　S… 查询慢　F… 首次查询失败">
        <Text selectable style={[text.body, { marginHorizontal: 12 }]}>
          {codes}
        </Text>
      </Example>
    </>
  );
}
