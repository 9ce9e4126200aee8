import { useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { measure } from '@/ui/overlay/measure';
import type { Rect } from '@/ui/overlay/place';
import { PatientImage } from '@/ui/pictures/PatientImage';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';

export interface GuidePrice {
  id: number | string;
  imageurl?: string;
  mainattr: string;
  nowguideprice: string | number;
  pricedifference?: string | number;
  /** The class of the price: "A", "B", "C". */
  price_type?: string | null;
  /** What a tap on the row shows, under this title. */
  secondattr?: string;
  mainattr_name?: string;
}

interface GuidePriceRowProps {
  price: GuidePrice;
  onPress(): void;
  onPicture(): void;
  /** Gets the place of the row, for a menu beside it. */
  onLongPress(place: Rect): void;
}

export function GuidePriceRow({ price, onPress, onPicture, onLongPress }: GuidePriceRowProps) {
  const row = useRef<View>(null);
  const { imageurl, mainattr, nowguideprice, pricedifference, price_type } = price;
  const differs = Number(pricedifference) !== 0 && isDataValid(pricedifference);
  const isCheapest = price_type?.toUpperCase() === 'C';
  return (
    <Touch
      holdsButtons
      ref={row}
      style={styles.row}
      onPress={onPress}
      onLongPress={async () => onLongPress(await measure(row.current!))}
    >
      {isDataValid(imageurl) ? (
        <Touch onPress={onPicture} aria-label="查看图片">
          <PatientImage
            key={imageurl}
            source={{ uri: imageurl }}
            resizeMode="contain"
            style={styles.picture}
          />
        </Touch>
      ) : (
        <View style={styles.picture} />
      )}
      <Text style={styles.name}>{mainattr}</Text>
      <Text style={styles.cell}>{nowguideprice}</Text>
      <Text style={[styles.cell, { color: differs ? '#FF787E' : '#999' }]}>
        {differs ? pricedifference : '-'}
      </Text>
      <Text style={[styles.cell, { color: isCheapest ? '#15C6F1' : '#FFA74A' }]}>{price_type}</Text>
    </Touch>
  );
}

export const priceCell = { width: '17%', textAlign: 'center' } as const;

const styles = StyleSheet.create({
  row: {
    ...basestyle.horizontal,
    gap: 4,
    minHeight: 70,
    padding: 5,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colours.rule,
    backgroundColor: colours.white,
  },
  picture: { width: 60, height: 60 },
  name: { ...text.value, flex: 1 },
  cell: { ...text.value, ...priceCell },
});
