import { StyleSheet, Text } from 'react-native';
import { pending, success } from '@/base/outcome';
import { basestyle } from '@/ui/basestyle';
import { Tick } from '@/ui/marks/Tick';
import { Touch } from '@/ui/press/Touch';
import { ListScreen } from '@/ui/screen/ListScreen';
import { text } from '@/ui/text';
import { backlog } from '../calls';

export interface Auditor {
  user_id?: string | number;
  user_name?: string;
}

/** Who reviews an application in place of the user; empty where he does so himself. */
export interface FuVerifyRole {
  fu_auditor?: string;
  fu_auditor_id?: string | number;
}

interface AddFuauditorParams {
  fuVerifyRole: FuVerifyRole;
  callback(chosen: FuVerifyRole): void;
}

export class AddFuauditor extends ListScreen<Auditor, AddFuauditorParams> {
  override title = '选择副审批人';
  override searchBox = { placeholder: '请输入姓名' };
  protected override backend = backlog;

  /** The service sends all of them, and knows no search. */
  list = this.paged({
    query: { searchKey: '' },
    load: ({ searchKey }) =>
      pending(async () => {
        const found = await this.api.get<Auditor[] | null>('getAuditorList');
        if (!found.ok) return found;
        return success((found.data ?? []).filter(({ user_name }) => (user_name ?? '').includes(searchKey)));
      }),
  });

  override renderRow = ({ user_id, user_name }: Auditor) => {
    const { fuVerifyRole, callback } = this.params;
    const isChosen = String(user_id) === String(fuVerifyRole.fu_auditor_id);
    const choose = () => {
      callback(isChosen ? {} : { fu_auditor: user_name, fu_auditor_id: user_id });
      this.back();
    };
    return (
      <Touch role="radio" aria-checked={isChosen} onPress={choose} style={styles.row}>
        <Tick isOn={isChosen} />
        <Text style={text.body}>{user_name}</Text>
      </Touch>
    );
  };
}

const styles = StyleSheet.create({
  row: {
    ...basestyle.card,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 48,
    marginBottom: 10,
    paddingHorizontal: 12,
  },
});
