/*
 * Shows the multi-level FloorMenuPicker and the flat SidePopupList. Three of the pickers are
 * overlays, mounted last and opened through refs; the fourth is a FloorMenuPicker drawn in place.
 * Choices come back through callbacks into the state, whose texts appear in the labels of the
 * presses and in one title.
 */
import { Component, createRef } from 'react';
import { View } from 'react-native';
import { FloorMenuPicker } from '@/ui/pickers/FloorMenuPicker';
import { SidePopupList } from '@/ui/pickers/SidePopupList';
import { Example, Press } from '../Example';

/**
 * Every third department, starting with the first, has no children at all; the others have as many
 * as their index. So 第1经营部 is a leaf, 第2经营部 has the single group 2部1组, and 第5经营部 has four. This
 * covers leaves, short lists and lists that need scrolling.
 */
const departments = Array.from({ length: 40 }, (_, i) => ({
  dname: `第${i + 1}经营部`,
  children: i % 3 ? Array.from({ length: i }, (_, j) => ({ dname: `${i + 1}部${j + 1}组` })) : undefined,
}));
/**
 * Branches of different depth: 其他 ends at the first level, 变形 at the second, 正面 at the third. The
 * keys are name and subitem, so the picker has to be told them through label and childLabel, which
 * the departments do without.
 */
const problems = [
  {
    name: '门扇',
    subitem: [{ name: '变形' }, { name: '色差', subitem: [{ name: '正面' }, { name: '背面' }] }],
  },
  { name: '锁具', subitem: [{ name: '无法开启' }] },
  { name: '其他' },
];
/**
 * The entries have both icon and number, a number only, and neither, to show a row with each
 * combination.
 */
const bases = [
  { name: '东部生产基地', icon: 'shouye', bageNum: 120 },
  { name: '西部生产基地', bageNum: 5 },
  { name: '中央仓库' },
];

export default class FloorsSection extends Component {
  /**
   * base must be one of the names in bases, since it is handed to the list as the current choice.
   * The other two are empty until something is chosen.
   */
  override state = { department: '', problem: '', base: '西部生产基地' };
  private readonly floors = createRef<FloorMenuPicker>();
  private readonly list = createRef<SidePopupList>();
  /**
   * Typed for strings because its rows are plain texts, which itemIsNotObj announces. It has no
   * onItemClick, so a choice there changes nothing in this state.
   */
  private readonly full = createRef<SidePopupList<string>>();

  /**
   * The in-place picker reports an array of chosen levels, and their names are joined into one
   * title; choosing 门扇, 色差 and 正面 reads 门扇 / 色差 / 正面. The overlay picker uses only selObj and its
   * dname.
   */
  override render() {
    const { department, problem, base } = this.state;
    return (
      <View style={{ height: 640 }}>
        <Example title="FloorMenuPicker">
          <Press
            text={`部门 ${department}`}
            onPress={() =>
              this.floors.current?.toogle(({ selObj }) => this.setState({ department: selObj.dname }))
            }
          />
        </Example>
        <Example title="SidePopupList">
          <Press text={`基地 ${base}`} onPress={() => this.list.current?.toggle(bases, base)} />
          <Press text="全宽" onPress={() => this.full.current?.toggle(['半年内', '一年内', '一年以上'])} />
        </Example>
        <Example title={`onlyContent, noFirstSel ${problem}`}>
          <FloorMenuPicker
            visiable
            onlyContent
            noFirstSel
            data={problems}
            label="name"
            childLabel="subitem"
            menuWidth={120}
            callback={({ selArray }) =>
              this.setState({ problem: selArray.map(({ name }) => name).join(' / ') })
            }
          />
        </Example>
        <FloorMenuPicker ref={this.floors} data={departments} backclose style={{ top: 100 }} />
        <SidePopupList
          ref={this.list}
          onItemClick={({ name }) => this.setState({ base: name })}
          style={{ top: 210 }}
        />
        <SidePopupList ref={this.full} itemIsNotObj isFull style={{ top: 210 }} />
      </View>
    );
  }
}
