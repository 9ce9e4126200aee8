import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { Size } from '@/base/constStr';
import { AppColor } from '@/base/theme';
import { Api } from '@/kit/Api';
import { ensureToken } from '@/kit/enterBackend';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { LoadingOverlay } from '@/ui/LoadingOverlay';
import { Sheet, SheetHeader } from '@/ui/pickers/Sheet';
import { Touch } from '@/ui/press/Touch';
import { SubmitButton } from '@/ui/SubmitButton';
import { text } from '@/ui/text';
import { ToastView } from '@/ui/Toast';
import type { CustomerAccount } from './ApplyMenu';

const usualWishes = ['我想看价格', '我想看产品', '我想联系销售专员'];

const api = new Api('customer');

async function apply({ tokenUrl = '', applyUrl = '' }: CustomerAccount, checkType: string) {
  const entry = await ensureToken('customer', { tokenUrl });
  return entry.ok ? api.post(applyUrl, { checkType }) : entry;
}

interface ApplySheetProps {
  customerAccount: CustomerAccount;
  visible: boolean;
  onClose(): void;
  onApplied(): void;
}

/** The application for a customer account. */
export function ApplySheet({ customerAccount, visible, onClose, onApplied }: ApplySheetProps) {
  const { showData } = customerAccount;
  const wishes = Array.isArray(showData) ? showData : usualWishes;
  const [wish, setWish] = useState<string>();
  const [isMissing, setMissing] = useState(false);
  const [isSending, setSending] = useState(false);
  const toast = useRef<ToastView>(null);

  const choose = (text: string) => {
    setWish(text);
    setMissing(false);
  };

  const submit = async () => {
    if (!wish) return setMissing(true);
    setSending(true);
    const reply = await apply(customerAccount, wish);
    setSending(false);
    if (reply.ok) onApplied();
    else toast.current?._show(reply.text);
  };

  return (
    // While the application is on its way the sheet stays: it tells how that ends.
    <Sheet visible={visible} onClose={() => !isSending && onClose()} share={0.4} minHeight={330}>
      <SheetHeader title="申请客户账户" />
      <Text style={styles.question}>是否确认申请客户账户?</Text>
      <Text style={styles.prompt}>
        请选择要查看的数据类型
        {isMissing && <Text style={styles.required}>{'\u2003必选'}</Text>}
      </Text>
      <ScrollView style={styles.wishes}>
        {wishes.map((text) => (
          <Touch
            key={text}
            onPress={() => choose(text)}
            role="radio"
            aria-checked={text === wish}
            style={styles.wish}
          >
            <IconFont
              name={text === wish ? 'choosed' : 'choose'}
              size={Size(18)}
              color={text === wish ? AppColor : colours.faint}
            />
            <Text style={styles.text}>{text}</Text>
          </Touch>
        ))}
      </ScrollView>
      <SubmitButton text="立即申请" onPress={submit} style={styles.button} />
      <Touch onPress={onClose} style={styles.cancel}>
        <Text style={styles.cancelText}>取消</Text>
      </Touch>
      <LoadingOverlay loading={isSending} />
      <ToastView ref={toast} />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  question: { ...text.body, marginTop: 12, textAlign: 'center' },
  prompt: { ...text.label, marginTop: 10, paddingHorizontal: 16 },
  required: { color: colours.red },
  wishes: { flex: 1 },
  wish: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 40, paddingHorizontal: 16 },
  text: { ...text.body, flex: 1 },
  button: { marginTop: 6 },
  cancel: { height: 44, alignItems: 'center', justifyContent: 'center' },
  cancelText: { ...text.body, color: colours.label },
});
