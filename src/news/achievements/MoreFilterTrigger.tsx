/*
 * Opens a panel with two text fields, product chips and amount chips, and hands the selection to
 * its owner. Edits stay in the component's state until the filter button, or a search from one of
 * the text fields, closes the panel and calls onFilter. The two sets of options load separately,
 * and each load resets the choice that was made among its own options.
 */
import { createRef } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { screenHeight, screenWidth } from '@/base/constStr';
import { pending } from '@/base/outcome';
import type { Urls } from '@/base/records';
import type { Content } from '@/kit/Content';
import { colours } from '@/ui/colours';
import { drawLoadable } from '@/ui/drawLoadable';
import { Holder } from '@/ui/Holder';
import { IconFont } from '@/ui/IconFont';
import { intiRefresh } from '@/ui/list/intiRefresh';
import { PopupTrigger } from '@/ui/overlay/PopupTrigger';
import { Chip, chipStyles } from '@/ui/pickers/Chip';
import { PopupSearchBox } from '@/ui/popups/PopupSearchBox';
import { FootButton } from '@/ui/press/FootButton';
import { text } from '@/ui/text';

/**
 * One amount at most, where empty text means none, but any number of products. Name and partner
 * are undefined until something is typed or the panel is reset.
 */
export interface MoreFields {
  amount: string;
  products: string[];
  name?: string;
  partner?: string;
}

interface MoreFilterTriggerProps {
  urls?: Urls;
  onFilter(fields: MoreFields): void;
}

interface FilterOption {
  label: string;
  value: string;
}

interface State extends MoreFields {
  isOpen: boolean;
}

/**
 * Shared by the initial state and the reset button, so its products array must not be changed in
 * place; toggleProduct builds a new one each time.
 */
const nothing = { amount: '', products: [] };
const height = screenHeight - 200;

/** Narrows the achievements by name, partner, products and amount. What is chosen counts with "筛选". */
export class MoreFilterTrigger extends Holder<MoreFilterTriggerProps, State> {
  protected override backend = 'achievement' as const;
  override state: State = { ...nothing, isOpen: false };
  private readonly panel = createRef<PopupTrigger>();

  /**
   * Each names the field that its own reload empties, so new products leave the chosen amount
   * alone and the other way round.
   */
  private readonly products = this.options('getProduct', { products: [] });
  private readonly amounts = this.options('getAmountDrop', { amount: '' });

  /** What was chosen among the options goes when they come anew. */
  private options(endpoint: string, unchosen: Partial<MoreFields>) {
    return this.loads<FilterOption[]>(
      () =>
        pending(async () => {
          const options = await this.api.get<FilterOption[]>(endpoint);
          // Time has passed since the request, and the component may be gone, hence the check. The
          // choice is dropped whether the call succeeded or failed, as a chosen value may not be
          // among the options any more.
          if (this.here) this.setState(unchosen as State);
          return options;
        }),
      { forgets: true },
    );
  }

  /**
   * Starts both loads side by side without waiting for them. Chosen products and amount go with
   * the new options, while typed text stays.
   */
  private refresh = () => {
    void this.products.reload();
    void this.amounts.reload();
  };

  /**
   * Works from the state that setState passes in, so two quick taps both count. With a and b
   * chosen, tapping a leaves b, and tapping c adds it at the end.
   */
  private toggleProduct = (value: string) =>
    this.setState(({ products }) => ({
      products: products.includes(value) ? products.filter((other) => other !== value) : [...products, value],
    }));

  /**
   * The one way out to the owner. It hands over all four fields, also when nothing has changed, so
   * the owner's query gets emptied fields as well as filled ones.
   */
  private filter = () => {
    const { amount, products, name, partner } = this.state;
    this.panel.current?.close();
    this.props.onFilter({ amount, products, name, partner });
  };

  /**
   * Both fields are optional texts, so the cast to name fits partner too; TypeScript cannot follow
   * the computed key by itself.
   */
  private renderText(title: string, field: 'name' | 'partner', placeholder: string) {
    return (
      <View>
        <Text style={text.heading}>{title}</Text>
        <PopupSearchBox
          value={this.state[field] ?? ''}
          placeholder={placeholder}
          onChangeText={(typed) => this.setState({ [field]: typed } as Pick<State, 'name'>)}
          onSearch={this.filter}
        />
      </View>
    );
  }

  /**
   * The callers decide how choosing works: products pass a toggle and may have several chips lit,
   * amounts pass a plain setter and have one at most.
   */
  private renderOptions(
    options: Content<FilterOption[]>,
    isChosen: (value: string) => boolean,
    choose: (value: string) => void,
    isTick = false,
  ) {
    return drawLoadable(options, () => (
      <View style={chipStyles.chips}>
        {options.data?.map(({ label, value }) => (
          <Chip
            key={value}
            isTick={isTick}
            text={label}
            chosen={isChosen(value)}
            onPress={() => choose(value)}
            inactiveBgColor={colours.tint}
            style={styles.chip}
          />
        ))}
      </View>
    ));
  }

  /**
   * Tapping the chosen amount again keeps it; it goes by reset or by loading the options anew.
   * Reset has to name both texts, since they are not part of nothing and setState would leave them
   * as typed. It changes only the panel, and the list stays as it was until 筛选 is pressed.
   */
  private renderPanel = () => {
    const { amount, products } = this.state;
    return (
      <>
        <ScrollView
          refreshControl={intiRefresh(false, this.refresh)}
          keyboardShouldPersistTaps="handled"
          style={styles.scroll}
          contentContainerStyle={styles.groups}
        >
          {this.renderText('项目名称', 'name', '搜索项目名称...')}
          {this.renderText('合作方', 'partner', '搜索合作方...')}
          <Text style={text.heading}>产品</Text>
          {this.renderOptions(this.products, (value) => products.includes(value), this.toggleProduct, true)}
          <Text style={text.heading}>
            供货金额<Text style={text.note}>(万元)</Text>
          </Text>
          {this.renderOptions(
            this.amounts,
            (value) => value === amount,
            (value) => this.setState({ amount: value }),
          )}
        </ScrollView>
        <View style={styles.buttons}>
          <FootButton text="重置" onPress={() => this.setState({ ...nothing, name: '', partner: '' })} />
          <FootButton filled text="筛选" onPress={this.filter} style={styles.wide} />
        </View>
      </>
    );
  };

  /**
   * The open flag only colours the trigger. The popup itself is closed through the ref in filter.
   */
  override render() {
    return (
      <PopupTrigger
        ref={this.panel}
        popupHeight={height}
        popupStyle={styles.panel}
        renderPopup={this.renderPanel}
        onOpen={() => this.setState({ isOpen: true })}
        onClose={() => this.setState({ isOpen: false })}
        style={[styles.trigger, this.state.isOpen && styles.open]}
      >
        <Text style={text.note}>更多筛选</Text>
        <IconFont name="filter" size={12} color={colours.label} />
      </PopupTrigger>
    );
  }
}

/**
 * Three chips fit in a row: the panel is 30 narrower than the screen, the padding takes another
 * 30, and 16 are left for the space between. On a screen 390 wide a chip gets (390 - 76) / 3,
 * about 104.
 */
const styles = StyleSheet.create({
  trigger: { flexDirection: 'row', alignItems: 'center', gap: 3, height: 30, paddingHorizontal: 8 },
  open: { borderRadius: 15, backgroundColor: colours.white },
  panel: { width: screenWidth - 30 },
  scroll: { flexShrink: 1 },
  groups: { gap: 12, padding: 15 },
  chip: { width: (screenWidth - 60 - 16) / 3, alignItems: 'center', paddingHorizontal: 4 },
  buttons: { flexDirection: 'row', gap: 10, padding: 10 },
  wide: { flexGrow: 2 },
});
