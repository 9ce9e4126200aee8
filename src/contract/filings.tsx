import { StyleSheet, Text, View } from 'react-native';
import { pending, success, type Pending } from '@/base/outcome';
import { getAsyncStorage } from '@/base/storage/store';
import { tokenInQuery, type Api } from '@/kit/Api';
import { listOf } from '@/kit/listOf';
import { colours } from '@/ui/colours';
import type { FilledRow, OptionSource, Row } from '@/ui/form/rows';
import { StateTag } from '@/ui/marks/StateTag';
import { Tick } from '@/ui/marks/Tick';
import { text } from '@/ui/text';

/** A project as it was filed with the maker. */
export interface Filing {
  id: string;
  projectName: string;
  projectCode: string;
  state: number | string;
  stateName: string;
  auditStateName?: string;
  province?: string;
  city?: string;
  county?: string;
  detailAddress?: string;
  reportPerson?: string;
  reportEntity?: string;
  entityUnit?: string;
  businessPerson?: string;
}

/** What a form starts with that names a filing. */
export const noFiling = {
  projectReportId: '',
  projectReportName: '',
  projectReportNum: '',
  projectReportAddress: '',
  projectReportPerson: '',
  projectReportState: '',
  projectReportMainEntity: '',
  projectReportEntityUnit: '',
  projectReportBusinessPerson: '',
};

export type FilingFields = typeof noFiling;

export const filingAddress = ({ province, city, county, detailAddress }: Partial<Filing>) =>
  [province, city, county, detailAddress].join('');

/** What the form keeps of a filing; of none, nothing. */
const filingFields = (filing: Partial<Filing>): FilingFields => ({
  projectReportId: filing.id ?? '',
  projectReportName: filing.projectName ?? '',
  projectReportNum: filing.projectCode ?? '',
  projectReportAddress: filingAddress(filing),
  projectReportPerson: filing.reportPerson ?? '',
  projectReportState: filing.stateName ?? '',
  projectReportMainEntity: filing.reportEntity ?? '',
  projectReportEntityUnit: filing.entityUnit ?? '',
  projectReportBusinessPerson: filing.businessPerson ?? '',
});

const loadFilings = (api: Api, { queryKey }: Record<string, unknown>): Pending<{ list: Filing[] }> =>
  pending(async () => {
    const phone = (await getAsyncStorage('phone')) ?? '';
    const asked = { phone, type: 'app', queryKey: queryKey || undefined };
    const reply = await api.get<{ list?: Filing[] } | null>('getProjectReportNew', asked, tokenInQuery);
    if (!reply.ok) return reply;
    // Forms keep the id as a text.
    return success({
      list: listOf(reply.data?.list).map((filing) => ({ ...filing, id: String(filing.id) })),
    });
  });

/** The user's filings. One reply holds all that a search finds. */
export const filings: OptionSource = {
  url: 'getProjectReportNew',
  searchKey: 'queryKey',
  list: 'list',
  load: loadFilings,
};

const hasExpired = ({ state }: Filing) => String(state) === '6';

function FilingCard({ filing, isCurrent }: { filing: Filing; isCurrent: boolean }) {
  const { stateName, auditStateName, projectName, reportPerson } = filing;
  const state = [stateName, !hasExpired(filing) && auditStateName].filter(Boolean).join('-');
  const ink = !isCurrent && { color: colours.label };
  return (
    <View style={styles.card}>
      <Tick isOn={isCurrent} size={16} emptyColor={colours.faint} />
      <View style={styles.words}>
        <View style={styles.head}>
          <StateTag text={state} color={isCurrent ? colours.ink : colours.faint} />
          <Text style={[styles.name, ink]}>{projectName}</Text>
        </View>
        <Text style={[text.value, ink]}>{filingAddress(filing)}</Text>
        <Text style={[text.value, ink]}>报备人员：{reportPerson}</Text>
      </View>
    </View>
  );
}

/** The filing of the project that the contract is about. */
export const filingRows = (
  { form }: { form: { values: FilingFields } },
  words: FilledRow = {},
): Row<FilingFields>[] => [
  {
    kind: 'choice',
    title: '备案信息',
    field: 'projectReportId',
    from: filings,
    label: 'projectName',
    keeps: 'id',
    text: form.values.projectReportName,
    follows: (_, filing: Partial<Filing>) => filingFields(filing),
    draw: (filing: Filing, isCurrent) => <FilingCard filing={filing} isCurrent={isCurrent} />,
    ...words,
  },
];

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingVertical: 4 },
  words: { flex: 1, gap: 2 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  name: { ...text.heading, flex: 1 },
});
