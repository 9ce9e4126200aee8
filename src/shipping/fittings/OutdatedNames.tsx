import { Text } from 'react-native';
import { text } from '@/ui/text';

interface OutdatedNamesProps {
  types: string[];
  uses: string[];
}

/** Names the categories and uses of fittings that are no longer offered. */
export const OutdatedNames = ({ types, uses }: OutdatedNamesProps) => (
  <Text style={[text.body, { textAlign: 'center' }]}>
    <Names title="配件" names={types} />
    <Names title="用途" names={uses} />
    请修改后再提交！
  </Text>
);

const Names = ({ title, names }: { title: string; names: string[] }) =>
  names.length > 0 && (
    <>
      {title}:"<Text style={{ color: '#C49F9F' }}>{names.join('，')}</Text>"已匹配失效{'\n'}
    </>
  );
