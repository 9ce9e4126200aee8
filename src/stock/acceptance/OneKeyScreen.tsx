import { createRef, type ReactNode } from 'react';
import { failure, pending, success } from '@/base/outcome';
import type { Urls } from '@/base/records';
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
  /** What the user chose last for each action, with its rows: the next one begins there. */
  private readonly last: { [kind in OneKeyKind]?: [StockTypeSelection, ChosenRows] } = {};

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

  protected readonly showType: ShowType = async (kind, followUp, preset = {}) => {
    if (!this.types.data) await this.busy.during(this.types.reload());
    const known = this.types.data;
    const types = known?.[presets[kind]] ? known : usualTypes;
    const [last = {}, lastRows] = this.last[kind] ?? [types[presets[kind]]];
    this.chooser.current?.showType(
      types.listdata,
      forOthers(last, preset),
      this.chooserUrls(known),
      async (chosen, rows) => {
        const selection = asOpened(chosen, preset);
        this.last[kind] = [selection, rows];
        if (await followUp(selection)) this.last[kind] = [booked(selection), rows];
      },
      lastRows,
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
