import { useState } from 'react';
import { ScrollView, StyleSheet, Text, TextInput, View, type ViewStyle } from 'react-native';
import { Size } from '@/base/constStr';
import type { Content } from '@/kit/Content';
import { listOf } from '@/kit/listOf';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { RowFace } from '@/ui/form/RowFace';
import { IconFont } from '@/ui/IconFont';
import { LoadingViews } from '@/ui/LoadingViews';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { Toast } from '@/ui/Toast';
import type { CategoryNode } from './records';

/** The product of a line, below its two upper levels. */
export interface Category {
  productType: string;
  productClassifyI?: string;
  productClassifyIi?: string;
}

interface CategoryPickerProps {
  /** The line holds every level as soon as it is chosen, so that the picker has nothing to remember. */
  line: Category;
  tree: Content<CategoryNode[]>;
  readOnly: boolean;
  onChange(levels: Partial<Category>): void;
}

const childrenOf = (nodes: CategoryNode[], chosen?: string) =>
  listOf(nodes.find(({ name }) => name === chosen)?.children);

/** The category of a product: unfolds three columns, of which each lists what is below the choice in the one before. */
export function CategoryPicker({ line, tree, readOnly, onChange }: CategoryPickerProps) {
  const [isOpen, setIsOpen] = useState(false);
  const { productClassifyI: first, productClassifyIi: second, productType: third } = line;
  const firsts = listOf(tree.data);
  const seconds = childrenOf(firsts, first);
  const thirds = childrenOf(seconds, second);

  const toggle = async () => {
    setIsOpen(!isOpen);
    if (isOpen || tree.data?.length) return;
    await tree.reload();
    if (tree.data?.length) return;
    setIsOpen(false);
    Toast.show('获取产品名称信息失败');
  };

  const choose = (levels: Partial<Category>, isDone = false) => {
    if (readOnly) return;
    onChange(levels);
    if (isDone) setIsOpen(false);
  };
  const chooseFirst = (name: string) =>
    name !== first && choose({ productClassifyI: name, productClassifyIi: '', productType: '' });
  const chooseSecond = (name: string) =>
    choose({ productClassifyIi: name === second ? '' : name, productType: '' });
  const chooseThird = (name: string) => choose({ productType: name === third ? '' : name }, true);

  const renderColumns = () => (
    <>
      <Column
        key="first"
        nodes={firsts}
        chosen={first}
        onChoose={chooseFirst}
        style={styles.first}
        openStyle={styles.second}
      />
      <Column
        // Another list begins at its top.
        key={`second ${first}`}
        nodes={seconds}
        chosen={second}
        onChoose={chooseSecond}
        style={styles.second}
        openStyle={styles.third}
      />
      {second && !thirds.length ? (
        <TypedProduct
          key={`${first} ${second} ${third}`}
          product={third}
          readOnly={readOnly}
          onCancel={() => choose({ productType: '' })}
          onConfirm={(productType) => choose({ productType }, true)}
        />
      ) : (
        <Column
          key={`third ${second}`}
          nodes={thirds}
          chosen={third}
          onChoose={chooseThird}
          style={styles.third}
        />
      )}
    </>
  );

  return (
    <>
      <RowFace
        row={{ kind: 'pick', title: '产品类别', field: 'productType', required: !readOnly, pick: toggle }}
        showType="onPress"
        // Who only looks at it reads the levels, too.
        content={readOnly ? [first, second, third].filter(Boolean).join(' / ') : third}
        isHasRightIcon={!readOnly && !isOpen}
        renderRightIcon={
          readOnly ? undefined : () => <IconFont name="down" size={Size(14)} color={colours.blue} />
        }
        onPress={toggle}
      />
      {isOpen && (
        <View style={styles.panel}>
          {tree.phase === 'ready' ? renderColumns() : LoadingViews.loadingContent()}
        </View>
      )}
    </>
  );
}

interface ColumnProps {
  nodes: CategoryNode[];
  chosen?: string;
  onChoose(name: string): void;
  style: ViewStyle;
  /** Whose ground the chosen one takes: the path to it reads as one strip. */
  openStyle?: ViewStyle;
}

const Column = ({ nodes, chosen, onChoose, style, openStyle }: ColumnProps) => (
  <ScrollView nestedScrollEnabled keyboardShouldPersistTaps="handled" style={style}>
    {nodes.map(({ name }) => (
      <Touch
        key={name}
        onPress={() => onChoose(name)}
        style={[styles.entry, name === chosen && openStyle && { backgroundColor: openStyle.backgroundColor }]}
      >
        <Text style={[text.value, name === chosen && styles.chosen]}>{name}</Text>
      </Touch>
    ))}
  </ScrollView>
);

interface TypedProductProps {
  product: string;
  readOnly: boolean;
  onCancel(): void;
  onConfirm(product: string): void;
}

/** Some categories list no products: the user types his. */
function TypedProduct({ product, readOnly, onCancel, onConfirm }: TypedProductProps) {
  const [typed, setTyped] = useState(product);
  const cancel = () => {
    setTyped('');
    onCancel();
  };
  return (
    <View style={[styles.third, styles.typed]}>
      <TextInput
        value={typed}
        onChangeText={setTyped}
        editable={!readOnly}
        placeholder="请输入产品类别.."
        placeholderTextColor={colours.hint}
        style={styles.input}
      />
      {!readOnly && (
        <View style={styles.buttons}>
          <Touch onPress={cancel} style={styles.button}>
            <Text style={text.label}>取消</Text>
          </Touch>
          <Touch onPress={() => onConfirm(typed.trim())} style={[styles.button, styles.confirm]}>
            <Text style={[text.label, styles.chosen]}>确定</Text>
          </Touch>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { flexDirection: 'row', height: 200, marginBottom: 1 },
  first: { flexGrow: 0, width: '26%', backgroundColor: colours.tint },
  second: { flexGrow: 0, width: '34%', backgroundColor: colours.lightBlue },
  third: { flexGrow: 0, width: '40%', backgroundColor: colours.white },
  entry: { minHeight: 50, justifyContent: 'center', paddingHorizontal: 10 },
  chosen: { color: colours.blue },
  typed: { gap: 10, padding: 10 },
  input: {
    ...text.input,
    height: 40,
    paddingVertical: 0,
    paddingHorizontal: 8,
    borderRadius: 4,
    backgroundColor: colours.tint,
  },
  buttons: { ...basestyle.horizontal, gap: 10 },
  button: {
    flex: 1,
    height: 34,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 4,
    borderColor: colours.outline,
  },
  confirm: { borderColor: colours.blue },
});
