/*
 * Draws the single pages of an album as the user sees them before saving: fixed pictures, the
 * contact page and the page of a product. All sizes derive from the width of the screen, which is
 * read once when the module loads. The components hold no state; contact and product come in as
 * props, and a removal is only reported through `onRemove`.
 */
import { StyleSheet, Text, View } from 'react-native';
import { screenWidth, Size } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import type { GlyphName } from '@/ui/icons/glyphs';
import { Picture } from '@/ui/pictures/Picture';
import type { PictureName } from '@/ui/pictures/pictures';
import { RemotePicture } from '@/ui/pictures/RemotePicture';
import { text } from '@/ui/text';
import { RemoveMark } from '../kit/RemoveMark';
import type { AlbumProductRow, AlbumShareInput } from './records';

/** The pages of an album are 1000 by 720. */
export const pageWidth = screenWidth - 20;
/**
 * Follows from 720 / 1000: on a screen 395 wide a page is 375 by 270.
 */
export const pageHeight = 0.72 * pageWidth;

/** What stands before the products, and behind them and the contact page. */
export const firstPages = ['album_share_top1', 'album_share_top2'] as const;
/**
 * `as const` keeps the names as literals, which lets them pass as a `PictureName`.
 */
export const lastPages = ['album_share_bottom1', 'album_share_bottom2'] as const;

export const FixedPage = ({ name }: { name: PictureName }) => (
  <Picture name={name} width={pageWidth} height={pageHeight} />
);

/**
 * Everything is optional, so a form that is only half filled in can be shown too.
 */
export type Contact = Partial<AlbumShareInput>;

/** Whom the receiver of an album can ask. */
export const ContactPage = ({ contact }: { contact: Contact }) => {
  // The parts of the address are joined without a space, and empty ones drop out: 浙江省 with no city
  // or county and the detail 1号 gives 浙江省1号. With no part at all the text is empty, but its
  // caption stays.
  const { share_man, link_phone, addr_province, addr_city, addr_county, addr_detail } = contact;
  const entries: [GlyphName, string, string | undefined][] = [
    ['user', '分享人', share_man],
    ['dianhua', '联系方式', link_phone],
    [
      'dizhiguanli',
      '联系地址',
      [addr_province, addr_city, addr_county, addr_detail].filter(Boolean).join(''),
    ],
  ];
  // The entries lie over the background picture, in the right 40% of it; on a page 375 wide that
  // is 150. Their captions serve as keys and so have to differ.
  return (
    <View>
      <FixedPage name="album_share_linkbg" />
      <View style={styles.contact}>
        {entries.map(([glyph, caption, value]) => (
          <View key={caption}>
            <View style={styles.caption}>
              <IconFont name={glyph} size={Size(13)} color={colours.blue} />
              <Text style={styles.captionText}>{caption}</Text>
            </View>
            <Text numberOfLines={3} style={text.note}>
              {value}
            </Text>
          </View>
        ))}
      </View>
    </View>
  );
};

interface ProductPageProps {
  product: AlbumProductRow;
  /** Of the picture. */
  side: number;
  /**
   * Called by the mark on the picture; the page itself goes on showing the product until the
   * parent takes it away.
   */
  onRemove(): void;
}

/**
 * Fills its parent through `flex: 1`, and only the picture is measured by `side`. A product
 * without a valid `picurl` gets a placeholder of its own, different from the one for a picture
 * that has an address. The slash stands only between two names, so a class without a product name
 * appears alone.
 */
export const ProductPage = ({ product, side, onRemove }: ProductPageProps) => {
  const { picurl, productname, classify_name } = product;
  return (
    <View style={styles.product}>
      <View>
        <RemotePicture
          uri={isDataValid(picurl) ? picurl : undefined}
          resizeMode="contain"
          placeholder={<Picture name={isDataValid(picurl) ? 'load_bg' : 'album_share_noimg'} size={side} />}
          style={{ width: side, height: side }}
        />
        <RemoveMark onPress={onRemove} />
      </View>
      <Text numberOfLines={2} style={styles.name}>
        {productname}
        {isDataValid(classify_name) && (
          <Text style={text.note}>
            {productname ? '/' : ''}
            {classify_name}
          </Text>
        )}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  contact: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    width: '40%',
    justifyContent: 'center',
    gap: 10,
    paddingRight: 10,
  },
  caption: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  captionText: { ...text.value, fontWeight: 'bold' },
  product: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 8, backgroundColor: '#E9EDF3' },
  name: { ...text.value, paddingHorizontal: 10, textAlign: 'center' },
});
