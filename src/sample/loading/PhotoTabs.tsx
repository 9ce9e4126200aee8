import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { colours } from '@/ui/colours';
import { AttachmentPicker } from '@/ui/media/AttachmentPicker';
import { Picture } from '@/ui/pictures/Picture';
import { Touch } from '@/ui/press/Touch';
import type { Pager } from '@/ui/tabs/tabBar';
import { TabPages } from '@/ui/tabs/TabPages';
import { text } from '@/ui/text';
import { fileKeys, type WorkflowFile } from '@/workflow/parts';

interface PhotoTabsProps {
  groups: { title: string; photos: WorkflowFile[] }[];
  /** Where a photo lies, but for its id. */
  address: string;
}

const columns = 3;
const barHeight = 44;
const rowHeight = 118;
const padding = 10;
/** Wider cells would be higher than their row. */
const gridWidth = Math.min(screenWidth - 30, 340);

/** Three groups of photos, as high as the chosen one needs. */
export function PhotoTabs({ groups, address }: PhotoTabsProps) {
  const [chosen, setChosen] = useState(0);
  const rows = Math.max(1, Math.ceil(groups[chosen]!.photos.length / columns));
  return (
    <View style={[styles.box, { height: barHeight + rowHeight * rows + padding }]}>
      <TabPages
        pages={groups.map(({ title, photos }) => ({
          title: `${title}(${photos.length})`,
          render: () => <PhotoGrid photos={photos} address={address} />,
        }))}
        onChangeTab={setChosen}
        renderTabBar={(pager) => <PhotoTabBar {...pager} />}
      />
    </View>
  );
}

function PhotoGrid({ photos, address }: { photos: WorkflowFile[]; address: string }) {
  if (!photos.length) return <Text style={styles.nothing}>没有照片</Text>;
  return (
    <AttachmentPicker
      {...fileKeys}
      disabled
      column={columns}
      width={gridWidth}
      imageArray={photos.map((photo) =>
        photo.fileId ? { ...photo, downloadUrl: address + photo.fileId } : photo,
      )}
      containerStyle={styles.grid}
    />
  );
}

const grounds = ['sample_tab_left', 'sample_tab_mid', 'sample_tab_right'] as const;

function PhotoTabBar({ tabs, activeTab, goToPage, containerWidth = screenWidth }: Pager) {
  const width = containerWidth / tabs.length;
  return (
    <View style={styles.bar}>
      {tabs.map((title, index) => {
        const isActive = index === Number(activeTab);
        return (
          <Touch
            key={index}
            onPress={() => goToPage?.(index)}
            style={[styles.tab, index === 1 && styles.middle]}
          >
            {isActive && (
              <Picture name={grounds[index]!} width={width} height={barHeight} style={styles.ground} />
            )}
            <Text numberOfLines={1} style={[text.value, styles.title, isActive && styles.active]}>
              {title}
            </Text>
          </Touch>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { marginHorizontal: 10, borderRadius: 8, overflow: 'hidden', backgroundColor: colours.white },
  bar: { flexDirection: 'row', height: barHeight, backgroundColor: '#E4ECF7' },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  middle: { borderLeftWidth: 1, borderRightWidth: 1, borderColor: colours.outline },
  ground: { position: 'absolute', top: 0, left: 0 },
  title: { color: colours.label },
  active: { color: colours.ink, fontWeight: 'bold' },
  nothing: { ...text.value, padding: 40, color: colours.label, textAlign: 'center' },
  grid: { alignItems: 'center' },
});
