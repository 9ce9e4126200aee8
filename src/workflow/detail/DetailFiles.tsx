import { StyleSheet, Text, View } from 'react-native';
import { colours } from '@/ui/colours';
import { mediaAddress } from '@/ui/media/mediaItem';
import { VideoPlayer } from '@/ui/media/video/VideoPlayer';
import { PressText } from '@/ui/press/PressText';
import { text } from '@/ui/text';
import { fileKeys } from '../fields/files';
import { FileListView } from '../fields/FileListView';
import type { WorkflowFile, WorkflowTemplateField } from '../records';

export const isVideo = ({ showColumn }: WorkflowTemplateField) =>
  showColumn === 'evidenceVideo' || showColumn === 'problemVideo';

/** The video of a case. */
export const DetailVideo = ({ file }: { file: WorkflowFile }) => (
  <View style={styles.field}>
    <Text style={text.label}>举证视频</Text>
    <VideoPlayer
      videoUri={mediaAddress(file, fileKeys)}
      originalFilename={file.originalFilename}
      paddingH={30}
    />
  </View>
);

interface DetailFilesProps {
  title: string;
  files: WorkflowFile[];
  canDownload?: boolean;
  folder?: string;
  downloadAll(files: WorkflowFile[]): void;
}

/** The files of a field, each for itself or all together. */
export const DetailFiles = ({ title, files, canDownload, folder, downloadAll }: DetailFilesProps) => (
  <View style={styles.field}>
    <View style={styles.header}>
      <Text style={[text.label, styles.title]}>{title}</Text>
      {canDownload && (
        <PressText onPress={() => downloadAll(files)} style={styles.all}>
          下载全部文件
        </PressText>
      )}
    </View>
    <FileListView
      {...{ canDownload, folder }}
      content={files}
      showFrom="detail"
      disabled
      hasBottomLine={false}
      style={styles.files}
    />
  </View>
);

const styles = StyleSheet.create({
  field: { gap: 8, paddingVertical: 6 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  title: { flex: 1 },
  all: { ...text.value, paddingVertical: 4, color: colours.link },
  files: { paddingVertical: 0 },
});
