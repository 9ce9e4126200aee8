import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { AppColor } from '@/base/theme';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { Fields, type Field } from '@/ui/Fields';
import { NameBadge } from '@/ui/marks/NameBadge';
import { text } from '@/ui/text';
import { Timeline } from '@/ui/Timeline';
import type { AppendInfo, DoorMiddleLogEntry } from './records';

const resultColours: Record<string, string> = {
  同意: '#12D992',
  通过: '#12D992',
  不同意: '#FCAB52',
  未通过: '#FCAB52',
};

/** What a review recorded, in groups: each is shown where the field that it depends on has a value. */
const groups: [shownWith: keyof AppendInfo, fields: [label: string, field: keyof AppendInfo][]][] = [
  ['handlingMethod', [['售后处理方式', 'handlingMethod']]],
  ['entrustDept', [['被委托部门', 'entrustDept']]],
  ['handlingMethod3', [['实际处理方式', 'handlingMethod3']]],
  [
    'feeDept',
    [
      ['产品大类', 'productCategoryBig1'],
      ['产品小类', 'productCategorySmall1'],
      ['产品型号及规格', 'productModel1'],
      ['数量', 'applyCount1'],
      ['申报数量单位', 'applyUnit1'],
      ['质量问题分类', 'qualityProblem1'],
      ['质量问题维修措施', 'footnote1'],
    ],
  ],
  [
    'travelLoss3',
    [
      ['差旅费', 'travelLoss3'],
      ['材料费', 'materialLoss3'],
      ['人工费', 'artificialLoss3'],
      ['运费', 'freightLoss3'],
      ['其他', 'otherLoss3'],
      ['费用合计', 'actualLoss3'],
    ],
  ],
  ['feeDept', [['费用承担部门', 'feeDept']]],
  [
    'startDate',
    [
      ['处理开始日期', 'startDate'],
      ['处理结束日期', 'endDate'],
      ['事故处理周期', 'circle'],
    ],
  ],
];

const total: keyof AppendInfo = 'actualLoss3';

const fieldsOf = (info: AppendInfo, fields: (typeof groups)[number][1]): Field[] =>
  fields.map(([label, field]) => [
    label,
    field === total ? <Text style={styles.total}>{info[field]}</Text> : info[field],
  ]);

const Reviewer = ({ entry: { checkUser, checkResult } }: { entry: DoorMiddleLogEntry }) => {
  const colour = resultColours[checkResult ?? ''];
  return (
    <View>
      <NameBadge name={checkUser} size={38} />
      {colour && <View style={[styles.dot, styles.result, { backgroundColor: colour }]} />}
    </View>
  );
};

const Review = ({ entry }: { entry: DoorMiddleLogEntry }) => {
  const { taskName, checkTime, checkUser, checkRemark, nextCheckUser } = entry;
  const checkResult = entry.checkResult ?? '';
  const info = entry.appendInfo ?? {};
  return (
    <View style={styles.review}>
      <View style={basestyle.item_space_between_row}>
        <Text style={[text.body, styles.task]}>{taskName}</Text>
        <Text style={text.note}>{checkTime}</Text>
      </View>
      <Text style={text.label}>{`${checkUser ?? ''}\u00a0\u00a0${checkResult && `【${checkResult}】`}`}</Text>
      {groups
        .filter(([shownWith]) => isDataValid(info[shownWith]))
        .map(([, fields], index) => (
          <Fields
            key={index}
            fields={fieldsOf(info, fields)}
            selectable
            empty=""
            labelWidth={Size(118)}
            style={fields.length > 1 && styles.group}
          />
        ))}
      {isDataValid(checkRemark) && (
        <Text style={styles.remark}>
          <Text style={text.label}>{'审核意见:\u00a0\u00a0'}</Text>
          {checkRemark}
        </Text>
      )}
      {isDataValid(nextCheckUser?.userName) && (
        <View style={basestyle.horizontal}>
          <View style={[styles.dot, { backgroundColor: resultColours[checkResult] ?? AppColor }]} />
          <Text style={styles.next}>
            {'下一步\u00a0\u00a0'}
            <Text style={text.label}>{nextCheckUser.userName}</Text>
          </Text>
        </View>
      )}
    </View>
  );
};

/** How the approval of a case went so far. */
export const DoorMiddleProgressView = ({ data }: { data?: DoorMiddleLogEntry[] | null }) => (
  <View style={styles.progress}>
    <Text style={text.note}>审批进度</Text>
    {Array.isArray(data) && (
      <View style={styles.panel}>
        <Timeline steps={data} mark={(entry) => <Reviewer entry={entry} />}>
          {(entry) => <Review entry={entry} />}
        </Timeline>
      </View>
    )}
  </View>
);

const styles = StyleSheet.create({
  progress: { gap: 8, marginTop: 14, marginHorizontal: 10 },
  panel: { minHeight: 40, padding: 12, borderRadius: 8, backgroundColor: colours.white },
  review: { gap: 6 },
  task: { flex: 1 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  result: { position: 'absolute', right: 0, bottom: 2 },
  group: { paddingTop: 6, borderTopWidth: StyleSheet.hairlineWidth, borderColor: colours.rule },
  total: { ...text.value, fontWeight: 'bold' },
  remark: { ...text.value, padding: 8, borderRadius: 4, backgroundColor: colours.tint },
  next: { ...text.value, marginLeft: 6 },
});
