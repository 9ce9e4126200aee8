/*
 * Lays out the shared styles for checking by eye. The text styles and the colours are listed from
 * their own objects, so a new entry appears by itself. The styles of basestyle are put together by
 * hand into small mock-ups, a search bar, a form, a status card, whose titles name most of the
 * styles at work; a new one has to be added here. There is no state, and neither the icons nor the
 * buttons react.
 */
import { StyleSheet, Text, TextInput, View } from 'react-native';
import { AppColor } from '@/base/theme';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { Fields, type Field } from '@/ui/Fields';
import { IconFont } from '@/ui/IconFont';
import { text } from '@/ui/text';
import { Example } from '../Example';

/**
 * One case for each kind of value: a short text, a number, an address too long for one line, an
 * empty text and an element with a style of its own. The same list goes into both layouts, so one
 * column and two can be compared case by case. A label width is given for one column only.
 */
const fields: Field[] = [
  ['客户', '杭州余杭旗舰店'],
  ['数量', 12],
  ['收货地址', '浙江省金华市永康市经济开发区九龙北路1号永康门业专卖店（二店）'],
  ['备注', ''],
  ['预算价', <Text style={text.price}>￥1,280.50</Text>],
];

const white = { backgroundColor: colours.white };
/**
 * Takes the link colour, not the entry of colours called blue. It stands after font12 in the style
 * arrays, where a later entry wins over an earlier one, so the colour holds whatever font12 sets.
 */
const blue = { color: colours.link };

export default function StylesSection() {
  // For names other than tag the second style is false, which React Native skips in a style array.
  // Each value of colours is used as a background, so an entry that is not a colour would leave
  // its patch without one. The first search bar draws its icons in white and so needs the AppColor
  // behind it; the second has no background and draws its icon in AppColor instead.
  return (
    <>
      <Example title="text">
        <View style={styles.sheet}>
          {Object.entries(text).map(([name, style]) => (
            <Text key={name} style={[style, name === 'tag' && styles.tag]}>
              {name}　钢质防盗门 ￥1,280.50
            </Text>
          ))}
        </View>
      </Example>
      <Example title="colours">
        <View style={styles.colours}>
          {Object.entries(colours).map(([name, color]) => (
            <View key={name} style={styles.colour}>
              <View style={[styles.patch, { backgroundColor: color }]} />
              <Text style={text.note}>{name}</Text>
            </View>
          ))}
        </View>
      </Example>
      <Example title="Fields: in one column, in two">
        <View style={styles.sheet}>
          <Fields labelWidth={70} fields={fields} />
          <Fields columns={2} fields={fields} />
        </View>
      </Example>
      <Example title="navbarView, searchView, searchInput, searchBtn">
        <View style={[basestyle.navbarView, { backgroundColor: AppColor }]}>
          <View style={basestyle.searchBtn}>
            <IconFont name="return" color={colours.white} size={20} />
          </View>
          <View style={basestyle.searchView}>
            <TextInput style={basestyle.searchInput} placeholder="输入搜索条件" />
          </View>
          <View style={basestyle.searchBtn}>
            <IconFont name="sousuo1" color={colours.white} size={20} />
          </View>
        </View>
      </Example>
      <Example title="search_inputView, searchBtn">
        <View style={[basestyle.horizontal, basestyle.ml5]}>
          <TextInput style={basestyle.search_inputView} placeholder="搜索关键字 ..." />
          <View style={basestyle.searchBtn}>
            <IconFont name="sousuo1" color={AppColor} size={20} />
          </View>
        </View>
      </Example>
      <Example title="dateSearchView">
        <View style={basestyle.dateSearchView}>
          <Text style={basestyle.font14}>2024-03-01</Text>
          <Text style={basestyle.col888}>至</Text>
          <Text style={basestyle.font14}>2024-03-31</Text>
        </View>
      </Example>
      <Example title="inputContainer, inputTitleView, inputView, inputViewNoLine, textInput">
        <View style={white}>
          <View style={basestyle.inputContainer}>
            <View style={basestyle.inputTitleView}>
              <Text style={basestyle.font14}>手机号码</Text>
            </View>
            <View style={basestyle.inputView}>
              <TextInput style={basestyle.textInput} placeholder="请输入手机号" />
            </View>
          </View>
          <View style={basestyle.inputContainer}>
            <View style={basestyle.inputTitleView}>
              <Text style={basestyle.font14}>密码</Text>
            </View>
            <View style={basestyle.inputViewNoLine}>
              <TextInput style={basestyle.textInput} placeholder="请输入密码" secureTextEntry />
              <IconFont name="biyan" color={colours.faint} />
            </View>
          </View>
        </View>
      </Example>
      <Example title="statusView, statusText, statusTitle, dynamicText, operaView">
        <View style={[white, basestyle.containerPadding]}>
          <View style={basestyle.item_space_between_row}>
            <View style={basestyle.statusView}>
              <Text style={basestyle.statusText}>待审核</Text>
            </View>
            <Text style={basestyle.statusTitle}>浙江宏达门业经营部</Text>
            <Text style={basestyle.dynamicText}>甲级</Text>
          </View>
          <View style={[basestyle.row, basestyle.mt10, { gap: 10 }]}>
            <View style={basestyle.operaView}>
              <Text style={[basestyle.font12, blue]}>编辑</Text>
            </View>
            <View style={basestyle.operaView}>
              <Text style={[basestyle.font12, blue]}>查看申述</Text>
            </View>
          </View>
        </View>
      </Example>
      <Example title="contentcontainer, errToastText">
        <View style={basestyle.contentcontainer}>
          <Text style={basestyle.errToastText}>网络连接失败，请检查网络设置后重试</Text>
        </View>
      </Example>
      <Example title="font12, font14, font16, color00, color5d, col888">
        <View style={[basestyle.horizontal, basestyle.ml5]}>
          <Text style={[basestyle.font12, basestyle.color00, basestyle.mr5]}>字体</Text>
          <Text style={[basestyle.font14, basestyle.color5d, basestyle.mr5]}>字体</Text>
          <Text style={[basestyle.font16, basestyle.col888]}>字体</Text>
        </View>
      </Example>
    </>
  );
}

/**
 * The tag needs alignSelf because a column stretches its children: without it the blue would run
 * across the whole sheet instead of ending with the words. A colour takes 25% of the width, so
 * four fill a row exactly; that is why wrap has a rowGap only, as a gap between columns would push
 * the fourth into the next row. The outline keeps a patch visible when its colour equals what lies
 * behind it.
 */
const styles = StyleSheet.create({
  sheet: { gap: 8, padding: 12, backgroundColor: colours.white },
  tag: { alignSelf: 'flex-start', paddingHorizontal: 6, borderRadius: 3, backgroundColor: colours.blue },
  colours: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 8, paddingHorizontal: 12 },
  colour: { width: '25%', alignItems: 'center', gap: 4 },
  patch: {
    width: 48,
    height: 32,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: colours.outline,
  },
});
