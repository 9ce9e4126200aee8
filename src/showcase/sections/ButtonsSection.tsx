import { useState } from 'react';
import { Text, View } from 'react-native';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { RoundButton } from '@/ui/press/RoundButton';
import { RowButton } from '@/ui/press/RowButton';
import { SubmitButton } from '@/ui/SubmitButton';
import { Toast } from '@/ui/Toast';
import { Example } from '../Example';

export default function ButtonsSection() {
  const [sent, setSent] = useState(0);
  const send = () => setSent(sent + 1);
  return (
    <>
      <Example title="SubmitButton">
        <SubmitButton onClick={send} />
        <SubmitButton
          text="500 ms"
          delayPressOut={500}
          onPressOut={() => Toast.show('已提交')}
          style={{ marginTop: 8 }}
        />
        <SubmitButton
          text="disabled"
          disabled
          onClick={send}
          style={{ marginTop: 8, backgroundColor: '#ccc' }}
        />
      </Example>
      <Example title="CusBottomButton">
        <CusBottomButton text="提交" onClick={send} />
        <CusBottomButton text="保存并提交审核" onClick={send} />
      </Example>
      <Example title="RowButton">
        <View style={[basestyle.horizontal, { gap: 8 }]}>
          <RowButton text="删除" onPress={send} />
          <RowButton text="撤回" color={colours.orange} onPress={send} />
          <RowButton filled text="审核" onPress={send} />
        </View>
      </Example>
      <Example title="RoundButton">
        <View style={{ height: 90 }}>
          <RoundButton icon="geren" label="我的报名" onPress={send} />
        </View>
      </Example>
      <Text style={{ padding: 12 }}>已发送 {sent} 次</Text>
    </>
  );
}
