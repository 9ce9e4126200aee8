import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Pager } from './tabBar';
import type { TabPage } from './TabPages';

interface ScrollTabViewProps {
  pages: TabPage[];
  /** The page that shows; -1 = none. */
  activeTab: number;
  onChangeTab(index: number): void;
  renderTabBar(pager: Pager): ReactNode;
}

/** Tabs inside of something that scrolls: each page is as high as its content, and perhaps none is chosen yet. */
export const ScrollTabView = ({ pages, activeTab, onChangeTab, renderTabBar }: ScrollTabViewProps) => (
  <>
    {renderTabBar({ tabs: pages.map(({ title }) => title ?? ''), activeTab, goToPage: onChangeTab })}
    {pages.map(({ title, render }, index) => (
      <View key={title} style={index !== activeTab && styles.hidden}>
        {render()}
      </View>
    ))}
  </>
);

const styles = StyleSheet.create({ hidden: { display: 'none' } });
