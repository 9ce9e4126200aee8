/*
 * Draws the tab at `index`, either by the bar's `renderTab` or as a text in a cell that can be
 * pressed only if there is a `goToPage`. Both ways get `onLayout`, from which the bar learns where
 * the tab stands.
 */
import { StyleSheet, Text, View, type LayoutChangeEvent } from 'react-native';
import { colours, linkColor } from '../colours';
import { Touch } from '../press/Touch';
import type { TabBarProps } from './tabBar';

interface TabCellProps extends TabBarProps {
  index: number;
  onLayout(event: LayoutChangeEvent): void;
}

/** One tab of a bar. Without `goToPage` it only names its page. */
export function TabCell({ index, onLayout, tabs, activeTab, goToPage, ...look }: TabCellProps) {
  const {
    activeTextColor = linkColor(),
    inactiveTextColor = colours.ink,
    textStyle,
    tabStyle,
    renderTab,
  } = look;
  const name = tabs[index]!;
  const isActive = index === Number(activeTab);
  // Takes no argument, so a touch event given to `onPress` never reaches `goToPage` in place of
  // the index.
  const press = () => goToPage?.(index);
  if (renderTab) return renderTab(name, index, isActive, press, onLayout);
  const Cell = goToPage ? Touch : View;
  return (
    <Cell
      accessible
      role="button"
      aria-label={name}
      aria-selected={isActive}
      onLayout={onLayout}
      {...(goToPage && { onPress: press })}
      style={[styles.cell, tabStyle]}
    >
      <Text
        numberOfLines={1}
        style={[
          styles.text,
          isActive ? { color: activeTextColor, fontWeight: 'bold' } : { color: inactiveTextColor },
          textStyle,
        ]}
      >
        {name}
      </Text>
    </Cell>
  );
}

/**
 * `fits` in TabPages reckons with these sizes, 14 for each character and 10 for both paddings:
 * change them together.
 */
const styles = StyleSheet.create({
  cell: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 5 },
  text: { fontSize: 14 },
});
