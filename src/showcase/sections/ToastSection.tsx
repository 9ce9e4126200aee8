/*
 * Fires toasts from four buttons: a short text, one placed at the bottom, one through showLong,
 * and a failure message long enough to show how wide text is laid out.
 */
import { Toast } from '@/ui/Toast';
import { Example, Press } from '../Example';

export default function ToastSection() {
  return (
    <Example title="Toast">
      <Press text="show" onPress={() => Toast.show('保存成功')} />
      <Press text="show bottom" onPress={() => Toast.show('请选择日期', 'bottom')} />
      <Press text="showLong" onPress={() => Toast.showLong('请确认已查看专卖店装修补贴方案！')} />
      <Press
        text="a long failure"
        onPress={() =>
          Toast.show('订单 ZL20240305-0012 的交货日期早于生产完成日期，请修改交货日期后重新提交')
        }
      />
    </Example>
  );
}
