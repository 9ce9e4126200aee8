import { Toast } from '@/ui/Toast';
import { Example, Press } from '../Example';

export default function ToastSection() {
  return (
    <Example title="Toast">
      <Press text="show" onPress={() => Toast.show('保存成功')} />
      <Press text="show bottom" onPress={() => Toast.show('请选择日期', 'bottom')} />
      <Press text="showLong" onPress={() => Toast.showLong('无权限访问该模块，请联系管理员')} />
    </Example>
  );
}
