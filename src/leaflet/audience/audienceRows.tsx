import type { Urls } from '@/base/records';
import { RowFace } from '@/ui/form/RowFace';
import type { Row } from '@/ui/form/rows';
import { ASListRow } from '@/ui/rows/ASListRow';
import { countOf } from '../kit/countOf';
import type { AudienceValues, Departments } from './Departments';
import type { LeafletStaffRecord } from './records';
import { StaffPicker } from './StaffPicker';

interface AudienceRows {
  /** What is chosen now. */
  chosen: AudienceValues;
  urls?: Urls;
  all: Departments;
  /** Told as long as nobody is chosen. */
  missing: string;
  tell(text: string): void;
}

/** A line may break behind each comma. */
const separator = ',\u200b';

const listed = (people: LeafletStaffRecord[], field: 'jobNum' | 'userName' | 'phone') =>
  people
    .map((person) => person[field])
    .filter(Boolean)
    .join(separator);

const faces = [
  ['员工编号', 'jobNum'],
  ['姓名', 'userName'],
] as const;

/** Departments, and people in them: both rows of people open the same list. */
export function audienceRows({
  chosen: { departments, people },
  urls,
  all,
  missing,
  tell,
}: AudienceRows): Row<AudienceValues>[] {
  return [
    {
      kind: 'tree',
      title: '部门',
      field: 'departments',
      nodes: all.tree,
      id: 'deptId',
      label: 'deptName',
      several: true,
      hint: '请选择部门(可多选)',
      missing,
      follows: (next) => ({ people: all.peopleIn(next, people) }),
    },
    {
      kind: 'own',
      field: 'people',
      missing: !people.length && missing,
      render: (set) => (
        <>
          <StaffPicker
            urls={urls}
            deptIds={all.idsOf(departments)}
            chosen={people}
            onChoose={(next) => set({ people: next })}
            disabled={!departments.length}
            onDisabledPress={() => tell('请先选择部门！')}
          >
            {faces.map(([title, field]) => (
              <RowFace
                key={field}
                row={{
                  kind: 'pick',
                  title,
                  note: field === 'userName' ? countOf(people) : undefined,
                  field,
                  hint: `请选择${title}(可多选)`,
                  pick() {},
                }}
                content={listed(people, field)}
                numberOfLines={2}
                isHasRightIcon
              />
            ))}
          </StaffPicker>
          <ASListRow title="电话号码" content={listed(people, 'phone')} numberOfLines={2} />
        </>
      ),
    },
  ];
}
