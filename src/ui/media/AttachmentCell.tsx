import type { ReactNode } from 'react';
import { StyleSheet, Text, View, type ImageStyle, type StyleProp, type ViewStyle } from 'react-native';
import { Size } from '@/base/constStr';
import { colours } from '../colours';
import { IconFont } from '../IconFont';
import type { GlyphName } from '../icons/glyphs';
import { Touch } from '../press/Touch';
import { text } from '../text';
import { isDrawing, MediaPicture } from './MediaPicture';

interface CellProps {
  side: number;
  onPress(): void;
  style?: StyleProp<ViewStyle>;
}

interface AttachmentCellProps extends CellProps {
  /** Of the picture, or the name of the drawing for another file. */
  address: string;
  /** Of the file. Pictures speak for themselves. */
  name: string;
  imageStyle?: StyleProp<ImageStyle>;
  /** Shows a mark that deletes. */
  onDelete?(): void;
  markSize: number;
  markStyle?: StyleProp<ViewStyle>;
  /** In place of the picture. It answers to taps by itself. */
  children?: ReactNode;
}

export function AttachmentCell({ side, style, onPress, address, name, ...item }: AttachmentCellProps) {
  const isFile = isDrawing(address);
  const size = isFile ? 0.6 * side : side;
  return (
    <View style={[styles.cell, styles.item, { width: side, height: side }, style]}>
      {item.children || (
        <Touch onPress={onPress} style={styles.cell} aria-label={name}>
          <MediaPicture
            address={address}
            width={size}
            height={size}
            resizeMode="contain"
            style={item.imageStyle}
          />
          {isFile && (
            <Text numberOfLines={1} ellipsizeMode="middle" style={[styles.name, { width: side - 8 }]}>
              {name}
            </Text>
          )}
        </Touch>
      )}
      {item.onDelete && (
        <Touch
          onPress={item.onDelete}
          // As large as a finger wants it, but not over the middle of a small picture.
          style={[styles.corner, { width: Math.min(40, 0.55 * side), height: Math.min(40, 0.55 * side) }]}
          aria-label="删除"
        >
          <View style={[styles.mark, item.markStyle]}>
            <IconFont name="fork" size={item.markSize} color="#666" />
          </View>
        </Touch>
      )}
    </View>
  );
}

interface AddCellProps extends CellProps {
  icon: GlyphName;
  iconColor: string;
  iconSize: number;
  text: string;
  hideText?: boolean;
  caption?: string;
}

export const AddCell = ({ side, style, onPress, text, ...look }: AddCellProps) => (
  <View>
    <Touch
      onPress={onPress}
      style={[styles.cell, styles.add, { width: side, height: side }, style]}
      aria-label={text}
    >
      <IconFont name={look.icon} color={look.iconColor} size={look.iconSize} />
      {!look.hideText && (
        <Text numberOfLines={1} style={[styles.addText, { fontSize: Math.min(Size(12), side / 4.5) }]}>
          {text}
        </Text>
      )}
    </Touch>
    {look.caption ? <Text style={[styles.caption, { width: side }]}>{look.caption}</Text> : null}
  </View>
);

const styles = StyleSheet.create({
  cell: { alignItems: 'center', justifyContent: 'center' },
  item: { borderRadius: 4, backgroundColor: colours.tint },
  corner: {
    position: 'absolute',
    top: -10,
    right: -8,
    alignItems: 'flex-end',
    padding: 4,
  },
  name: { ...text.tag, marginTop: 2, color: colours.label, textAlign: 'center' },
  mark: { padding: 2, borderRadius: 12, backgroundColor: 'rgba(255,255,255,0.9)' },
  add: { borderWidth: 1, borderStyle: 'dashed', borderColor: '#cdcdcd', borderRadius: 4 },
  addText: { marginTop: 4, color: colours.label },
  caption: { ...text.note, marginTop: 4, textAlign: 'center' },
});
