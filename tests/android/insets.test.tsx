import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { wrapKeyboardAvoiding } from '@/app/root/keyboardAvoiding';
import { screenHeight } from '@/base/constStr';
import { basestyle } from '@/ui/basestyle';
import { ScrollTable } from '@/ui/table/ScrollTable';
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

test("on its side a screen ends where the phone's keys begin, and a table fills what is left", async () => {
  const table = createRef<ScrollTable>();
  const header = [{ headerName: '金额', field: 'money' }];
  const Page = wrapKeyboardAvoiding(() => <ScrollTable ref={table} header={header} data={[]} />, 'page');
  const tree = await render(
    <WindowInsets>
      <Page />
    </WindowInsets>,
  );
  const metrics = {
    frame: { x: 0, y: 0, width: 780, height: 360 },
    insets: { top: 24, right: 48, bottom: 0, left: 30 },
  };
  await fireEvent(tree.root!, 'insetsChange', { nativeEvent: metrics });
  await act(async () => table.current!.onOrienPress('LANDSCAPE'));
  const page = tree.root!.children[0] as typeof tree.root;
  expect(StyleSheet.flatten(page!.props.style)).toMatchObject({ paddingLeft: 30, paddingRight: 48 });
  // Without the line at its edge.
  expect(table.current!.getRowWidth('money')).toBe(screenHeight - 30 - 48 - 1);
});
