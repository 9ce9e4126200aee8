import { nav } from '@/base/nav/nav';
import { Example, Press } from '../Example';

/** Two processes over the same applications. Needs a login. */
export default function ProcessesSection() {
  return (
    <Example title="WorkFlowIndex">
      <Press text="先保存，再发起" onPress={() => nav.push('forkliftIndex', {})} />
      <Press text="直接提交" onPress={() => nav.push('urgentForkliftIndex', {})} />
    </Example>
  );
}
