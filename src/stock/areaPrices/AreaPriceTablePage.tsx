import { ScrollView } from 'react-native';
import { listOf } from '@/kit/listOf';
import { Screen } from '@/ui/screen/Screen';
import { colours } from '@/ui/colours';
import { AreaPriceTable, type AreaPrice } from './AreaPriceTable';

export interface AreaPriceTablePageParams {
  regionPrice?: AreaPrice[];
}

export class AreaPriceTablePage extends Screen<AreaPriceTablePageParams> {
  override title = '基地总库区域调拨价';

  protected override renderContent() {
    return (
      <ScrollView showsVerticalScrollIndicator={false} style={{ backgroundColor: colours.white }}>
        <AreaPriceTable hideTitle data={listOf(this.params.regionPrice)} />
      </ScrollView>
    );
  }
}
