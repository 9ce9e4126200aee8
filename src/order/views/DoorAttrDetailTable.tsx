import { useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { getfileManagerUrl } from '@/base/files/fileService';
import { isDataValid } from '@/base/isDataValid';
import { AutoSizeImage } from '@/ui/marks/AutoSizeImage';
import { ImageViewer } from '@/ui/media/ImageViewer';
import { Touch } from '@/ui/press/Touch';
import { AttrDetailTable, type AttrDetailTableProps } from '@/ui/ProductAttrViews';
import { text } from '@/ui/text';

/** The attributes of a configured door, and below them its drawing. */
export function DoorAttrDetailTable({ width = screenWidth - 30, ...props }: AttrDetailTableProps) {
  const viewer = useRef<ImageViewer>(null);
  const fileId = props.rowData?.drawing_path?.fileId;
  const drawing = isDataValid(fileId) && getfileManagerUrl().imgview + fileId;
  return (
    <View>
      <AttrDetailTable
        label="order_column_name"
        {...props}
        width={width}
        titleLabel="class_name"
        excludes={['drawing_path']}
      />
      {drawing && (
        <View style={[styles.cell, props.noBorder && styles.noBorder, { width }]}>
          <Text style={styles.title}>图纸</Text>
          <Touch aria-label="查看图纸" onPress={() => viewer.current?.open([drawing], 0)}>
            <AutoSizeImage source={{ uri: drawing }} width={width - 8} />
          </Touch>
          <ImageViewer ref={viewer} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  cell: { padding: 4, borderRightWidth: 1, borderBottomWidth: 1, borderColor: '#9FC8FF' },
  noBorder: { borderColor: 'transparent' },
  title: { ...text.label, padding: 4 },
});
