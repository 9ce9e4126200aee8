import { createRef, type ReactNode } from 'react';
import { failure, pending, success } from '@/base/outcome';
import type { Urls } from '@/base/records';
import type { Choice } from '@/kit/Choice';
import { SearchScreen } from '@/ui/screen/SearchScreen';
import { DefaultTabBar } from '@/ui/tabs/DefaultTabBar';
import { StockTypeTools } from '../business/StockTypeTools';
import { formatMainData, type TypeParams } from '../business/typeData';
import { fallbackTypes } from '../chooser/fallbackTypes';
import { asOpened, booked, forOthers } from '../chooser/selectionLife';
import { SelectType } from '../chooser/SelectType';
import type {
  ChosenRows,
  OneKeyKind,
  ShowType,
  StockTypeData,
  StockTypeSelection,
  TypeChooser,
} from '../types';
import type { Store } from '../store';

export interface OneKeyParams extends TypeParams {
  searchUrls?: Urls;
  /** Where the kinds of business come from, unless `mainData` has them. */
  seltypeurl?: string;
}

/** What was confirmed for goods. */
interface Confirmed {
  selection: StockTypeSelection;
  rows: ChosenRows;
  preset: StockTypeSelection;
  /** Those that were not booked, as far as anybody knows. */
  goods: unknown[];
}

/** What an action begins with, in the data of the kinds of business. */
const presets = { 0: 'inOutTypeData', 1: 'saleOutTypeData' } as const;
const usualTypes = formatMainData(true, { subitem: fallbackTypes }, {});

/**
 * A screen around lists of goods that one action takes out of the stock or sells, under a kind of business that the user
 * chooses for it. Its pages get `showType`.
 */
export abstract class OneKeyScreen<Params extends OneKeyParams> extends SearchScreen<Params> {
  protected readonly Chooser: typeof SelectType = SelectType;
  protected readonly chooser = createRef<TypeChooser & SelectType>();
  private readonly types = this.loads<StockTypeData>(() => pending(() => this.getTypeData()), {
    later: true,
  });
  /** What the user chose last for each action: the next one begins there. */
  private readonly last: { [kind in OneKeyKind]?: Confirmed } = {};

  protected abstract renderPages(): ReactNode;

  /** Whose goods these are. */
  protected get store(): Store {
    return 'stock';
  }

  /** Where the chooser looks for customers, handlers and vehicles. */
  protected chooserUrls(types?: StockTypeData): Urls | undefined {
    return types?.suburl ?? this.params.searchUrls;
  }

  protected async getTypeData() {
    const { seltypeurl = '' } = this.params;
    const types = await new StockTypeTools(this.store).getTypeData(seltypeurl, this.params, true);
    return types.code ? failure(types.msg ?? '') : success(types);
  }

  /** What the chooser begins with: where goods are picked again that were refused, with all that was confirmed for them. */
  private startOf(last: Confirmed, picks: Choice<any, any>, preset: StockTypeSelection) {
    if (!last.goods.some(picks.has)) return forOthers(booked(last.selection), preset);
    const knowsTheSame = JSON.stringify(last.preset) === JSON.stringify(preset);
    return knowsTheSame ? { ...preset, ...last.selection } : forOthers(last.selection, preset);
  }

  protected readonly showType: ShowType = async (kind, followUp, picks, preset = {}) => {
    if (!this.types.data) await this.busy.during(this.types.reload());
    const known = this.types.data;
    const types = known?.[presets[kind]] ? known : usualTypes;
    const goods = picks.rows;
    const last = this.last[kind];
    this.chooser.current?.showType(
      types.listdata,
      last ? this.startOf(last, picks, preset) : forOthers(types[presets[kind]] ?? {}, preset),
      this.chooserUrls(known),
      async (chosen, rows) => {
        const selection = asOpened(chosen, preset);
        const confirmed: Confirmed = { selection, rows, preset, goods };
        this.last[kind] = confirmed;
        // Others may come that are known by the same.
        if (await followUp(selection)) confirmed.goods = [];
      },
      last?.rows,
    );
  };

  protected renderSelectType(): ReactNode {
    const { Chooser } = this;
    return (
      <Chooser
        ref={this.chooser}
        store={this.store}
        fromDiaoboPage
        renderTabBar={(pager) => <DefaultTabBar {...pager} />}
      />
    );
  }

  protected override renderContent() {
    return (
      <>
        {this.renderPages()}
        {this.renderSelectType()}
      </>
    );
  }
}
