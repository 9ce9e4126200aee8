import { Fragment } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { emitEvent } from '@/base/events';
import { isDataValid } from '@/base/isDataValid';
import { pending } from '@/base/outcome';
import { dial } from '@/kit/dial';
import { listOf } from '@/kit/listOf';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { Screen } from '@/ui/screen/Screen';
import { colours } from '@/ui/colours';
import { text } from '@/ui/text';
import { Card, DashRule, BidInfoRow, ProjectHead } from '../cards';
import { InspectionHistory } from '../InspectionHistory';
import { readDeducts } from '../scoreMode';
import { asksManager, isFree, isOpen, isWon, stateOf, type CooperationBid } from './bid';

interface FurtherLine {
  title?: string;
  value?: string;
  /** A note below the line. */
  intro?: string;
  /** Rules set it off from the others. */
  border?: unknown;
}

interface BidInspectionEntry {
  time?: string;
  score?: string | number;
  scoreDetail?: {
    type?: string;
    totalScore?: string | number;
    list?: { title?: string; score?: string | number }[];
  }[];
  checkuser?: string;
  pjperson?: string;
  remark?: string;
}

interface CooperationBidDetail extends CooperationBid {
  productNum?: string | number;
  tel?: string;
  applyedDate?: string;
  releaseDate?: string;
  reMark?: string;
  applyNum?: string | number;
  handlerInfo?: { handlerPhone: string }[] | null;
  thirdinfo?: FurtherLine[] | null;
  checkInfo?: BidInspectionEntry[] | null;
}

export interface BidDetailParams {
  id: string | number;
  role?: string;
  /** The bid was read. */
  callback?(): void;
}

/** A project that looks for a partner, and the way to sign up for it. */
export class BidDetailScreen extends Screen<BidDetailParams> {
  override title = this.params.pageTitle || '详情界面';
  protected override entry = this.loads(readDeducts);

  private readonly bid = this.loads<CooperationBidDetail>(
    () =>
      pending(async () => {
        const bid = await this.api.get<CooperationBidDetail>('detailUrl', { id: this.params.id });
        if (bid.ok && bid.data) this.params.callback?.();
        return bid;
      }),
    // Should it not load again after a sign-up, it must not offer the same once more.
    { forgets: true },
  );

  private operate = () => {
    const bid = this.bid.data!;
    const joins = isFree(bid);
    const what = joins ? '报名' : '取消';
    return this.run({
      ask: joins ? undefined : { title: '取消', text: '是否确定取消该报名?' },
      wait: `${what}中`,
      send: () => this.api.get('operateUrl', { id: bid.id, isJoin: joins ? 1 : 2 }, { changes: true }),
      done: `${what}成功`,
      then: () => {
        emitEvent('refProjectYwList');
        return this.busy.during(this.bid.reload(), '刷新中');
      },
      unanswered: () => this.checkOutcome(this.bid),
    });
  };

  protected override navBar() {
    const bid = this.bid.data;
    if (!bid || !isOpen(bid)) return {};
    return {
      rightIconName: 'share' as const,
      onRightButtonPress: () => this.push('projectYwShare', { shareArray: [bid] }),
    };
  }

  protected override renderContent() {
    return this.renderLoadable(this.bid, (bid) => {
      const managers = asksManager(this.params.role) ? listOf(bid.handlerInfo) : [];
      return (
        <>
          <ScrollView contentContainerStyle={styles.page}>
            {this.renderBid(bid)}
            {this.renderSignUps(bid)}
            {managers.length ? (
              <Managers phones={managers.map(({ handlerPhone }) => handlerPhone)} />
            ) : (
              this.renderMore(bid)
            )}
          </ScrollView>
          {isOpen(bid) && !asksManager(this.params.role) && (
            <CusBottomButton
              text={isFree(bid) ? '报名' : '取消'}
              backgroundColor={isFree(bid) ? undefined : '#FFAE57'}
              onClick={this.operate}
            />
          )}
        </>
      );
    });
  }

  private renderBid(bid: CooperationBidDetail) {
    const { projectName, projectPlace, productType, projectMoney, productNum } = bid;
    return (
      <Card>
        <ProjectHead stamp={stateOf(bid).stamp} name={projectName} place={projectPlace} type={productType} />
        <BidInfoRow label="项目金额" value={projectMoney} valueColor="#FF5500" />
        <BidInfoRow label="产品数量" value={productNum} />
      </Card>
    );
  }

  private renderSignUps(bid: CooperationBidDetail) {
    return (
      <Card>
        {isWon(bid) && (
          <>
            <BidInfoRow label="电话" value={bid.tel} />
            <BidInfoRow label="报名时间" value={bid.applyedDate} />
            <DashRule />
          </>
        )}
        <BidInfoRow label="发布时间" value={bid.releaseDate} />
        <BidInfoRow label="备注" value={bid.reMark} />
        <BidInfoRow label="总报名人数" value={bid.applyNum || '0'} />
        {!isOpen(bid) && <BidInfoRow label="中标人信息" value={bid.customercode} />}
      </Card>
    );
  }

  private renderMore({ thirdinfo, checkInfo }: CooperationBidDetail) {
    return (
      <>
        <FurtherLines lines={listOf(thirdinfo)} />
        <InspectionHistory
          deducts={this.entry.data}
          inspections={listOf(checkInfo).map(({ scoreDetail, checkuser, pjperson, ...inspection }) => ({
            ...inspection,
            inspector: checkuser,
            companion: pjperson,
            groups: listOf(scoreDetail).map(({ type, totalScore, list }) => ({
              title: type,
              total: totalScore,
              items: listOf(list),
            })),
          }))}
        />
      </>
    );
  }
}

const FurtherLines = ({ lines }: { lines: FurtherLine[] }) =>
  lines.length > 0 && (
    <Card>
      {lines.map(({ title, value, intro, border }, index) => (
        <Fragment key={index}>
          {Boolean(border && index && !lines[index - 1]!.border) && <DashRule />}
          <BidInfoRow label={title} value={value} />
          {isDataValid(intro) && <Text style={text.note}>{intro}</Text>}
          {Boolean(border) && <DashRule />}
        </Fragment>
      ))}
    </Card>
  );

const Managers = ({ phones }: { phones: string[] }) => (
  <Card>
    <Text style={text.body}>相应权限请联系对应的业务经理：</Text>
    {phones.map((phone, index) => (
      <View key={index} style={styles.manager}>
        <Text selectable style={styles.phone}>
          {phone}
        </Text>
        <Touch onPress={() => dial(phone)} style={styles.call}>
          <IconFont name="dianhua" size={14} color={colours.white} />
          <Text style={styles.callText}>拨打电话</Text>
        </Touch>
      </View>
    ))}
  </Card>
);

const styles = StyleSheet.create({
  page: { paddingBottom: 20 },
  manager: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between' },
  phone: { ...text.title, fontSize: 22, lineHeight: 32 },
  call: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: 36,
    paddingHorizontal: 14,
    borderRadius: 18,
    backgroundColor: colours.blue,
  },
  callText: { ...text.value, color: colours.white },
});
