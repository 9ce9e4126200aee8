import { LinearGradient } from 'expo-linear-gradient';
import { useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { afterLogin } from '@/base/nav/loginGuard';
import { nav } from '@/base/nav/nav';
import type { HomeMainData } from '@/base/records';
import { isNewYear } from '@/base/theme';
import { colours } from '@/ui/colours';
import { DialogModal } from '@/ui/overlay/DialogModal';
import { Picture } from '@/ui/pictures/Picture';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { ApplySheet } from './ApplySheet';

export type CustomerAccount = NonNullable<HomeMainData['customerAccount']>;

const ApplyFace = () =>
  isNewYear ? (
    <Picture name="home_business_apply" size={56} />
  ) : (
    <LinearGradient colors={['#6FB0FF', '#348BFF']} style={styles.disc}>
      <Text style={styles.apply}>申请</Text>
    </LinearGradient>
  );

/** Over the home: what a user without a customer account can do for one, and whom one with it can ask. */
export function ApplyMenu({ customerAccount }: { customerAccount: CustomerAccount }) {
  const { businessManagerUrl, tokenUrl, canApply } = customerAccount;
  const [open, setOpen] = useState(false);
  const dialog = useRef<DialogModal>(null);

  const applied = () => {
    setOpen(false);
    // The phone shows no second window while the first one still slides away.
    setTimeout(
      () =>
        dialog.current?.tip({
          content: '申请客户账户提交成功',
          contentTextStyle: styles.applied,
          btn: { text: '确定', style: styles.white, bgstyle: styles.blue },
        }),
      500,
    );
  };

  return (
    <>
      <View style={styles.buttons}>
        {canApply && (
          <Touch onPress={() => setOpen(true)} aria-label="申请客户账户" style={styles.round}>
            <ApplyFace />
          </Touch>
        )}
        {businessManagerUrl ? (
          <Touch
            onPress={() =>
              afterLogin(() => nav.push('HandlerManagerList', { tokenUrl, url: businessManagerUrl }))
            }
            aria-label="业务经理"
          >
            <Picture name={isNewYear ? 'home_business_newyear' : 'home_business'} width={45} height={50} />
          </Touch>
        ) : null}
      </View>
      {canApply && (
        <ApplySheet
          customerAccount={customerAccount}
          visible={open}
          onClose={() => setOpen(false)}
          onApplied={applied}
        />
      )}
      <DialogModal ref={dialog} isOverlayClickClose={false} />
    </>
  );
}

const styles = StyleSheet.create({
  buttons: {
    position: 'absolute',
    right: 10,
    bottom: 50,
    alignItems: 'center',
    gap: 10,
    pointerEvents: 'box-none',
  },
  round: { borderRadius: 28, boxShadow: '0 3px 10px rgba(40, 49, 78, 0.25)' },
  disc: { width: 56, height: 56, alignItems: 'center', justifyContent: 'center', borderRadius: 28 },
  apply: { ...text.heading, color: colours.white },
  applied: { fontSize: Size(18) },
  white: { color: colours.white },
  blue: { backgroundColor: colours.blue },
});
