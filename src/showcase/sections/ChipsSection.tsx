/*
 * Lays out three ChipSelectList samples. The first two are controlled: the list reports a choice,
 * the state here keeps it, and the redraw hands it back as selectValue. The third has a fixed
 * selectValue and no handler, so nothing in it changes the state.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { ChipSelectList } from '@/ui/pickers/ChipSelectList';
import { Example } from '../Example';

/**
 * The mode state holds an id from this list, not a position. Ids start at 1, so the fixed
 * selectValue of 2 stands for 工程销售.
 */
const modes = [
  { id: 1, name: '门市销售' },
  { id: 2, name: '工程销售' },
  { id: 3, name: '经销商自提（含整车）' },
  { id: 4, name: '样品' },
];

export default function ChipsSection() {
  // Undefined until the list first calls onclick. The handler skips the first two arguments and
  // keeps the third, the id.
  const [mode, setMode] = useState<number>();
  // Starts on the last entry of its list. Chosen and typed text both go through setBrand into this
  // one state, so whichever came last replaces the other.
  const [brand, setBrand] = useState('其他');
  return (
    <View style={{ padding: 12 }}>
      <Example title="initFirst">
        <ChipSelectList
          title="销售模式："
          data={modes}
          selectValue={mode}
          initFirst
          onclick={(_, __, id) => setMode(id)}
        />
      </Example>
      <Example title="isCanInput">
        <ChipSelectList
          data={['甲牌', '乙牌', '其他']}
          selectValue={brand}
          onclick={setBrand}
          isCanInput
          onChangeText={setBrand}
        />
      </Example>
      <Example title="disabledIndex, isCanSelect">
        <ChipSelectList data={modes} selectValue={2} disabledIndex={0} isCanSelect={false} />
      </Example>
    </View>
  );
}
