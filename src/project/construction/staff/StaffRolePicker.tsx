import { ScrollView, StyleSheet, Text, View } from 'react-native';
import type { Urls } from '@/base/records';
import { Choice } from '@/kit/Choice';
import { listOf } from '@/kit/listOf';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { IconFont } from '@/ui/IconFont';
import { Chip, chipStyles } from '@/ui/pickers/Chip';
import { Touch } from '@/ui/press/Touch';
import { Screen } from '@/ui/screen/Screen';
import { text } from '@/ui/text';
import type { Listing, StaffPerson, StaffRole } from './staff';

export interface StaffRolePickerParams {
  urls: Urls;
  pjId: number | string;
  /** The job numbers of those who work on the project already. */
  defauSelGh?: string[];
  /** The staff has changed. */
  reBack?(): void;
}

const marks = {
  all: { name: 'check-square-fill', color: colours.blue, checked: true },
  some: { name: 'check-square-fill', color: '#FF9558', checked: 'mixed' },
  none: { name: 'border', color: '#999', checked: false },
} as const;

/** Chooses the people of a project, role by role. Who has several roles is chosen for each of them. */
export class StaffRolePicker extends Screen<StaffRolePickerParams> {
  override title = '人员配置';
  protected override backend = 'project' as const;
  protected override entry = this.loads<StaffRole[] | null>(() =>
    this.api.get('RoleUserUrl', { projectid: this.params.pjId }),
  );
  private readonly chosen = this.uses(new Choice<Listing>(({ role, person }) => `${role}/${person.gonghao}`));
  private readonly unfolded = new Set<number>();
  /** Nobody has answered what was sent: whom the project has by now isn't known. */
  private mayHaveChanged = false;

  protected override opened() {
    const before = this.params.defauSelGh ?? [];
    for (const one of this.everybody) {
      if (before.includes(String(one.person.gonghao))) this.chosen.set(one, true);
    }
  }

  private listingsOf = ({ subarr }: StaffRole, role: number): Listing[] =>
    listOf(subarr).map((person) => ({ role, person }));

  private get everybody() {
    return listOf(this.entry.data).flatMap(this.listingsOf);
  }

  private submit = () => {
    const { pjId: projectid, defauSelGh, reBack } = this.params;
    const users = this.everybody
      .filter(this.chosen.has)
      .map(({ person: { gonghao, name } }): StaffPerson => ({ gonghao, name }));
    const now = new Set(users.map(({ gonghao }) => String(gonghao)));
    // Where nobody can be chosen, nobody was taken out either.
    const isSame =
      defauSelGh &&
      (!this.everybody.length ||
        (!this.mayHaveChanged &&
          now.size === new Set(defauSelGh).size &&
          defauSelGh.every((one) => now.has(one))));
    return this.run({
      check: () => isSame && '未修改任何人员信息',
      wait: '提交中',
      send: () => this.api.post('SetUserUrl', { data: { projectid, users } }),
      done: '提交成功',
      then: () => {
        reBack?.();
        this.back();
      },
      unanswered: () => {
        this.mayHaveChanged = true;
        reBack?.();
      },
    });
  };

  /** A tick shows whom it means. */
  private toggleAll(listings: Listing[], ...roles: number[]) {
    for (const role of roles) this.unfolded.add(role);
    this.chosen.toggleAll(listings);
  }

  private fold(role: number) {
    if (!this.unfolded.delete(role)) this.unfolded.add(role);
    this.redraw();
  }

  private renderMark(name: string, listings: Listing[], toggle: () => void) {
    const { chosen } = this;
    const state = listings.every(chosen.has) ? 'all' : listings.some(chosen.has) ? 'some' : 'none';
    const { checked, ...icon } = marks[state];
    return (
      <Touch role="checkbox" aria-label={name} aria-checked={checked} onPress={toggle} style={styles.mark}>
        <IconFont {...icon} size={20} />
      </Touch>
    );
  }

  private renderRole = (role: StaffRole, index: number) => {
    const listings = this.listingsOf(role, index);
    const isOpen = this.unfolded.has(index);
    return (
      <View key={index} style={styles.role}>
        <View style={basestyle.horizontal}>
          {this.renderMark(role.rolename, listings, () => this.toggleAll(listings, index))}
          <Touch aria-expanded={isOpen} onPress={() => this.fold(index)} style={styles.name}>
            <Text style={text.body}>{role.rolename}</Text>
            <IconFont name={isOpen ? 'paixushang' : 'paixuxia'} size={14} color={colours.blue} />
          </Touch>
        </View>
        {isOpen && (
          <View style={[chipStyles.chips, styles.people]}>
            {listings.map((one) => (
              <Chip
                key={one.person.gonghao}
                isTick
                text={one.person.name}
                chosen={this.chosen.has(one)}
                onPress={() => this.chosen.toggle(one)}
                activeBgColor={colours.blue}
                inactiveBgColor={colours.tint}
                inactiveTextColor={colours.label}
              />
            ))}
          </View>
        )}
      </View>
    );
  };

  protected override renderContent() {
    const roles = listOf(this.entry.data);
    const { everybody } = this;
    const toggle = () => this.toggleAll(everybody, ...roles.keys());
    return (
      <>
        <ScrollView>
          <View style={[basestyle.horizontal, styles.all]}>
            {this.renderMark('全选', everybody, toggle)}
            <Touch onPress={toggle} style={styles.everybody}>
              <Text style={text.heading}>全选</Text>
            </Touch>
          </View>
          {roles.map(this.renderRole)}
        </ScrollView>
        <CusBottomButton onClick={this.submit} />
      </>
    );
  }
}

const styles = StyleSheet.create({
  all: { marginBottom: 10, backgroundColor: colours.white },
  everybody: { flex: 1, justifyContent: 'center', height: 48 },
  role: { marginBottom: 1, backgroundColor: colours.white },
  mark: { width: 44, height: 48, alignItems: 'center', justifyContent: 'center' },
  name: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 48,
    paddingRight: 14,
  },
  people: { paddingLeft: 44, paddingRight: 12, paddingBottom: 12 },
});
