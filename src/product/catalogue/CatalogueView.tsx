import { Component, createRef } from 'react';
import {
  ScrollView,
  StyleSheet,
  Text,
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native';
import { screenWidth } from '@/base/constStr';
import { listOf } from '@/kit/listOf';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { RemotePicture } from '@/ui/pictures/RemotePicture';
import { PressText } from '@/ui/press/PressText';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { DoorPicture } from './DoorPicture';
import {
  productIntro,
  type EncyclopediaCatalogue,
  type EncyclopediaProduct,
  type Kind,
} from './encyclopedia';
import { TopSwichView } from './TopSwichView';

interface CatalogueViewProps {
  catalogue: EncyclopediaCatalogue;
  /** A label or a type whose products the user wants to see. */
  onKind(kind: Kind): void;
  onProduct(product: EncyclopediaProduct): void;
}

/** How far a section may still be from the upper edge when its tab is marked. */
const near = 100;

/** The best products of each type below each other. The tabs lead to the types, and tell which one is in view. */
export class CatalogueView extends Component<CatalogueViewProps, { section: number }> {
  override state = { section: 0 };
  private readonly page = createRef<ScrollView>();
  private readonly tops: number[] = [];

  private goTo = (section: number) =>
    this.page.current?.scrollTo({ y: section ? this.tops[section] : 0, animated: true });

  private scrolled = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const isAtEnd = contentOffset.y + layoutMeasurement.height >= contentSize.height - 1;
    const passed = this.tops.findLastIndex((top) => top <= contentOffset.y + near);
    const section = isAtEnd ? this.tops.length - 1 : Math.max(passed, 0);
    if (section !== this.state.section) this.setState({ section });
  };

  private renderProduct = (product: EncyclopediaProduct) => (
    <Touch key={product.detail_url} onPress={() => this.props.onProduct(product)} style={styles.cell}>
      <DoorPicture pic={product.pic} style={styles.picture} />
      <Text numberOfLines={1} style={text.body}>
        {product.productname}
      </Text>
      <Text numberOfLines={1} style={text.note}>
        {productIntro(product)}
      </Text>
    </Touch>
  );

  private renderLabels() {
    const { catalogue, onKind } = this.props;
    return (
      <View style={styles.labels}>
        {listOf(catalogue.hotlabel).map((label) => (
          <Touch key={label.name} onPress={() => onKind(label)} style={styles.label}>
            <Text numberOfLines={1} style={text.note}>
              {label.name}
            </Text>
          </Touch>
        ))}
      </View>
    );
  }

  private renderSection = (type: Kind, index: number) => {
    const { product_list, carousel } = this.props.catalogue.typedata?.[index] ?? {};
    const banner = carousel?.[0]?.pic;
    return (
      <View
        key={type.name}
        onLayout={({ nativeEvent }) => {
          this.tops[index] = nativeEvent.layout.y;
        }}
      >
        {banner ? (
          <RemotePicture uri={banner} resizeMode="contain" placeholder={null} style={styles.banner} />
        ) : null}
        {index === 0 && this.renderLabels()}
        <View style={styles.head}>
          <Text style={styles.type}>{type.name}</Text>
          <PressText style={styles.more} onPress={() => this.props.onKind(type)}>
            查看更多》
          </PressText>
        </View>
        <View style={styles.products}>{listOf(product_list).map(this.renderProduct)}</View>
      </View>
    );
  };

  override render() {
    const types = listOf(this.props.catalogue.type);
    return (
      <>
        <TopSwichView typeArr={types} section={this.state.section} changeSelection={this.goTo} />
        <ScrollView ref={this.page} onScroll={this.scrolled} scrollEventThrottle={16} style={styles.page}>
          {types.map(this.renderSection)}
        </ScrollView>
      </>
    );
  }
}

const cellWidth = (screenWidth - 40) / 3;

const styles = StyleSheet.create({
  page: { backgroundColor: colours.white },
  banner: { width: '100%', height: 150 },
  labels: { flexDirection: 'row', flexWrap: 'wrap', gap: 10, padding: 10 },
  label: {
    width: (screenWidth - 50) / 4,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 3,
    borderColor: colours.outline,
  },
  head: { ...basestyle.item_space_between_row, height: 35, paddingLeft: 10 },
  type: { ...text.heading, color: '#ff5400' },
  more: { ...text.value, paddingVertical: 8, paddingHorizontal: 10, color: '#10a6e2' },
  products: { flexDirection: 'row', flexWrap: 'wrap', gap: 10, padding: 10 },
  cell: { width: cellWidth, gap: 2 },
  picture: { width: cellWidth, height: cellWidth },
});
