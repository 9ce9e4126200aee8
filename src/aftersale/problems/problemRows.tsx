import { Keyboard } from 'react-native';
import type { Form } from '@/kit/Form';
import type { Row } from '@/ui/form/rows';
import type { FloorNode } from '@/ui/pickers/FloorMenuPicker';
import type { QualityProblemPicker } from '@/ui/pickers/QualityProblemPicker';
import { getFaultTypesText, type ChildKey, type ProblemChoice } from './problemPath';

export interface Problems {
  problems: ProblemChoice[];
}

interface ProblemRowsSettings {
  title: string;
  form(): Pick<Form<Problems>, 'values' | 'set'>;
  /** What they are chosen from. It may have to be loaded first, and without it nothing opens. */
  tree(): FloorNode[] | undefined | Promise<FloorNode[] | undefined>;
  childKey: ChildKey;
  picker(): QualityProblemPicker | null;
}

/** The text for the first row without a problem. */
function missingProblem(problems: ProblemChoice[]) {
  const position = problems.findIndex(({ selText }) => !selText);
  return position >= 0 && `请选择第${position + 1}个质量问题！`;
}

/** Problems without any details: a row for each, with a plus and a minus. */
export function problemRows({ title, form, tree, childKey, picker }: ProblemRowsSettings): Row<Problems> {
  const { problems } = form().values;
  const pick = async (position: number) => {
    Keyboard.dismiss();
    const nodes = await tree();
    if (!nodes) return;
    picker()?.onShow(
      nodes,
      problems[position]?.selData,
      (choice) =>
        form().set({
          problems: problems.map((problem, index) =>
            index === position ? getFaultTypesText(choice, childKey) : problem,
          ),
        }),
      '',
      childKey,
    );
  };
  return {
    kind: 'lines',
    field: 'problems',
    line: {},
    notYet: missingProblem(problems),
    rows: ({ selText }, position) => [
      {
        kind: 'pick',
        title,
        field: 'selText',
        hint: '请选择质量问题',
        missing: `请选择第${position + 1}个质量问题！`,
        text: selText,
        pick: () => pick(position),
      },
    ],
  };
}
