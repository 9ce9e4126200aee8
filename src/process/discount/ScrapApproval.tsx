import type { ReactNode } from 'react';
import { View } from 'react-native';
import {
  ApprovalWithHistory,
  cardStyles,
  DetailItemView,
  FormItemType,
  type FormItem,
} from '@/workflow/parts';
import type { ScrapApplication } from './scrap';

/** What somebody decides on goods to be scrapped, which stand above it. */
export abstract class ScrapApproval<Form extends ScrapApplication> extends ApprovalWithHistory<Form> {
  protected override readonly postsForm = true;

  /** What is applied for, below its number. */
  protected abstract renderGoods(form: Form): ReactNode;

  /** The rules of other approvals, such as those for transports, don't hold here. */
  protected override buildEvent(item: FormItem<Form>, _form: Form, _inListBox = false) {
    if (item.title !== '抄送人') return;
    item.type = FormItemType.searchMultiSelect;
    item.url = this.currentNode.ccUserExternalUrl;
  }

  protected override renderTopData() {
    const form = this.rowData.form ?? ({} as Form);
    return (
      <View style={cardStyles.card}>
        {form.billNo && <DetailItemView title="流水号" value={form.billNo} />}
        {this.renderGoods(form)}
      </View>
    );
  }
}
