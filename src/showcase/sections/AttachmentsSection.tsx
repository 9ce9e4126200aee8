import { useState } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { getfileManagerUrl } from '@/base/files/fileService';
import { AttachmentPicker, type AttachmentPickerProps } from '@/ui/media/AttachmentPicker';
import { FilePickerList } from '@/ui/media/FilePickerList';
import type { MediaItem } from '@/ui/media/mediaItem';
import { text } from '@/ui/text';
import { Example } from '../Example';

const { imgview } = getfileManagerUrl();
const samples = {
  door: '防盗门样品.jpg',
  report: '产品检测报告.pdf',
  contract: '销售合同.docx',
  prices: '价格表.xlsx',
  notes: '安装说明.txt',
  video: '门锁演示.mp4',
};
const files = Object.entries(samples).map(([fileId, originalFilename]) => ({
  fileId,
  originalFilename,
  downloadUrl: imgview + fileId,
}));
const stored = { label: 'downloadUrl', fileNameLable: 'originalFilename' };

type Settings = Partial<Omit<AttachmentPickerProps, 'imageArray' | 'callback'>>;

/** A grid whose owner keeps its list, as forms do. */
function Kept({ title, start = [], ...settings }: Settings & { title: string; start?: MediaItem[] }) {
  const [items, setItems] = useState(start);
  const told = JSON.stringify(items, (_, value) => (typeof value === 'string' ? value.slice(0, 60) : value));
  return (
    <Example title={title}>
      <AttachmentPicker {...settings} imageArray={items} callback={setItems} />
      <Text style={styles.told}>{told}</Text>
    </Example>
  );
}

export default function AttachmentsSection() {
  const [scrolls, setScrolls] = useState(true);
  const [documents, setDocuments] = useState<object[]>([]);
  return (
    <ScrollView scrollEnabled={scrolls}>
      <Kept title="AttachmentPicker" />
      <Kept title='fileType="all", returnType="str"' fileType="all" returnType="str" column={5} hideAddText />
      <Kept title="showMenu, enableBase64" showMenu returnType="str" pickOption={{ enableBase64: true }} />
      <Kept title='mideaType="video"' mideaType="video" column={3} maxLength={1} showTxt="不超过60秒" />
      <Kept title="disabled" {...stored} start={files} disabled />
      <Kept
        title="changeScrollEnabled"
        {...stored}
        start={files}
        changeScrollEnabled={setScrolls}
        maxLength={9}
      />
      <Example title="FilePickerList">
        <FilePickerList
          maxLength={3}
          fileArr={[{ fileUri: '/a', fileName: '产品检测报告.pdf', fileSize: 81598 }]}
          callback={setDocuments}
        />
        <Text style={styles.told}>{JSON.stringify(documents)}</Text>
      </Example>
    </ScrollView>
  );
}

const styles = StyleSheet.create({ told: { ...text.note, margin: 12 } });
