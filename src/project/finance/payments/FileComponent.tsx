import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { Size } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { formatFileSize, getFileIcon, getFileNameByPath } from '@/base/tools/files';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { Picture } from '@/ui/pictures/Picture';
import type { PictureName } from '@/ui/pictures/pictures';
import { PressText } from '@/ui/press/PressText';
import { Touch } from '@/ui/press/Touch';
import { MultiLineInputBox } from '@/ui/rows/MultiLineInputBox';
import { text } from '@/ui/text';
import type { PaymentFile } from './payment';

interface FileComponentProps {
  title: string;
  editable: boolean;
  files?: PaymentFile[] | null;
  chooseFile(): void;
  filesRemark?: string;
  changeRemark?(text: string): void;
  hasFilesRemark?: boolean;
  /** Without it nothing can be downloaded. */
  onDownloadFile?(file: PaymentFile): void;
  onDelFileItem?(file: PaymentFile, index: number): void;
  style?: StyleProp<ViewStyle>;
}

const iconOf = ({ originalFilename, uri }: PaymentFile) => {
  const icon = getFileIcon(originalFilename || uri);
  return (icon === 'png' ? 'icon_image1' : icon) as PictureName;
};

/** The documents of one kind, with a remark. */
export const FileComponent = ({
  title,
  editable,
  files,
  chooseFile,
  filesRemark,
  changeRemark,
  hasFilesRemark = true,
  onDownloadFile,
  onDelFileItem,
  style,
}: FileComponentProps) => {
  const renderAction = (file: PaymentFile, index: number) => {
    const act = editable ? onDelFileItem : onDownloadFile;
    return (
      act && (
        <Touch aria-label={editable ? '删除' : '下载'} style={styles.action} onPress={() => act(file, index)}>
          <IconFont
            name={editable ? 'close-circle-fill' : 'mobanxiazai'}
            size={Size(18)}
            color={editable ? colours.faint : colours.blue}
          />
        </Touch>
      )
    );
  };
  return (
    <View style={[styles.block, style]}>
      <View style={styles.head}>
        <Text style={styles.title}>{title}</Text>
        {editable && (
          <PressText style={styles.add} onPress={chooseFile}>
            + 添加附件
          </PressText>
        )}
      </View>
      {(Array.isArray(files) ? files : []).map((file, index) => (
        <View key={`${index}${file.fileId ?? file.uri}`} style={styles.file}>
          <Picture name={iconOf(file)} width={32} height={32} />
          <View style={styles.words}>
            <Text style={text.value}>{file.originalFilename || getFileNameByPath(file.uri ?? '')}</Text>
            {isDataValid(file.fileSize) && <Text style={text.note}>{formatFileSize(file.fileSize!)}</Text>}
          </View>
          {renderAction(file, index)}
        </View>
      ))}
      {hasFilesRemark && editable && (
        <MultiLineInputBox
          title="资料备注"
          placeholder="请输入资料备注信息 ..."
          value={filesRemark ?? ''}
          onChangeText={changeRemark}
          style={styles.remark}
        />
      )}
      {hasFilesRemark && !editable && isDataValid(filesRemark) && (
        <Text style={styles.note}>资料备注：{filesRemark}</Text>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  block: { marginBottom: 8, backgroundColor: colours.white },
  head: { flexDirection: 'row', alignItems: 'center', minHeight: 44, paddingHorizontal: 10 },
  title: { ...text.heading, flex: 1 },
  add: { ...text.body, paddingVertical: 10, color: colours.link },
  file: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 48, paddingLeft: 10 },
  words: { flex: 1 },
  action: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  remark: { ...text.input, minHeight: 120, textAlignVertical: 'top' },
  note: { ...text.value, padding: 10 },
});
