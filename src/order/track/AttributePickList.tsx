import { createRef } from 'react';
import { StyleSheet, Text } from 'react-native';
import { screenWidth } from '@/base/constStr';
import type { Urls } from '@/base/records';
import { tokenInQuery } from '@/kit/Api';
import { colours } from '@/ui/colours';
import { ImageViewer } from '@/ui/media/ImageViewer';
import { Picture } from '@/ui/pictures/Picture';
import { RemotePicture } from '@/ui/pictures/RemotePicture';
import { TesmarImages } from '@/ui/pictures/TesmarImages';
import { Touch } from '@/ui/press/Touch';
import { ListScreen } from '@/ui/screen/ListScreen';
import { text } from '@/ui/text';
import type { AttributeValue } from '../config/records';

export interface AttributePickListParams {
  urls: Urls;
  /** The attribute's name. */
  title: string;
  searchKey?: string;
  /** The value picked so far, or its name. */
  currentValue?: string | Pick<AttributeValue, 'attri_name'>;
  isPicture?: boolean;
  /** What else the service wants to know. */
  queryParams?: object;
  callback(value: AttributeValue): void;
}

/** All values of a door attribute, to search and to pick one from. */
export class AttributePickList extends ListScreen<AttributeValue, AttributePickListParams> {
  override title = this.params.title;
  protected override backend = 'order' as const;
  protected override searchBox = { placeholder: `请输入${this.params.title}筛选` };
  protected override searchWait = '';
  private readonly viewer = createRef<ImageViewer>();

  list = this.paged({
    size: 54,
    query: { searchKey: this.params.searchKey ?? '' },
    load: ({ page, pagesize: pageSize, searchKey }) =>
      this.api.get('get_attri', { ...this.params.queryParams, searchKey, page, pageSize }, tokenInQuery),
  });

  private pick = (value: AttributeValue) => {
    this.params.callback(value);
    this.back();
  };

  override renderRow = (value: AttributeValue, index: number) => {
    const { currentValue, isPicture } = this.params;
    const current = typeof currentValue === 'object' ? currentValue.attri_name : currentValue;
    const isCurrent = value.attri_name === current;
    return (
      <Touch
        aria-selected={isCurrent}
        onPress={() => this.pick(value)}
        onLongPress={() => this.viewer.current?.open(this.list.rows, index)}
        style={[styles.cell, isPicture ? styles.high : styles.low, isCurrent && styles.current]}
      >
        {isPicture && (
          <RemotePicture
            uri={value.picture_url}
            resizeMode="contain"
            placeholder={<Picture name={TesmarImages.door_nodata_height} width={60} height={100} />}
            style={styles.picture}
          />
        )}
        <Text numberOfLines={2} style={[styles.name, isCurrent && styles.currentName]}>
          {value.attri_name}
        </Text>
      </Touch>
    );
  };

  protected override listLook() {
    return { numColumns: this.params.isPicture ? 4 : 3, contentContainerStyle: styles.grid };
  }

  protected override renderFooter() {
    return (
      <ImageViewer
        ref={this.viewer}
        label="picture_url"
        defaultImg="door_nodata_height"
        showIntro
        introLabel="attri_name"
      />
    );
  }

  protected override pageStyle() {
    return { backgroundColor: colours.white };
  }
}

const gap = 8;

const styles = StyleSheet.create({
  grid: { paddingHorizontal: gap / 2 },
  cell: {
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: gap,
    marginHorizontal: gap / 2,
    padding: 4,
    borderWidth: 1,
    borderColor: colours.rule,
    borderRadius: 4,
    backgroundColor: colours.tint,
  },
  low: { width: (screenWidth - 4 * gap) / 3, height: 44 },
  high: { width: (screenWidth - 5 * gap) / 4, height: 156 },
  current: { borderColor: colours.blue, backgroundColor: colours.lightBlue },
  picture: { flex: 1, alignSelf: 'stretch', marginBottom: 4 },
  name: { ...text.note, color: '#798AA5', textAlign: 'center' },
  currentName: { color: colours.blue },
});
