/*
 * Shows TabPages with different tab bars, and two parts that work without it: a SegmentedTabBar
 * driven by its owner and a ScrollViewPager. Where renderTabBar is given, it receives the pager's
 * props and spreads them into the bar; elsewhere TabPages settles the bar itself, for one page,
 * three or seven.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { ScrollViewPager } from '@/ui/ScrollViewPager';
import { CusDefaultTabBar } from '@/ui/tabs/CusDefaultTabBar';
import { DefaultTabBar } from '@/ui/tabs/DefaultTabBar';
import { SegmentedTabBar } from '@/ui/tabs/SegmentedTabBar';
import { TabPages } from '@/ui/tabs/TabPages';
import { Example } from '../Example';

/**
 * The content is a function, and that matters: the constant below is built while the module loads,
 * before styles at the foot has its value. Creating the Text at once would read styles too early
 * and throw.
 */
const pagesOf = (...titles: string[]) =>
  titles.map((title) => ({ title, render: () => <Text style={styles.page}>{title}的内容</Text> }));

const three = pagesOf('待处理', '已处理', '已完成');

export default function TabsSection() {
  // Counts from zero, so 费用 is active at first. It belongs to the standalone bar alone; the
  // TabPages above are not given it.
  const [tab, setTab] = useState(1);
  // The pager's props are spread first, so the ones written after them win, as with style and
  // autoSize.
  return (
    <>
      <Example title="CusDefaultTabBar">
        <View style={styles.box}>
          <TabPages pages={three} />
        </View>
      </Example>
      <Example title="A single page">
        <View style={styles.box}>
          <TabPages pages={pagesOf('公司简介')} />
        </View>
      </Example>
      <Example title="autoSize underlineStyle">
        <View style={styles.box}>
          <TabPages
            pages={pagesOf('全部', '待审核订单', '已发货')}
            renderTabBar={(pager) => (
              <CusDefaultTabBar
                {...pager}
                autoSize
                inactiveTextColor="#A2B6C7"
                underlineStyle={{ width: 16, height: 3, borderRadius: 2 }}
                underlineContainStyle={{ bottom: 5 }}
                style={{ borderBottomWidth: 0 }}
              />
            )}
          />
        </View>
      </Example>
      <Example title="CusScrollableTabBar">
        <View style={styles.box}>
          <TabPages pages={pagesOf('全部', '待确认', '生产中', '部分入库', '已入库', '已发货', '已取消')} />
        </View>
      </Example>
      <Example title="DefaultTabBar">
        <View style={styles.box}>
          <TabPages pages={three} renderTabBar={(pager) => <DefaultTabBar {...pager} />} />
        </View>
      </Example>
      <Example title="SegmentedTabBar">
        <View style={styles.box}>
          <TabPages pages={three} locked renderTabBar={(pager) => <SegmentedTabBar {...pager} />} />
        </View>
        <SegmentedTabBar
          tabs={[{ name: '里程' }, { name: '费用' }]}
          label="name"
          activeTab={tab}
          goToPage={setTab}
        />
      </Example>
      <Example title="ScrollViewPager">
        <ScrollViewPager
          pageDatas={['扫码入库、扫码出库、盘点', '库存查询', '车辆档案\n线路档案']}
          renderPage={(text, index) => <Text style={styles.page}>{`${index + 1} ${text}`}</Text>}
        />
      </Example>
    </>
  );
}

const styles = StyleSheet.create({
  box: { height: 110 },
  page: { padding: 20, textAlign: 'center' },
});
