import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { Fields, type Field } from '@/ui/Fields';
import { ListCard } from '@/ui/ListCard';
import { StateTag } from '@/ui/marks/StateTag';
import { RoundButton } from '@/ui/press/RoundButton';
import { RowButton } from '@/ui/press/RowButton';
import { PlatformList } from '../PlatformList';
import type { InspectionFormParams } from './InspectionForm';

interface FlightInspectionRow {
  id: string | number;
  projectName?: string;
  state?: string | number;
  stateChin?: string;
  /** The user may change it. */
  enableEdit?: unknown;
  releaseDate?: string;
  bidder?: string;
  score?: string | number;
  fjNum?: string | number;
  remark?: string;
}

const given = (fields: Field[]) => fields.filter(([, value]) => Boolean(value) && value !== '0');

interface InspectionPageParams {
  isMine: boolean;
  /** After a change: shows it on all pages. */
  refresh(): void;
}

export class InspectionPage extends PlatformList<FlightInspectionRow, InspectionPageParams> {
  protected override searchBox = { placeholder: '搜索项目名称...' };

  list = this.listed<{ searchKey: string }>({
    query: { searchKey: '' },
    load: ({ searchKey: searchkey, ...page }) => {
      const kind = this.params.isMine ? { isMine: 1 } : { isMine: 2 };
      return this.api.get('getFjList', { state: this.params.isMine ? null : 1, searchkey, ...kind, ...page });
    },
  });

  private openForm(mark: InspectionFormParams['mark'], id?: string | number) {
    this.push('addEditFj', { id, mark, reBack: this.params.refresh });
  }

  private openHistory(id: string | number, projectName?: string) {
    const state = this.params.isMine ? '我的飞检' : '已飞检';
    this.push('fjDetail', { id, projectName, state });
  }

  override renderRow = ({ id, enableEdit, ...row }: FlightInspectionRow) => {
    const { isMine } = this.params;
    const open = () => this.openForm(isMine && enableEdit ? 'edit' : 'read', id);
    const isGrey = String(row.state) === '1';
    return (
      <ListCard
        holdsButtons
        onPress={open}
        mark={
          <StateTag
            text={row.stateChin}
            color={isGrey ? '#E0E2E8' : colours.blue}
            textColor={isGrey ? '#5A6070' : undefined}
          />
        }
        title={row.projectName}
        titleLines={1}
        aside={
          isMine && (
            <RowButton
              filled
              text="编辑"
              color={enableEdit ? colours.blue : colours.faint}
              disabled={!enableEdit}
              onPress={open}
            />
          )
        }
        fields={given([
          ['发布时间', row.releaseDate],
          ['中标人', row.bidder],
          ['综合评分', row.score],
          ['飞检次数', row.fjNum, () => this.openHistory(id, row.projectName)],
        ])}
      >
        <Fields fields={given([['备注', row.remark]])} />
      </ListCard>
    );
  };

  protected override listLook() {
    return { footerStyle: this.params.isMine && basestyle.underFloating };
  }

  protected override renderFooter() {
    return (
      this.params.isMine && (
        <RoundButton icon="add-to" label="新增飞检" onPress={() => this.openForm('add')} />
      )
    );
  }
}
