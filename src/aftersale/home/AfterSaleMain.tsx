import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { Picture } from '@/ui/pictures/Picture';
import { Touch } from '@/ui/press/Touch';
import { Screen } from '@/ui/screen/Screen';
import { text } from '@/ui/text';

const kinds = [
  {
    type: 'door',
    route: 'AfterSaleIndex',
    image: 'aftersaledoor',
    title: '门产品',
    subtitle: '门产品质量售后',
  },
  {
    type: 'doorparts',
    route: 'AfterSaleIndex',
    image: 'aftersaledoorpei',
    title: '门配产品（电子锁、自产拉手、自产闭门器）',
    subtitle: '销售售后',
  },
  {
    type: 'doormiddle',
    route: 'AfterSaleDoorMiddleMy',
    image: 'aftersaledoormiddle',
    title: '中间产品',
    subtitle: '生产售后',
  },
] as const;

/** Where a quality case begins: with the kind of product that it is about. */
export class AfterSaleMain extends Screen {
  override title = '质量售后';

  protected override renderContent() {
    return (
      <ScrollView contentContainerStyle={[styles.page, basestyle.bottomPadding]}>
        {kinds.map(({ type, route, image, title, subtitle }) => (
          <Touch
            key={type}
            style={styles.card}
            onPress={() => this.openModule(route, { type, pageTitle: title, urls: this.params.urls })}
          >
            <Picture name={image} size={50} />
            <View style={styles.words}>
              <Text style={text.heading}>{title}</Text>
              <Text style={text.label}>{subtitle}</Text>
            </View>
            <IconFont name="right" size={16} color={colours.faint} />
          </Touch>
        ))}
      </ScrollView>
    );
  }
}

const styles = StyleSheet.create({
  page: { gap: 10, paddingTop: 10 },
  card: { ...basestyle.card, flexDirection: 'row', alignItems: 'center', gap: 12, padding: 14 },
  words: { flex: 1, gap: 4 },
});
