import { StyleSheet, Text, View } from 'react-native';
import { AppColor } from '@/base/theme';
import { colours } from '@/ui/colours';
import { Fields, type Field } from '@/ui/Fields';
import { Holder } from '@/ui/Holder';
import { NameBadge } from '@/ui/marks/NameBadge';
import { StateTag } from '@/ui/marks/StateTag';
import { Spinner } from '@/ui/spinners/Spinner';
import { text } from '@/ui/text';
import { Timeline } from '@/ui/Timeline';
import type { Urls } from '@/base/records';
import { filingService, type ProjectReportRecord } from './filing';

interface ReportAuditEntry {
  /** The step. */
  auditTypeName?: string;
  /** 1 passed, 2 not passed, 3 the application itself. */
  auditStatus?: number | string;
  auditStatusName?: string;
  updateUser?: string;
  updateDate?: string;
  auditRemark?: string;
  /** Who audits it next. */
  checkUserName?: string;
}

interface ReportAuditProgressProps {
  id: ProjectReportRecord['report_id'];
  urls?: Urls;
}

const statusColours: Record<string, string> = { 1: '#08D3D5', 2: '#FCAB52' };
const colourOf = ({ auditStatus }: ReportAuditEntry) => statusColours[String(auditStatus)] ?? colours.faint;
const isApplication = ({ auditStatus }: ReportAuditEntry) => String(auditStatus) === '3';

/** What became of a filing so far. Where the log can't be had the filing itself still tells its state. */
export class ReportAuditProgress extends Holder<ReportAuditProgressProps> {
  protected override backend = filingService;
  private readonly log = this.loads<ReportAuditEntry[]>(() =>
    this.api.get('auditLogUrl', { id: this.props.id }),
  );

  override render() {
    const { data, phase } = this.log;
    return (
      <View style={styles.block}>
        <Text style={text.heading}>审核进度</Text>
        {phase === 'loading' && <Spinner type="ThreeBounce" size={20} />}
        <Timeline steps={Array.isArray(data) ? data : []} mark={(entry) => <Person entry={entry} />}>
          {(entry) => <Entry entry={entry} />}
        </Timeline>
      </View>
    );
  }
}

const Person = ({ entry }: { entry: ReportAuditEntry }) => (
  <View>
    <NameBadge name={entry.updateUser} />
    {!isApplication(entry) && <View style={[styles.dot, { backgroundColor: colourOf(entry) }]} />}
  </View>
);

function Entry({ entry }: { entry: ReportAuditEntry }) {
  const { auditTypeName, auditStatusName, updateUser, updateDate, auditRemark, checkUserName } = entry;
  const kind = isApplication(entry) ? '申请' : '审核';
  const fields: Field[] = [
    [`${kind}人员`, updateUser],
    [`${kind}时间`, updateDate],
  ];
  if (!isApplication(entry) && auditRemark) fields.push(['审核意见', auditRemark]);
  return (
    <View style={styles.words}>
      <View style={styles.head}>
        <Text style={[text.body, styles.step]}>{auditTypeName}</Text>
        <StateTag text={auditStatusName} color={colourOf(entry)} />
      </View>
      <Fields fields={fields} empty="" />
      {checkUserName ? (
        <View style={styles.next}>
          <View style={[styles.ring, { borderColor: AppColor }]} />
          <View style={styles.step}>
            <Text style={text.label}>下一步审核人 (开票审核)</Text>
            <Text style={text.value}>{checkUserName}</Text>
          </View>
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 12, marginVertical: 10, padding: 12, backgroundColor: colours.white },
  dot: {
    position: 'absolute',
    right: -1,
    bottom: -1,
    width: 12,
    height: 12,
    borderWidth: 2,
    borderRadius: 6,
    borderColor: colours.white,
  },
  words: { gap: 6 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  step: { flexShrink: 1 },
  next: { flexDirection: 'row', gap: 8, marginTop: 4 },
  ring: { width: 10, height: 10, marginTop: 5, borderWidth: 2, borderRadius: 5 },
});
