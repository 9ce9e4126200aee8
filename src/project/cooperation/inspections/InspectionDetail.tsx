import { ScrollView } from 'react-native';
import { listOf } from '@/kit/listOf';
import { basestyle } from '@/ui/basestyle';
import { Screen } from '@/ui/screen/Screen';
import { Card, BidInfoRow, ProjectHead, type Stamp } from '../cards';
import { InspectionHistory } from '../InspectionHistory';
import type { ScoreSection } from './scoring';

interface InspectedProject {
  projectName?: string;
  projectPlace?: string;
  productType?: string;
  projectMoney?: string | number;
  thirdinfo?: { title?: string; value?: string }[] | null;
  feijianInfo?:
    | {
        jctime?: string;
        score?: string | number;
        scoreItem?: ScoreSection[];
        jcperson?: string;
        pjperson?: string;
        remark?: string;
      }[]
    | null;
}

export interface InspectionDetailParams {
  id: string | number;
  projectName?: string;
  state?: string;
}

const stamps: Record<string, Stamp> = {
  我的飞检: { glyph: 'wodefeijian', color: '#58A0FF' },
  未飞检: { glyph: 'weifeijian', color: '#15C6F1' },
  已飞检: { glyph: 'yifeijian', color: '#37D88A' },
};

/** A project with all inspections that it has had. */
export class InspectionDetail extends Screen<InspectionDetailParams> {
  override title = this.params.projectName || '飞检详情';
  private readonly project = this.loads(() =>
    this.api.get<InspectedProject>('getFjDetail', { id: this.params.id }),
  );

  protected override renderContent() {
    return this.renderLoadable(
      this.project,
      ({ projectName, projectPlace, productType, projectMoney, ...more }) => (
        <ScrollView contentContainerStyle={basestyle.bottomPadding}>
          <Card>
            <ProjectHead
              stamp={stamps[this.params.state ?? '']}
              name={projectName}
              place={projectPlace}
              type={productType}
            />
            <BidInfoRow label="项目金额" value={projectMoney} />
          </Card>
          {Boolean(more.thirdinfo?.length) && (
            <Card>
              {more.thirdinfo!.map(({ title, value }, index) => (
                <BidInfoRow key={index} label={title} value={value} />
              ))}
            </Card>
          )}
          <InspectionHistory
            inspections={listOf(more.feijianInfo).map(({ jctime, score, scoreItem, remark, ...people }) => ({
              time: jctime,
              score,
              remark,
              inspector: people.jcperson,
              companion: people.pjperson,
              groups: listOf(scoreItem).map(({ scoreType, items }) => ({
                title: scoreType,
                items: listOf(items).map((item) => ({
                  title: item.scoreItemName,
                  score: item.getScore ?? undefined,
                })),
              })),
            }))}
          />
        </ScrollView>
      ),
    );
  }
}
