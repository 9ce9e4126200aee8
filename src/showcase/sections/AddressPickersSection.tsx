import { Component, createRef } from 'react';
import { AddressPicker, type Address } from '@/ui/pickers/AddressPicker';
import { RegionData } from '@/ui/pickers/regions/RegionData';
import { Example, Press } from '../Example';

const textOf = ({ province, city, area, town }: Address) =>
  [province, city, area, town].filter(Boolean).join('-');

export default class AddressPickersSection extends Component<{}, Record<'three' | 'two' | 'four', Address>> {
  override state = {
    three: { province: '广东省', city: '广州市', area: '天河区' } as Address,
    two: { province: '广东省', city: '广州市' } as Address,
    four: {} as Address,
  };
  private readonly three = createRef<AddressPicker>();
  private readonly two = createRef<AddressPicker>();
  private readonly four = createRef<AddressPicker>();

  override render() {
    const { three, two, four } = this.state;
    return (
      <>
        <Example title="AddressPicker">
          <Press
            text={`三级 ${textOf(three)}`}
            onPress={() =>
              this.three.current?.show(
                (province, city, area) => this.setState({ three: { province, city, area } }),
                three,
              )
            }
          />
        </Example>
        <Example title="menulength 2">
          <Press text={`两级 ${textOf(two)}`} onPress={() => this.two.current?.show()} />
        </Example>
        <Example title="menulength 4, RegionData">
          <Press text={`四级 ${textOf(four)}`} onPress={() => this.four.current?.show()} />
        </Example>
        <AddressPicker ref={this.three} showReset />
        <AddressPicker
          ref={this.two}
          menulength={2}
          defaultValue={two}
          onSelected={(province, city) => this.setState({ two: { province, city } })}
        />
        <AddressPicker
          ref={this.four}
          menulength={4}
          proData={RegionData}
          showOKbtn
          defaultValue={four}
          onSelected={(province, city, area, town) => this.setState({ four: { province, city, area, town } })}
        />
      </>
    );
  }
}
