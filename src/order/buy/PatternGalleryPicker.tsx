import { Component, createRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { ImageViewer } from '@/ui/media/ImageViewer';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import type { AttributeValue } from '../config/records';

type Choose = (value: AttributeValue, position: number) => void;

/** The pictures of an attribute's values over the whole screen, each to be chosen there. Opened by reference. */
export class PatternGalleryPicker extends Component<{}, { values: AttributeValue[]; selected: number }> {
  override state = { values: [] as AttributeValue[], selected: -1 };
  private readonly viewer = createRef<ImageViewer>();
  private callback?: Choose;

  /** `name`: that of the value chosen so far. */
  showModal = (
    _kind: unknown,
    values: AttributeValue[] = [],
    position = 0,
    name?: string,
    callback?: Choose,
  ) => {
    this.callback = callback;
    this.setState({
      values,
      selected: name ? values.findIndex(({ attri_name }) => attri_name === name) : -1,
    });
    this.viewer.current?.open(values, position);
  };

  closeModal = () => this.viewer.current?.close();

  private choose = (position: number) => {
    this.closeModal();
    this.callback?.(this.state.values[position]!, position);
  };

  override render() {
    const { values, selected } = this.state;
    return (
      <ImageViewer
        ref={this.viewer}
        label="picture_url"
        defaultImg="door_nodata_height"
        renderOther={(_, position) => (
          <View style={styles.top}>
            <Text numberOfLines={2} style={styles.name}>
              {values[position]?.attri_name}
            </Text>
          </View>
        )}
        renderBottom={(_, position) => (
          <Touch style={styles.choose} onPress={() => this.choose(position)}>
            <IconFont
              name={position === selected ? 'queding' : 'xuankuang'}
              size={Size(18)}
              color={position === selected ? colours.blue : colours.white}
            />
            <Text style={styles.text}>选择</Text>
          </Touch>
        )}
      />
    );
  }
}

const styles = StyleSheet.create({
  top: { position: 'absolute', top: 95, left: 24, right: 24, alignItems: 'center', pointerEvents: 'none' },
  name: { ...text.body, color: colours.white, textAlign: 'center' },
  choose: {
    alignSelf: 'flex-end',
    flexDirection: 'row',
    gap: 6,
    alignItems: 'center',
    minHeight: 44,
    paddingHorizontal: 12,
  },
  text: { ...text.body, color: colours.white },
});
