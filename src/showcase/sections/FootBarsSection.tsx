/*
 * Shows FootBar with different contents, then ChoiceBar over a list of doors. One Choice object is
 * shared by the rows and all three choice bars: a tap on a row toggles the door in it, and
 * useModel ties the component to that object. The bars read the same choice, so they agree with
 * each other and with the rows.
 */
import { Text } from 'react-native';
import { Choice } from '@/kit/Choice';
import { ChoiceBar } from '@/ui/ChoiceBar';
import { FootBar } from '@/ui/FootBar';
import { ListRow } from '@/ui/rows/ListRow';
import { FootButton } from '@/ui/press/FootButton';
import { text } from '@/ui/text';
import { Toast } from '@/ui/Toast';
import { useModel } from '@/ui/useModel';
import { Example } from '../Example';

/**
 * The doors are at once the rows, their titles and their React keys, so each text may occur only
 * once.
 */
const doors = ['防盗门', '防火门', '木门'];
/**
 * Gives back a handler, with the text fixed when tell is called. For the save press of the
 * ChoiceBar that is during drawing, so its toast names the doors chosen at the last redraw, for
 * example 防盗门、木门.
 */
const tell = (told: string) => () => Toast.show(told);

export default function FootBarsSection() {
  // The function tells Choice what identifies a row. A door is a plain string and serves as its
  // own key. The factory form leaves the creation of the Choice to useModel, instead of making one
  // at each redraw.
  const choice = useModel(() => new Choice<string>((door) => door));
  // One element used as the lead of two bars. The price is a Text nested in a Text, so it stays on
  // the line of its label and inherits what its own style does not set.
  const total = (
    <Text style={text.label}>
      合计 <Text style={text.price}>￥1,286,400.00</Text>
    </Text>
  );
  // The bars differ in what they are given: the first ChoiceBar has no note, the second gets its
  // own text with the count, and the third gets null together with an empty row list.
  return (
    <>
      <Example title="FootBar: one button, two, a total before them, a note above">
        <FootBar>
          <FootButton filled text="保存" onPress={tell('保存')} />
        </FootBar>
        <FootBar>
          <FootButton text="删除" onPress={tell('删除')} />
          <FootButton filled disabled text="保存" />
        </FootBar>
        <FootBar lead={total}>
          <FootButton filled text="确定" onPress={tell('确定')} />
        </FootBar>
        <FootBar above={<Text style={text.note}>价格仅供参考，以订单确认时为准</Text>} lead={total}>
          <FootButton text="加入购物车" onPress={tell('加入购物车')} />
          <FootButton filled text="立即购买" onPress={tell('立即购买')} />
        </FootBar>
      </Example>
      <Example title="ChoiceBar">
        {doors.map((door) => (
          <ListRow
            key={door}
            title={door}
            content={choice.has(door) ? '已选' : ''}
            showType="onPress"
            onPress={() => choice.toggle(door)}
          />
        ))}
        <ChoiceBar choice={choice} rows={doors}>
          <FootButton text="重置" onPress={() => choice.clear()} />
          <FootButton filled text="保存" onPress={tell(choice.rows.join('、'))} />
        </ChoiceBar>
        <ChoiceBar choice={choice} rows={doors} note={`已选:${choice.count}/条`}>
          <FootButton text="一键出库" />
          <FootButton text="一键销售" />
          <FootButton filled text="确认验收" />
        </ChoiceBar>
        <ChoiceBar choice={choice} rows={[]} note={null}>
          <FootButton filled disabled text="确认验收" />
        </ChoiceBar>
      </Example>
    </>
  );
}
