import { createRef } from 'react';
import { StyleSheet, Text, TextInput, View } from 'react-native';
import { screenWidth, Size } from '@/base/constStr';
import type { Urls } from '@/base/records';
import type { Values } from '@/base/net/address';
import { tokenInQuery } from '@/kit/Api';
import { colours } from '@/ui/colours';
import { Holder } from '@/ui/Holder';
import { IconFont } from '@/ui/IconFont';
import { requiredMark } from '@/ui/marks/requiredMark';
import { MenuTriggerView } from '@/ui/popups/MenuTriggerView';
import { Touch } from '@/ui/press/Touch';
import { ASListRow } from '@/ui/rows/ASListRow';
import { text } from '@/ui/text';

interface SpecPickerProps {
  urls?: Urls;
  title: string;
  value?: string;
  /** The project whose contract lists the sizes. */
  projectNumber: string;
  required: boolean;
  onChange(size: string): void;
}

interface SpecPickerState {
  /** The size to go back to, while the user types one that the contract does not have. */
  before?: string;
  /** The contract has so few sizes that all of them are here. */
  hasAll?: boolean;
}

const pageSize = 20;

/** A size of the project's contract or, after a warning, another one. */
export class ConsJournalSpecPicker extends Holder<SpecPickerProps, SpecPickerState> {
  override state: SpecPickerState = {};
  protected override backend = 'project' as const;
  private readonly menu = createRef<MenuTriggerView>();

  private request = (endpoint: string, { page, searchkey, projectNumber }: Values) => {
    const values = { page, pagesize: pageSize, searchkey, projectNumber };
    const request = this.api.get<{ total?: number | string } | null>(endpoint, values, tokenInQuery);
    void request.then((reply) => {
      if (reply.ok && !searchkey) this.setState({ hasAll: Number(reply.data?.total) <= pageSize });
    });
    return request;
  };

  private typeAnother = async () => {
    this.menu.current?.close();
    const title = '提示';
    if (await this.ask({ title, text: '非合同内产品，请谨慎录入！', ok: '确定', cancel: '关闭' })) {
      this.setState({ before: this.props.value ?? '' });
    }
  };

  private confirm = () => {
    if (!this.props.value) return this.tell('请输入规格');
    this.setState({ before: undefined });
  };

  private cancel = () => {
    this.props.onChange(this.state.before ?? '');
    this.setState({ before: undefined });
  };

  private renderStar = () => this.props.required && requiredMark();

  private renderTyping() {
    return (
      <ASListRow title={this.props.title} subTitle={this.renderStar}>
        <View style={styles.typing}>
          <TextInput
            autoFocus
            value={this.props.value}
            onChangeText={(typed) => this.props.onChange(typed.trim())}
            onSubmitEditing={this.confirm}
            maxLength={50}
            placeholder="请输入规格..."
            placeholderTextColor={colours.hint}
            style={styles.input}
          />
          <Touch onPress={this.cancel} style={styles.button}>
            <Text style={text.label}>取消</Text>
          </Touch>
          <Touch onPress={this.confirm} style={styles.button}>
            <Text style={styles.confirm}>确定</Text>
          </Touch>
        </View>
      </ASListRow>
    );
  }

  override render() {
    const { title, value, projectNumber, onChange } = this.props;
    if (this.state.before !== undefined) return this.renderTyping();
    return (
      <View>
        <MenuTriggerView
          ref={this.menu}
          url="getSpecifications"
          request={this.request}
          requestParams={{ projectNumber }}
          searchKeyName="searchkey"
          localFilter={this.state.hasAll}
          placeholderSearch="搜索规格..."
          closeClearFilter
          label="name"
          valueLabel="name"
          currentValue={value}
          disabled={!projectNumber}
          onDisabledPress={() => this.tell('请先选择项目序号')}
          onSelect={({ name }) => onChange(name)}
          listHeader={
            <Touch onPress={this.typeAnother} style={styles.another}>
              <IconFont name="plus-circle" size={Size(16)} color={colours.blue} />
              <Text style={styles.confirm}>其他规格</Text>
            </Touch>
          }
          ContextMenuStyle={{ marginLeft: 10, width: screenWidth - 20 }}
        >
          <ASListRow
            title={title}
            subTitle={this.renderStar}
            content={value}
            placeholder={`请选择${title}`}
            isHasRightIcon={!value}
          />
        </MenuTriggerView>
        {value ? (
          <Touch aria-label="清除规格" onPress={() => onChange('')} style={styles.clear}>
            <IconFont name="close-circle-fill" size={Size(16)} color={colours.faint} />
          </Touch>
        ) : null}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  // In the place of the arrow.
  clear: {
    position: 'absolute',
    right: 0,
    width: 40,
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
  },
  another: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 40, paddingHorizontal: 14 },
  typing: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  input: { ...text.input, flex: 1, minWidth: 0, height: 40, paddingVertical: 0, textAlign: 'right' },
  button: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 10 },
  confirm: { ...text.body, color: colours.link },
});
