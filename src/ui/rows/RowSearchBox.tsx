import { Component } from 'react';
import {
  Keyboard,
  StyleSheet,
  TextInput,
  View,
  type StyleProp,
  type TextInputProps,
  type ViewStyle,
} from 'react-native';
import { Size } from '@/base/constStr';
import { colours } from '../colours';
import { IconFont } from '../IconFont';
import { Touch } from '../press/Touch';

export interface SearchResult {
  key: string;
  /** False where an emptied box ends the search. */
  isDoSearch: boolean;
}

interface RowSearchBoxProps extends Omit<TextInputProps, 'style'> {
  /** What the box starts with. */
  searchKey?: string;
  isDoSearch?: boolean;
  doSearch(result: SearchResult): void;
  style?: StyleProp<ViewStyle>;
}

/** A search box that tells when a search is wanted, and when it has ended. */
export class RowSearchBox extends Component<RowSearchBoxProps> {
  private key = this.props.searchKey?.trim() ?? '';
  private isDoSearch = Boolean(this.props.isDoSearch);

  private typed = (text: string) => {
    this.key = text.trim();
    if (!this.key && this.isDoSearch) this.tell(false);
  };

  private search = () => {
    Keyboard.dismiss();
    this.tell(true);
  };

  private tell(isDoSearch: boolean) {
    // A search for nothing is none that an emptied box could end.
    this.isDoSearch = Boolean(this.key);
    this.props.doSearch({ key: this.key, isDoSearch });
  }

  override render() {
    const { searchKey, isDoSearch, doSearch, style, ...input } = this.props;
    return (
      <View style={[styles.box, style]}>
        <TextInput
          placeholder="搜索关键字 ..."
          placeholderTextColor={colours.hint}
          underlineColorAndroid="transparent"
          returnKeyType="search"
          {...input}
          defaultValue={searchKey}
          onChangeText={this.typed}
          onSubmitEditing={this.search}
          style={styles.input}
        />
        <View style={styles.divider} />
        <Touch onPress={this.search} hitSlop={12} aria-label="搜索">
          <IconFont name="search1" color={colours.blue} size={Size(18)} />
        </Touch>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: 15,
    marginBottom: 5,
    paddingRight: 10,
    borderRadius: 5,
    backgroundColor: '#F6F8FA',
  },
  // The whole height of the box takes a tap.
  input: {
    flex: 1,
    minWidth: 0,
    paddingLeft: 10,
    paddingRight: 0,
    paddingVertical: 8,
    color: 'black',
    fontSize: Size(13),
  },
  divider: { width: 1, height: Size(16), marginHorizontal: 10, backgroundColor: '#cdcdcd' },
});
