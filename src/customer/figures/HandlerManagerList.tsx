/*
 * Lists the managers whom a dealer can call about his account, each with name, number and a call
 * button. The screen enters the customer backend with a token address from its parameters, and
 * then pages through the address that came with them.
 */
import { StyleSheet, Text, View } from 'react-native';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { ListScreen } from '@/ui/screen/ListScreen';
import { text } from '@/ui/text';
import { CallButton } from '../kit/CallButton';

interface Manager {
  userName?: string;
  phone?: string;
}

interface HandlerManagerParams {
  /** Hands out the token of the dealer's customer account. */
  tokenUrl?: string;
  url: string;
}

/** Whom a dealer can ask about his customer account. */
export class HandlerManagerList extends ListScreen<Manager, HandlerManagerParams> {
  override title = '业务经理';
  protected override backend = 'customer' as const;
  /**
   * The table of endpoints is empty on purpose: the one address that is needed, url, is already
   * among the parameters. Without a tokenUrl the entry gets an empty string.
   */
  protected override entry = this.enters({ tokenUrl: this.params.tokenUrl ?? '', table: () => ({}) });

  /**
   * The page values are passed on as the list makes them, with nothing added.
   */
  list = this.paged({ size: 20, load: (page) => this.api.get(this.params.url, page) });

  protected override listLook = () => ({ contentContainerStyle: { paddingTop: 10 } });

  override renderRow = ({ userName, phone }: Manager) => (
    <View style={styles.row}>
      <Text selectable style={styles.name}>
        {userName}
      </Text>
      <Text selectable style={styles.phone}>
        {phone}
      </Text>
      <CallButton phone={phone} color={colours.green} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { ...basestyle.card, ...basestyle.horizontal, gap: 10, marginBottom: 10, padding: 12 },
  name: { ...text.heading, flex: 1 },
  phone: { ...text.body, flex: 1.3 },
});
