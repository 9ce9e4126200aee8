import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { AppColor } from '@/base/theme';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { Picture } from '@/ui/pictures/Picture';
import { RemotePicture } from '@/ui/pictures/RemotePicture';
import { TesmarImages } from '@/ui/pictures/TesmarImages';
import { PressText } from '@/ui/press/PressText';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { isItemSel, isMultiple, showsPictures, takesTyping, type ConfigClass } from '../ConfigClass';
import type { DoorConfig } from '../DoorConfig';
import type { AttributeValue } from '../records';
import type { ClassPickers } from './ClassBlock';
import { rightWidth } from './widths';

interface ClassValuesGridProps {
  row: ConfigClass;
  config: DoorConfig;
  pickers: ClassPickers;
}

/** How many values a collapsed class shows, and how many stand in a line. */
const grids = {
  texts: { limit: 8, columns: 3 },
  longTexts: { limit: 8, columns: 2 },
  pictures: { limit: 6, columns: 6 },
  /** Window grilles are wide. */
  wide: { limit: 4, columns: 2 },
};
const gap = 6;

function gridOf(row: ConfigClass) {
  if (showsPictures(row)) return row.order_column_name === 'chuanghua' ? grids.wide : grids.pictures;
  return row.filterData.some(({ attri_name }) => attri_name.length > 5) ? grids.longTexts : grids.texts;
}

/** The pick leads where it would not be seen. */
function inSight(row: ConfigClass, limit: number) {
  const { selData, filterData, isOpen } = row;
  const [pick] = selData;
  if (isMultiple(row) || !pick) return filterData;
  const place = filterData.findIndex(({ attri_name }) => attri_name === pick.attri_name);
  return place < 0 || (!isOpen && place >= limit) ? [pick, ...filterData] : filterData;
}

/** What a class offers. */
export function ClassValuesGrid({ row, config, pickers }: ClassValuesGridProps) {
  if (!row.loaded) return <ActivityIndicator size="small" color={AppColor} style={styles.spinner} />;
  const { filterData, isOpen, count, loadingSearch, toastText, fetchErr } = row;
  const grid = gridOf(row);
  const pictures = showsPictures(row);
  const isOff = row.is_required === -1;
  const isTypedOnly = takesTyping(row) && !toastText && !fetchErr;
  const values = inSight(row, grid.limit);
  const shown = isOpen && !pictures ? values : values.slice(0, grid.limit);
  const width = (rightWidth - (grid.columns - 1) * gap) / grid.columns;
  const Item = pictures ? PictureItem : TextItem;
  return (
    <>
      {row.selData.some(({ inValid }) => inValid) && (
        <Touch onPress={() => void config.clearMutilInvalid(row)} style={styles.lapsed} hitSlop={6}>
          <Text style={styles.lapsedText}>存在已失效属性，点击清空失效值？</Text>
        </Touch>
      )}
      {shown.length ? (
        <View style={styles.grid}>
          {shown.map((value, place) => (
            <Touch
              key={value.attri_id || value.attri_name}
              aria-selected={isItemSel(row, value)}
              aria-disabled={isOff}
              disabled={isOff}
              hitSlop={gap / 2}
              onPress={() => void config.chooseItem(value, row)}
              onLongPress={pictures ? () => pickers.goGallery(row, place, values) : undefined}
              style={[
                styles.item,
                { width },
                pictures && styles.picture,
                isOff && styles.off,
                isItemSel(row, value) && { borderColor: AppColor },
              ]}
            >
              <Item value={value} isWide={grid === grids.wide} />
              {isItemSel(row, value) && (
                <IconFont name="xuanzhongyuanjiaogou" size={14} color={AppColor} style={styles.mark} />
              )}
            </Touch>
          ))}
        </View>
      ) : (
        !loadingSearch &&
        !isTypedOnly && (
          <Text style={styles.nothing}>
            {toastText || '暂无结果'}
            {(fetchErr || !toastText) && !isOff && (
              <PressText style={styles.link} onPress={() => void config.chooseItem(undefined, row)}>
                ，刷新
              </PressText>
            )}
          </Text>
        )
      )}
      {loadingSearch && <ActivityIndicator size="small" color={AppColor} style={styles.spinner} />}
      {!pictures && filterData.length > grid.limit && (
        <View style={styles.foot}>
          <Touch
            aria-label={isOpen ? '收起' : '展开'}
            onPress={() => config.changeOpenState(row)}
            hitSlop={8}
            style={styles.open}
          >
            <IconFont name={isOpen ? 'shouqi' : 'zhankai'} size={16} color={colours.faint} />
          </Touch>
          {isOpen && count > filterData.length && (
            <Touch onPress={() => pickers.toItemMorePage(row, row.searchText)} hitSlop={8}>
              <Text style={styles.link}>获取更多 》</Text>
            </Touch>
          )}
        </View>
      )}
    </>
  );
}

interface ItemProps {
  value: AttributeValue;
  isWide: boolean;
}

const TextItem = ({ value }: ItemProps) => (
  <Text numberOfLines={2} style={styles.text}>
    {value.attri_name}
  </Text>
);

const PictureItem = ({ value, isWide }: ItemProps) => (
  <>
    <RemotePicture
      uri={value.picture_url}
      resizeMode="contain"
      style={styles.image}
      placeholder={
        <Picture
          name={isWide ? TesmarImages.door_nodata_width : TesmarImages.door_nodata_height}
          width={isWide ? 80 : 36}
          height={56}
        />
      }
    />
    <Text numberOfLines={2} style={styles.caption}>
      {value.attri_name}
    </Text>
  </>
);

const styles = StyleSheet.create({
  spinner: { marginVertical: 10 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap },
  item: {
    minHeight: 36,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 3,
    paddingVertical: 4,
    borderWidth: 1,
    borderColor: colours.outline,
    borderRadius: 4,
    overflow: 'hidden',
  },
  picture: { height: 95, justifyContent: 'flex-start', paddingHorizontal: 0, paddingVertical: 2 },
  off: { opacity: 0.5, backgroundColor: colours.tint },
  mark: { position: 'absolute', right: 0, bottom: 0 },
  text: { ...text.value, textAlign: 'center' },
  image: { alignSelf: 'stretch', flex: 1 },
  // Pictures side by side are of one size, whatever their names.
  caption: { ...text.tag, minHeight: 2 * text.tag.lineHeight, color: colours.label, textAlign: 'center' },
  nothing: { ...text.note, paddingVertical: 8 },
  link: { ...text.note, color: colours.link },
  lapsed: { marginBottom: 8 },
  lapsedText: { ...text.note, color: colours.red },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 20, height: 30 },
  open: { width: 60, alignItems: 'center' },
});
