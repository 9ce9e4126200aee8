import { act, screen, waitFor } from '@testing-library/react';
import { createRef } from 'react';
import { Text } from 'react-native';
import { turnTo } from '@/base/platform/orientation';
import { refuse } from '../../../backend/service';
import { addScreens, pressBack, see, seeNot, startApp, tap } from '../../../tests/app';
import { backend, callsTo } from '../../../tests/backend';
import { TabPages } from '../tabs/TabPages';
import { Screen } from './Screen';

jest.mock('@/base/platform/orientation', () => ({
  getOrientation: async () => 'LANDSCAPE',
  onOrientation: () => () => {},
  turnTo: jest.fn(),
}));

declare module '@/base/nav/routes' {
  interface Routes {
    colours: {};
    shop: {};
  }
}

const seen: string[] = [];

class Colour extends Screen<{ name: string; count: number }> {
  protected override shown = (byTab: boolean) =>
    void seen.push(`${this.params.name}${byTab ? ' by tab' : ''}`);
  protected override covered = () => void seen.push(`not ${this.params.name}`);
  protected override paramsChanged = ({ count }: { count: number }) =>
    void seen.push(`${this.params.name} ${count}>${this.params.count}`);
  protected override backPressed() {
    seen.push(`back in ${this.params.name}`);
    return this.params.name === 'blue';
  }
  protected override renderContent = () => <Text>{`a ${this.params.name} page`}</Text>;
}

class Colours extends Screen<{}, { count: number }> {
  override state = { count: 1 };
  private readonly blue = createRef<Colour>();

  protected override renderContent() {
    const { count } = this.state;
    return (
      <>
        <Text onPress={() => this.setState({ count: count + 1 })}>more</Text>
        <Text onPress={() => seen.push(String(this.blue.current?.params.name))}>which</Text>
        <TabPages
          pages={[
            { title: 'red', render: () => this.renderPart(Colour, { name: 'red', count }) },
            { title: 'blue', render: () => this.renderPart(Colour, { name: 'blue', count }, this.blue) },
          ]}
        />
      </>
    );
  }
}

/** It is opened from outside, with the address of its token alone. */
class Shop extends Screen {
  protected override backend = 'order' as const;
  protected override readonly entry = this.enters({
    tokenUrl: 'http://localhost/demo/order/token',
    table: ({ k8s_order_route }) => String(k8s_order_route),
  });
  private readonly cart = this.loads(() => this.api.get('cart_getShopCart', { page: 1, pageSize: 10 }));
  protected override renderContent = () => this.renderLoadable(this.cart, () => <Text>the cart</Text>);
}

addScreens({ colours: Colours, shop: Shop });

test('a phone that was turned for a table stands upright again when its screen is left', async () => {
  await startApp({ at: 'showcase', params: { section: 'ScrollTable' } });
  await see('ScrollTable');
  // The start of the app turns it as well.
  jest.mocked(turnTo).mockClear();
  await pressBack();
  await waitFor(() => expect(turnTo).toHaveBeenCalledWith('PORTRAIT'));
});

test('only the chosen tab is in front and gets the back key; each page hears of new parameters', async () => {
  await startApp({ at: 'colours' });
  await see('a red page');
  const steps = async (step: () => Promise<void>) => {
    seen.length = 0;
    await step();
    return [...seen];
  };
  expect(await steps(() => tap('blue'))).toEqual(['not red', 'blue by tab']);
  expect(await steps(() => tap('more'))).toEqual(['red 1>2', 'blue 1>2']);
  expect(await steps(() => tap('which'))).toEqual(['blue']);
  expect(await steps(pressBack)).toEqual(['back in blue']);
  await tap('red');
  expect(await steps(pressBack)).toEqual(expect.arrayContaining(['back in red']));
  await seeNot('a red page');
});

test('a screen begins once its token and its endpoint table are there, and can try again', async () => {
  backend.faults.answer('/order/routes', refuse('系统维护中'));
  await startApp({ as: 'u1', at: 'shop' });
  await see('系统维护中');
  expect(callsTo('cart_getShopCart')).toEqual([]);
  await act(async () => screen.getByText('点击刷新').click());
  await see('the cart');
});
