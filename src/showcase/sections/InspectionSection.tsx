import { demoOrigin } from '@/base/demoOrigin';
import { nav } from '@/base/nav/nav';
import { Press } from '../Example';

const urls = { getFjDetail: `${demoOrigin}/demo/cooperation/getFjDetail` };

/** An inspected project, which no other screen opens. Needs a login. */
export default function InspectionSection() {
  return ['我的飞检', '未飞检', '已飞检'].map((state) => (
    <Press
      key={state}
      text={state}
      onPress={() => nav.push('fjDetail', { id: 'f1', projectName: '滨江花园三期', state, urls })}
    />
  ));
}
