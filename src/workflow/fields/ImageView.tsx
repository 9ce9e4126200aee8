/*
 * Shows the attachments of a form item, either as a picker or, where nothing may or can be shown,
 * as a line of text. `shownFiles` turns the stored content into entries for the picker. Its
 * changes go back through `keptFile` to the item's `onclick`, so the parent holds the value.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { colours } from '@/ui/colours';
import { AttachmentPicker } from '@/ui/media/AttachmentPicker';
import { text } from '@/ui/text';
import { FieldRow } from './FieldRow';
import { fileKeys, keptFile, noFiles, shownFiles } from './files';
import type { FormItem } from './FormItem';

/** The pictures and files of a form. They are uploaded when the form is sent. */
export function ImageView(item: Partial<FormItem>) {
  const { subTitle, content, disabled, showContent } = item;
  // An estimate for the first render, until `onLayout` reports the real width. The hook must stay
  // above the early return, since React needs the same hooks at each render.
  const [width, setWidth] = useState(screenWidth - 44);
  const files = shownFiles(content);
  // A `showContent` of 0 hides the files even if there are some; left out, it hides nothing. An
  // editable field without files still gets the picker.
  if (showContent === 0 || (disabled && !files.length)) {
    return (
      <FieldRow item={{ ...item, titleStyle: [text.body, item.titleStyle] }} below star={false}>
        <Text style={[text.value, styles.nothing]}>{noFiles(content)}</Text>
      </FieldRow>
    );
  }
  // A missing, zero or unreadable `maxLength` falls back to 6 files, while "9" gives 9.
  return (
    <FieldRow item={item} below star={!disabled && !item.notRequired}>
      {!disabled && (
        <View>
          {item.tipsOrangeText ? <Text style={[text.note, styles.orange]}>{item.tipsOrangeText}</Text> : null}
          <Text style={text.note}>{subTitle || '上传图片、PDF、word、excel等格式文件'}</Text>
        </View>
      )}
      <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)} style={styles.grid}>
        <AttachmentPicker
          {...fileKeys}
          imageArray={files}
          callback={(changed) => item.onclick?.(changed.map(keptFile))}
          maxLength={Number(item.maxLength) || 6}
          mideaType={item.mideaType}
          fileType={item.fileTypeImg ?? 'all'}
          returnType={item.returnType ?? 'str'}
          column={5}
          // Cells of 60, and smaller ones where five of them need more than there is.
          width={Math.min(width, 370)}
          hideAddText
          disabled={Boolean(disabled)}
        />
      </View>
    </FieldRow>
  );
}

const styles = StyleSheet.create({
  nothing: { padding: 8, color: colours.label, textAlign: 'center' },
  orange: { color: '#FF8735' },
  // The cells bring space of their own.
  grid: { marginHorizontal: -11, marginVertical: -8 },
});
