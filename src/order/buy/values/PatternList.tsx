import { createRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { screenWidth, Size } from '@/base/constStr';
import { AppColor } from '@/base/theme';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { Picture } from '@/ui/pictures/Picture';
import { RemotePicture } from '@/ui/pictures/RemotePicture';
import { TesmarImages } from '@/ui/pictures/TesmarImages';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import type { AttributeValue } from '../../config/records';
import { PatternGalleryPicker } from '../PatternGalleryPicker';
import { AttributeValueList, type ValueListParams } from './AttributeValueList';

export interface PatternListParams extends ValueListParams {
  /** Where the values are, in an address that ends in its query. */
  picUrl: string;
  title: string;
  /** The attribute's column: window grilles are wide, all others are as high as doors. */
  showType?: string;
  selData?: Partial<AttributeValue>;
  callback?(value: AttributeValue, index: number): void;
}

const looks = {
  wide: {
    columns: 2,
    width: (screenWidth - 30) / 2,
    height: (screenWidth - 30) / 3,
    placeholder: TesmarImages.door_nodata_width,
  },
  high: {
    columns: 4,
    width: (screenWidth - 50) / 4,
    height: (screenWidth - 30) / 2,
    placeholder: TesmarImages.door_nodata_height,
  },
};

/** The values of an attribute that is chosen by its pictures. */
export class PatternList extends AttributeValueList<PatternListParams> {
  override title = `${this.params.title}(长按查看大图)`;
  protected override searchBox = { placeholder: `请输入${this.params.title}名称` };
  protected override address = this.params.picUrl;
  private readonly gallery = createRef<PatternGalleryPicker>();
  private readonly look = looks[this.params.showType === 'chuanghua' ? 'wide' : 'high'];

  private choose = (value: AttributeValue, index: number) => {
    this.params.callback?.(value, index);
    this.back();
  };

  private showLarge = (index: number) =>
    this.gallery.current?.showModal(
      undefined,
      this.list.rows,
      index,
      this.params.selData?.attri_name,
      this.choose,
    );

  override renderRow = (value: AttributeValue, index: number) => {
    const { width, height, placeholder } = this.look;
    const isChosen = value.attri_name === this.params.selData?.attri_name;
    return (
      <Touch
        onPress={() => this.choose(value, index)}
        onLongPress={() => this.showLarge(index)}
        aria-selected={isChosen}
        style={[styles.cell, { width, borderColor: isChosen ? AppColor : 'transparent' }]}
      >
        <RemotePicture
          uri={value.picture_url}
          resizeMode="contain"
          placeholder={<Picture name={placeholder} width={width - 8} height={height} />}
          style={{ width: width - 8, height }}
        />
        <Text numberOfLines={2} style={styles.name}>
          {value.attri_name}
        </Text>
        {isChosen && (
          <View style={styles.mark}>
            <IconFont name="xuanzhongyuanjiaogou" size={Size(18)} color={AppColor} />
          </View>
        )}
      </Touch>
    );
  };

  protected override listLook() {
    return { numColumns: this.look.columns, contentContainerStyle: styles.grid };
  }

  protected override renderFooter() {
    return <PatternGalleryPicker ref={this.gallery} />;
  }
}

const styles = StyleSheet.create({
  grid: { paddingHorizontal: 5 },
  cell: {
    alignItems: 'center',
    marginHorizontal: 5,
    marginBottom: 8,
    paddingVertical: 3,
    borderWidth: 1,
    borderRadius: 4,
    backgroundColor: colours.white,
  },
  name: { ...text.value, height: Size(34), marginTop: 4, paddingHorizontal: 2, textAlign: 'center' },
  mark: { position: 'absolute', right: -1, bottom: -1 },
});
