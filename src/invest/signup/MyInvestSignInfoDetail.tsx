import { StyleSheet, Text, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { listOf } from '@/kit/listOf';
import { colours } from '@/ui/colours';
import { Picture } from '@/ui/pictures/Picture';
import { text } from '@/ui/text';
import { Block } from '../review/Block';
import { ReviewedDetail } from '../review/ReviewedDetail';
import { ProductTable } from './ProductTable';
import { addressOf, signUps, type InvestSignUpRecord } from './signUps';

/** A sign-up with its products, and how far it has come. */
export class MyInvestSignInfoDetail extends ReviewedDetail<InvestSignUpRecord> {
  protected override kind = signUps;

  protected override renderHead = (signUp: InvestSignUpRecord) => (
    <View style={styles.head}>
      <Picture name="icon_user" size={44} />
      <View style={styles.customer}>
        <Text style={[text.heading, styles.name]}>{signUp.userName}</Text>
        <Text style={text.value}>{signUp.userPhone}</Text>
        <Text style={text.label}>{addressOf(signUp)}</Text>
      </View>
    </View>
  );

  protected override renderBody = (signUp: InvestSignUpRecord) => (
    <>
      <Block title="门头补贴方案">
        {isDataValid(signUp.doorheadSubsidyName) && (
          <Text style={styles.plan}>{signUp.doorheadSubsidyName}</Text>
        )}
      </Block>
      <Block title="代理产品">
        <ProductTable rows={listOf(signUp.productFormList)} percent={signUp.doorheadSubsidyValue} />
      </Block>
    </>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  customer: { flex: 1, gap: 2 },
  // Clear of the state in the corner.
  name: { marginRight: 60 },
  plan: {
    ...text.body,
    padding: 10,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: colours.outline,
  },
});
