import { StyleSheet, Text, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { AttachmentPicker } from '@/ui/media/AttachmentPicker';
import { text } from '@/ui/text';

interface CasePhotosProps {
  title: string;
  photos?: string[] | null;
}

/** Photos of a case, as small pictures that open. */
export const CasePhotos = ({ title, photos }: CasePhotosProps) => (
  <View>
    <Text style={text.label}>{title}</Text>
    {photos?.length ? (
      <View style={styles.grid}>
        <AttachmentPicker disabled imageArray={photos} width={screenWidth - 22} />
      </View>
    ) : (
      <Text style={text.value}>无</Text>
    )}
  </View>
);

// The cells bring space of their own.
const styles = StyleSheet.create({ grid: { marginHorizontal: -11 } });
