import { useState } from 'react';
import { View } from 'react-native';
import { Size } from '@/base/constStr';
import type { Content } from '@/kit/Content';
import { listOf } from '@/kit/listOf';
import { colours } from '@/ui/colours';
import { orRetry, untilLoaded } from '@/ui/form/orRetry';
import { RowFace } from '@/ui/form/RowFace';
import type { Row } from '@/ui/form/rows';
import { IconFont } from '@/ui/IconFont';
import { ProcessPicker, type ProcessGroup } from './ProcessPicker';

export interface ProcessFields {
  /** "表面工艺：木纹转印；包装：纸箱" */
  processInclude: string;
  processNotInclude: string;
}

interface Host {
  form: { values: ProcessFields };
  readOnly: boolean;
  processes: Content<ProcessGroup[]>;
}

const nameOf = (group: ProcessGroup, option = group.selectName) => `${group.name}：${option}`;

/** The groups with the choices that a stored text names. */
const chosenIn = (groups: ProcessGroup[], included = '') => {
  const names = included.split('；');
  return groups.map((group) => ({
    ...group,
    selectName: listOf(group.children).find(({ name }) => names.includes(nameOf(group, name)))?.name,
  }));
};

const textsOf = (groups: ProcessGroup[]): ProcessFields => ({
  processInclude: groups
    .filter(({ selectName }) => selectName)
    .map((group) => nameOf(group))
    .join('；'),
  processNotInclude: groups
    .filter(({ selectName }) => !selectName)
    .map(({ name }) => name)
    .join('；'),
});

const title = '合同单价包含工艺';

interface ProcessesProps {
  groups: ProcessGroup[];
  included: string;
  onChange(fields: ProcessFields): void;
}

/** Reads what is chosen, and unfolds the picker. */
function Processes({ groups, included, onChange }: ProcessesProps) {
  const [isOpen, setIsOpen] = useState(false);
  const toggle = () => setIsOpen(!isOpen);
  return (
    <View>
      <RowFace
        row={{ kind: 'pick', title, field: 'processInclude', pick: toggle }}
        showType="onPress"
        content={included}
        isHasRightIcon={!isOpen}
        renderRightIcon={() => <IconFont name="down" size={Size(14)} color={colours.blue} />}
        onPress={toggle}
      />
      {isOpen && (
        <ProcessPicker groups={chosenIn(groups, included)} onChange={(groups) => onChange(textsOf(groups))} />
      )}
    </View>
  );
}

/** How the doors are finished for the price. */
export function processRows({ form, processes, readOnly }: Host): Row<ProcessFields>[] {
  const { processInclude, processNotInclude } = form.values;
  if (readOnly) {
    return [
      { kind: 'show', title, text: processInclude },
      { kind: 'show', title: '不包含工艺', text: processNotInclude },
    ];
  }
  const { phase } = processes;
  if (phase !== 'ready') {
    const row: Row<ProcessFields> = {
      kind: 'choice',
      title,
      field: 'processInclude',
      options: [],
      locked: untilLoaded(processes) || (phase === 'empty' && '暂无可选工艺'),
    };
    return [orRetry(processes, row)];
  }
  return [
    {
      kind: 'own',
      field: 'processInclude',
      missing: !processInclude && `请选择${title}`,
      render: (set) => <Processes groups={processes.data!} included={processInclude} onChange={set} />,
    },
  ];
}
