import {
  StyleSheet,
  Text,
  TextInput,
  View,
  type StyleProp,
  type TextInputProps,
  type ViewStyle,
} from 'react-native';
import { screenWidth, Size } from '@/base/constStr';
import { optionText, type Option } from '@/kit/options';
import { colours } from '../colours';
import { IconFont } from '../IconFont';
import { ClearMark } from '../marks/ClearMark';
import { Touch } from '../press/Touch';
import { text } from '../text';
import { MenuTriggerView } from './MenuTriggerView';

interface DropSearchBarProps extends Omit<TextInputProps, 'style'> {
  dropDownData?: Option[] | null;
  /** Called with a chosen status and its text. Without it there are no statuses to choose from. */
  onSelect?(status: any, text: string): void;
  currentSel?: Option | null;
  label?: string;
  /** Stands for the status as long as there is none. With it the menu is there even without a status. */
  unchosen?: string;
  /** Stands in place of the menu where nothing can be chosen. */
  fixed?: string;
  /** The menu opens, such as to load what it lacks. */
  onMenu?(): void;
  onSearchPress?(): void;
  style?: StyleProp<ViewStyle>;
}

/** The search row at the top of a list: a status, a keyword, a search mark. */
export const DropSearchBar = ({
  dropDownData,
  onSelect,
  currentSel,
  label = 'name',
  unchosen,
  fixed,
  onMenu,
  onSearchPress,
  style,
  ...inputProps
}: DropSearchBarProps) => {
  const status = optionText(currentSel, { label }) || unchosen || '全部状态';
  return (
    <View style={[styles.row, style]}>
      {onSelect && Boolean(dropDownData?.length || unchosen) && (
        <MenuTriggerView
          data={dropDownData}
          label={label}
          currentValue={status}
          onSelect={onSelect}
          onPress={onMenu}
          ContextMenuStyle={styles.menu}
          // As high as its options, or as a few words in their place.
          minHeight={dropDownData?.length ? 0 : 60}
          style={styles.status}
        >
          <Text numberOfLines={1} style={styles.statusText}>
            {status}
          </Text>
          <IconFont name="sanjiaoxingxia" size={Size(10)} color={colours.faint} />
        </MenuTriggerView>
      )}
      {fixed && (
        <View style={styles.status}>
          <Text style={[styles.statusText, styles.fixed]}>{fixed}</Text>
        </View>
      )}
      <TextInput
        placeholder="搜索关键字 ..."
        placeholderTextColor={colours.hint}
        underlineColorAndroid="transparent"
        returnKeyType="search"
        {...inputProps}
        style={styles.input}
      />
      <ClearMark value={inputProps.value ?? ''} onPress={() => inputProps.onChangeText?.('')} />
      <Touch onPress={() => onSearchPress?.()} style={styles.search} aria-label="搜索">
        <IconFont name="sousuo2" size={Size(18)} color={colours.blue} />
      </Touch>
    </View>
  );
};

const rule = { borderColor: colours.rule };

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 40,
    marginBottom: 1,
    backgroundColor: colours.white,
  },
  status: {
    ...rule,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    height: 40,
    paddingHorizontal: 10,
    borderRightWidth: 1,
  },
  statusText: { ...text.value, maxWidth: 0.3 * screenWidth },
  fixed: { color: colours.faint },
  menu: { width: 120 },
  input: { flex: 1, minWidth: 0, height: 40, paddingHorizontal: 10, paddingVertical: 0, fontSize: Size(13) },
  search: {
    ...rule,
    width: 48,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderLeftWidth: 1,
  },
});
