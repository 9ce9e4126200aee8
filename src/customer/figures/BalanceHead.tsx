/*
 * Draws the top of a balance screen: a picture with the navigation bar and the sum on it, and the
 * card below that holds the movements. The two are separate components that a screen places one
 * after the other, and they fit together through the shared overlap, by which the card is pulled
 * up over the picture. Both only show what they are given and keep no state.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { screenHeight, screenWidth, Size } from '@/base/constStr';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { NavBar } from '@/ui/NavBar';
import { Picture } from '@/ui/pictures/Picture';
import { TesmarImages } from '@/ui/pictures/TesmarImages';
import { text } from '@/ui/text';

interface BalanceHeadProps {
  title: string;
  goBack(): void;
  customer?: string;
  /** Absent while nobody knows it: a customer who owes nothing has "0.00". */
  balance?: number | string;
  /** Who looks after the customer. */
  handler?: string;
}

/** The bar of a balance, on the picture that carries the sum. */
export const BalanceHead = ({ title, goBack, customer, balance, handler }: BalanceHeadProps) => (
  <View style={styles.head}>
    <View style={styles.ground}>
      <Picture name={TesmarImages.customer_ye} width={screenWidth} height={headHeight} />
    </View>
    <NavBar title={title} backgroundColor="transparent" leftIconName="return" onLeftButtonPress={goBack} />
    <View style={styles.figures}>
      {Boolean(customer) && <Text style={styles.words}>{customer}</Text>}
      <Text selectable numberOfLines={1} adjustsFontSizeToFit style={styles.balance}>
        {balance}
      </Text>
      {handler !== undefined && <Text style={styles.words}>业务负责人：{handler}</Text>}
    </View>
  </View>
);

/** What made the balance. It reaches into the picture. */
export const BalanceCard = ({ children }: { children: ReactNode }) => (
  <View style={styles.card}>{children}</View>
);

/**
 * Stands above the styles because they read it while the module loads; the component reads it only
 * when it renders. A screen 840 high gives a head of 300.
 */
const headHeight = screenHeight / 2.8;
/**
 * Used twice, and both uses have to agree: the card moves up by 20, and the figures keep 20 free
 * at their bottom, so the card doesn't cover them.
 */
const overlap = 20;

const styles = StyleSheet.create({
  head: { height: headHeight },
  ground: { position: 'absolute', top: 0, left: 0 },
  figures: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingHorizontal: 16,
    paddingBottom: overlap,
  },
  words: { ...text.body, color: colours.white, textAlign: 'center' },
  card: { ...basestyle.card, flex: 1, marginTop: -overlap, overflow: 'hidden' },
  balance: { minHeight: Size(56), color: colours.white, fontSize: Size(45) },
});
