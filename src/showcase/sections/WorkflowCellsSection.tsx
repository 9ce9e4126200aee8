import { useState } from 'react';
import { demoOrigin } from '@/base/demoOrigin';
import { Toast } from '@/ui/Toast';
import { BottomEditView } from '@/workflow/parts';
import { Example, Press } from '../Example';

const ways = ['电汇', '信用证', '货到付款', '预付三成，余款见提单付清'];
const customers = ways.map((text, id) => ({ id, text }));

export default function WorkflowCellsSection() {
  const [edit, setEdit] = useState(false);
  const [values, setValues] = useState<Record<string, string>>({ remark: '请按时送达', isChecked: '是' });
  const cell = (label: string, title?: string) => ({
    label,
    title,
    edit,
    value: values[label],
    onChangeText: (text: string) => setValues((old) => ({ ...old, [label]: text })),
    onSelect: (option: string | { text: string }) => {
      Toast.show(JSON.stringify(option));
      setValues((old) => ({ ...old, [label]: typeof option === 'string' ? option : option.text }));
    },
  });
  return (
    <Example title="BottomEditView">
      <Press text={edit ? '完成' : '编辑'} onPress={() => setEdit(!edit)} />
      <BottomEditView {...cell('remark', '备注')} showType="textinput" />
      <BottomEditView {...cell('fixed', '不可修改')} value="已锁定" disabled showType="textinput" />
      <BottomEditView {...cell('isChecked', '是否核对')} showType="radio" />
      <BottomEditView {...cell('isSalePriceCorrect', '销售价格是否正确')} showType="radio" noColon />
      <BottomEditView {...cell('way', '付款方式')} showType="select" data={ways} />
      <BottomEditView {...cell('customer', '客户')} showType="select" data={customers} />
      <BottomEditView
        {...cell('applicant', '申请人')}
        showType="select"
        searchUrl={`${demoOrigin}/demo/workflow/api/user/applicants`}
      />
      <BottomEditView {...cell('none', '没有选项')} showType="select" />
      <BottomEditView {...cell('remark')} />
    </Example>
  );
}
