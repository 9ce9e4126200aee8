import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { screenWidth, Size } from '@/base/constStr';
import { AppColor } from '@/base/theme';
import { basestyle } from '@/ui/basestyle';
import { IconFont } from '@/ui/IconFont';
import type { GlyphName } from '@/ui/icons/glyphs';
import { DashLine } from '@/ui/marks/DashLine';
import { text } from '@/ui/text';
import { headOverlap } from './CustomerHead';
import { PhoneNumbers } from './PhoneNumbers';

export const CardRule = () => <DashLine width={screenWidth - 70} style={{ alignSelf: 'center' }} />;

/** A line of the card, behind a glyph that says what it is about. */
export const CardLine = ({ icon, children }: { icon: GlyphName; children: ReactNode }) => (
  <View style={styles.line}>
    <IconFont name={icon} size={Size(18)} color={AppColor} />
    {children}
  </View>
);

export interface CustomerContacts {
  dept?: string;
  region?: string;
  handler?: string;
  phones?: string[];
}

/** Who looks after a customer, and how he is reached. */
export const BaseCard = ({
  dept,
  region,
  handler,
  phones = [],
  children,
}: CustomerContacts & { children?: ReactNode }) => (
  <View style={styles.card}>
    <CardLine icon="bank">
      <View style={styles.office}>
        <Text style={text.body}>
          {dept || '无'} / {region || '无'}
        </Text>
        <Text style={text.label}>经手人：{handler || '无'}</Text>
      </View>
    </CardLine>
    {phones.length > 0 && (
      <>
        <CardRule />
        <CardLine icon="dianhua">
          <PhoneNumbers phones={phones} />
        </CardLine>
      </>
    )}
    {children}
  </View>
);

const styles = StyleSheet.create({
  card: { ...basestyle.card, gap: 12, marginTop: -headOverlap, padding: 14 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 24 },
  office: { flex: 1, gap: 4 },
});
