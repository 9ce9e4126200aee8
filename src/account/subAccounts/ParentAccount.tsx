import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { colours } from '@/ui/colours';
import { ListScreen } from '@/ui/screen/ListScreen';
import { withToken, type AccountsParams } from './accounts';

interface ParentRecord {
  userName: string;
  phone: string;
}

/** The account that the user's own belongs to. */
export class ParentAccount extends ListScreen<ParentRecord, AccountsParams> {
  override title = '母账户';
  protected override backend = 'customer' as const;

  list = this.paged({
    size: 20,
    load: (page) =>
      withToken(this.params.url, (getUrl) => this.api.get<ParentRecord | ParentRecord[]>(getUrl, page)),
    rows: (reply) => [reply].flat(),
  });

  renderRow = ({ userName, phone }: ParentRecord) => (
    <View style={styles.row}>
      <Text style={[styles.text, styles.name]}>{userName}</Text>
      <Text style={[styles.text, styles.phone]}>{phone}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginBottom: StyleSheet.hairlineWidth,
    padding: 10,
    backgroundColor: colours.white,
  },
  text: { color: '#000', fontSize: Size(15), lineHeight: Size(24) },
  name: { flexShrink: 1, minWidth: '30%' },
  phone: { flexGrow: 1 },
});
