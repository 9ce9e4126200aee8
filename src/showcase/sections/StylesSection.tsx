import { Text, TextInput, View } from 'react-native';
import { AppColor } from '@/base/theme';
import { basestyle } from '@/ui/basestyle';
import { IconFont } from '@/ui/IconFont';
import { Example } from '../Example';

const white = { backgroundColor: '#fff' };
const blue = { color: AppColor };

export default function StylesSection() {
  return (
    <>
      <Example title="navbarView, searchView, searchInput, searchBtn">
        <View style={[basestyle.navbarView, { backgroundColor: AppColor }]}>
          <View style={basestyle.searchBtn}>
            <IconFont name="return" color="#fff" size={20} />
          </View>
          <View style={basestyle.searchView}>
            <TextInput style={basestyle.searchInput} placeholder="输入搜索条件" />
          </View>
          <View style={basestyle.searchBtn}>
            <IconFont name="sousuo1" color="#fff" size={20} />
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
              <IconFont name="biyan" color="#999" />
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
