import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text, View } from 'react-native';
import { basestyle } from '@/ui/basestyle';
import { WindowInsets } from '@/ui/WindowInsets';

jest.mock('react-native-safe-area-context', () => ({
  ...jest.requireActual('react-native-safe-area-context'),
  initialWindowMetrics: null,
}));

test("what stands at the foot keeps clear of the phone's keys, also where the script is quicker than the window", async () => {
  const Foot = () => (
    <View style={basestyle.bottomPadding0}>
      <Text>提交</Text>
    </View>
  );
  const tree = await render(
    <WindowInsets>
      <Foot />
    </WindowInsets>,
  );
  expect(screen.queryByText('提交')).toBeNull();
  const metrics = {
    frame: { x: 0, y: 0, width: 360, height: 780 },
    insets: { top: 24, right: 0, bottom: 48, left: 0 },
  };
  await fireEvent(tree.root!, 'insetsChange', { nativeEvent: metrics });
  expect(screen.getByText('提交').parent!.props.style).toEqual({ paddingBottom: 48 });
});
