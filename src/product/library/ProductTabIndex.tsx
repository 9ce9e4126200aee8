import { StyleSheet, Text, View } from 'react-native';
import { screenWidth, Size } from '@/base/constStr';
import { goPageByLogin } from '@/base/nav/loginGuard';
import type { TabParams } from '@/base/nav/routes';
import { pending, success } from '@/base/outcome';
import { listOf } from '@/kit/listOf';
import { colours } from '@/ui/colours';
import { EvenText } from '@/ui/EvenText';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { ListScreen } from '@/ui/screen/ListScreen';
import { text } from '@/ui/text';
import { basesOf } from './bases';
import { entriesOf, type ProductCentreInit, type ProductClass, type ProductModuleEntry } from './modules';

interface Centre extends ProductCentreInit {
  list: ProductModuleEntry[];
}

/** The way to everything about products: a tab, and a module of the home. */
export class ProductTabIndex extends ListScreen<ProductModuleEntry, Partial<TabParams>> {
  override title = '产品资讯';
  list = this.paged<{}, Centre>({ load: () => this.loadCentre() });

  private get isTab() {
    return this.params.conFrom === 'home';
  }

  private loadCentre = () =>
    pending<Centre>(async () => {
      const { url, MainData } = this.params;
      const init = await this.api.get<ProductCentreInit>(
        (this.isTab ? MainData?.bottom?.new_product : url) ?? '',
      );
      if (!init.ok) return init;
      const address = `${init.data?.urls?.productClassify ?? ''}/appver/v2`;
      const classes = await this.api.get<ProductClass[] | null>(address, {}, { token: 'none' });
      return classes.ok ? success({ ...init.data, list: entriesOf(init.data, classes.data) }) : classes;
    });

  private openEntry = (entry: ProductModuleEntry) => {
    const { label: name, needLogin, params } = entry;
    const centre = this.list.reply!;
    const param = {
      urls: centre.urls,
      formPage: 'productIndex',
      rowData: entry,
      baseData: basesOf(listOf(centre.base)),
      ...params,
    };
    if (needLogin) goPageByLogin({ name, param });
    else this.openModule(name, param);
  };

  protected override navBar() {
    return {
      backgroundColor: '#f7f7f7',
      titleColor: '#1E3155',
      leftButtonTitleColor: '#1E3155',
      ...(this.isTab && { leftIconName: undefined }),
    };
  }

  protected override listLook() {
    return { numColumns: 2, contentContainerStyle: styles.grid };
  }

  override renderRow = (entry: ProductModuleEntry) => (
    <Touch onPress={() => this.openEntry(entry)} style={styles.card}>
      <View style={[styles.badge, { backgroundColor: `${entry.iconColor}22` }]}>
        <IconFont name={entry.iconName} size={Size(32)} color={entry.iconColor} />
      </View>
      <Text numberOfLines={1} style={text.heading}>
        {entry.classname}
      </Text>
      <EvenText numberOfLines={2} style={styles.intro}>
        {entry.introtext}
      </EvenText>
    </Touch>
  );
}

const diameter = (screenWidth - 30) / 5;

const styles = StyleSheet.create({
  grid: { padding: 5 },
  card: {
    alignItems: 'center',
    gap: 6,
    margin: 5,
    paddingHorizontal: 8,
    paddingVertical: 16,
    borderRadius: 8,
    backgroundColor: colours.white,
  },
  badge: {
    width: diameter,
    height: diameter,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: diameter / 2,
  },
  // Room for two lines, so that the cards of a row are alike.
  intro: { ...text.note, minHeight: 2 * text.note.lineHeight, textAlign: 'center' },
});
