/*
 * Shows the tree pickers on nested sample data, from a tree of regions to one of about five
 * thousand nodes. One set of departments feeds three different trees, so they can be compared.
 * What is picked in the first tree is written into the title above it; the other trees report
 * nothing back.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { DeptTreeSelect } from '@/ui/pickers/DeptTreeSelect';
import { MutilTreeSelect, type TreeNode } from '@/ui/pickers/MutilTreeSelect';
import { OrganisationTree } from '@/ui/pickers/OrganisationTree';
import { Example, Press } from '../Example';

/**
 * The nodes have names but no ids, so the default choice is given as the path of names,
 * 广东省-深圳市-南山区. The depth varies: 台湾省 has no children at all.
 */
const regions = [
  {
    name: '广东省',
    children: [
      { name: '广州市', children: [{ name: '越秀区' }, { name: '天河区' }] },
      { name: '深圳市', children: [{ name: '福田区' }, { name: '南山区' }] },
    ],
  },
  { name: '内蒙古自治区', children: [{ name: '锡林郭勒盟', children: [{ name: '西乌珠穆沁旗' }] }] },
  { name: '台湾省' },
];

/**
 * Some nodes lack users or children, to cover both gaps. The default choices 3 and 2 refer to
 * these ids, so renumbering must change them too.
 */
const departments = [
  {
    id: 1,
    deptName: '销售公司',
    users: [{ userName: '王经理' }],
    children: [
      {
        id: 2,
        deptName: '华东大区经营管理部',
        users: [{ userName: '李文' }],
        children: [{ id: 3, deptName: '杭州经营部' }],
      },
      { id: 4, deptName: '华北大区' },
    ],
  },
  { id: 5, deptName: '生产基地' },
];

/** 5,000 nodes: 10 regions of 10 departments of 49 shops. */
const large = (): TreeNode[] =>
  Array.from({ length: 10 }, (_, i) => ({
    deptId: `${i}`,
    deptName: `第${i + 1}大区`,
    isOpen: true,
    children: Array.from({ length: 10 }, (_, j) => ({
      deptId: `${i}-${j}`,
      deptName: `${i + 1}区第${j + 1}经营部`,
      isOpen: true,
      children: Array.from({ length: 49 }, (_, k) => ({
        deptId: `${i}-${j}-${k}`,
        deptName: `${i + 1}区${j + 1}部${k + 1}号门店`,
      })),
    })),
  }));

export default function TreesSection() {
  const [chosen, setChosen] = useState('');
  // Keeps the large tree from being built until the button is pressed: 10 regions, 100 departments
  // and 4,900 shops. While it is shown, large() runs again at each render of the section, a new
  // choice in the first tree included; hiding it unmounts the tree.
  const [shown, setShown] = useState(false);
  return (
    <View>
      <Example title={`horizontal ${chosen}`}>
        <MutilTreeSelect
          data={regions}
          label="idName"
          nameLabel="name"
          showType="horizontal"
          defaultSelArray={['广东省-深圳市-南山区']}
          onChangeSelect={(selection) => setChosen([...selection.keys()].join())}
        />
      </Example>
      <Example title="vertical, isSingle">
        <MutilTreeSelect data={departments} label="id" isSingle title="选择经营部" defaultSelArray={[3]} />
      </Example>
      <Example title="OrganisationTree">
        <OrganisationTree data={departments} label="id" style={{ paddingHorizontal: 12 }} />
      </Example>
      <Example title="DeptTreeSelect">
        <DeptTreeSelect data={departments} defaultSelArray={[2]} style={{ paddingHorizontal: 12 }} />
      </Example>
      <Example title="5000">
        <Press text="打开" onPress={() => setShown(!shown)} />
        {shown && <MutilTreeSelect data={large()} showClear />}
      </Example>
    </View>
  );
}
