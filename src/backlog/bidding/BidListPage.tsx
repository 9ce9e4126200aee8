import { StyleSheet, Text, View } from 'react-native';
import { pending } from '@/base/outcome';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { ListScreen } from '@/ui/screen/ListScreen';
import { text } from '@/ui/text';
import { bottomInset } from '@/ui/WindowInsets';
import { bidding } from '../calls';
import type { BidItem, BidPage } from './bid';
import { RowView } from './bidRows';

/** Names of the place where the goods are. */
export interface BidRegion {
  province?: string;
  city?: string;
  /** The county. */
  country?: string;
}

interface BidListPageParams {
  state: 1 | 2;
  way: 1 | 2;
  region: BidRegion;
  /** Rows came, and something may be due for dispatch. */
  onLoad?(): void;
}

/** The products of one state that are offered in one way. */
export class BidListPage extends ListScreen<BidItem, BidListPageParams> {
  protected override backend = bidding;
  protected override searchBox = { placeholder: '请输入关键词搜索', missing: '请输入搜索关键字' };

  list = this.paged<BidRegion & { searchKey: string }, BidPage | null>({
    query: { searchKey: '', ...this.params.region },
    load: ({ page, pagesize: pageSize, searchKey: key, ...region }) =>
      pending(async () => {
        const { state, way, onLoad } = this.params;
        const rows = await this.api.post<BidPage>('getList', { page, pageSize, way, state, key, ...region });
        if (rows.ok) onLoad?.();
        return rows;
      }),
  });

  protected override opened() {
    this.listen('refJiyaList', () => void this.list.reloadShown());
  }

  protected override paramsChanged() {
    void this.list.filter(this.params.region);
  }

  override renderRow = (item: BidItem) => (
    <RowView
      rowData={item}
      viewFileUrl={this.endpoints?.viewFile}
      onRowPress={() => this.push('jiyaBidDetail', { data: item, fromPage: 'jiyaBidMain' })}
    />
  );

  protected override listLook = () => ({ footerStyle: basestyle.underFloating });

  protected override renderFooter() {
    return (
      <View style={[styles.buttons, { bottom: 40 + bottomInset() }]}>
        <Touch
          aria-label="我的竞标"
          onPress={() => this.push('jiyaBidMine', { fromPage: 'jiyaBidMain' })}
          style={styles.button}
        >
          <IconFont name="wode" size={20} color={colours.white} />
        </Touch>
        <Touch aria-label="下载附件" onPress={() => this.push('JiyaBidFileList', {})} style={styles.button}>
          <IconFont name="mobanxiazai" size={12} color={colours.white} />
          <Text style={styles.words}>下载{'\n'}附件</Text>
        </Touch>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  buttons: { position: 'absolute', right: 15, flexDirection: 'row', gap: 10, pointerEvents: 'box-none' },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 48,
    height: 48,
    borderRadius: 24,
    backgroundColor: colours.blue,
    boxShadow: '0 3px 8px rgba(40, 49, 78, 0.25)',
  },
  words: { ...text.tag, fontSize: 10, lineHeight: 11 },
});
