import { Component } from 'react';
import { colours } from '@/ui/colours';
import { NavBar } from '@/ui/NavBar';
import { NavBarSelBase } from '@/ui/NavBarSelBase';
import { NavSearchBar } from '@/ui/NavSearchBar';
import { NavSearchDateBar } from '@/ui/NavSearchDateBar';
import { Toast } from '@/ui/Toast';
import { Example } from '../Example';

const tell = (text: string) => () => Toast.show(text);
const back = { leftIconName: 'return', onLeftButtonPress: tell('返回') } as const;
const bases = ['永康基地', '重庆基地', '武义电动工具产业园基地'].map((dname) => ({ dname }));

export default class BarsSection extends Component<{}, { base?: (typeof bases)[number] }> {
  override state: { base?: (typeof bases)[number] } = {};

  override render() {
    const { base } = this.state;
    return (
      <>
        <Example title="NavBar">
          <NavBar title="订单详情" {...back} rightButtonTitle="详情" onRightButtonPress={tell('详情')} />
          <NavBar
            title="白色背景"
            backgroundColor={colours.white}
            {...back}
            rightButtonTitle="批量导出全部"
          />
          <NavBar
            title="华东地区第三季度工程项目施工日志与安装日报汇总表"
            {...back}
            leftButtonTitle="柘岭花园二期三号楼"
            rightBtns={[
              { iconName: 'plus-square', onButtonPress: tell('新增') },
              { iconName: 'search1', onButtonPress: tell('搜索') },
              { buttonTitle: '筛选', onButtonPress: tell('筛选') },
            ]}
          />
        </Example>
        <Example title="NavBarSelBase">
          <NavBarSelBase
            title="发货计划"
            baseData={bases}
            selBase={base}
            goback={tell('返回')}
            onSelect={(chosen) => this.setState({ base: chosen })}
            rightText="筛选"
            onRightPress={tell('筛选')}
          />
          <NavBarSelBase title="没有基地可选" goback={tell('返回')} />
        </Example>
        <Example title="NavSearchDateBar">
          <NavSearchDateBar
            goback={tell('返回')}
            startDate="2026-01-01"
            changeDate={(which) => Toast.show(which)}
            rightIcon="search1"
            onRightPress={tell('搜索')}
          />
        </Example>
        <Example title="NavSearchBar">
          <NavSearchBar goback={tell('返回')} doSearch={tell('搜索')} doCancel={tell('取消')} />
        </Example>
      </>
    );
  }
}
