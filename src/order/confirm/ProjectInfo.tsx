import { useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { colours } from '@/ui/colours';
import { AddressPicker } from '@/ui/pickers/AddressPicker';
import { text } from '@/ui/text';
import { isProjectInputRequired, type ConfirmForm } from './orderForm';
import { ProjectInfoField } from './ProjectInfoField';
import type { ProjectCheck } from './ProjectNumber';
import type { ProjectInput } from './records';

interface ProjectInfoProps {
  inputs: ProjectInput[];
  values: ConfirmForm;
  check: ProjectCheck;
  onChange(label: string, value: string): void;
  /** The project's number was left. */
  onLeaveNumber(): void;
}

/** What the service asks about the project that an order is for. */
export function ProjectInfo({ inputs, values, check, onChange, onLeaveNumber }: ProjectInfoProps) {
  const addressPicker = useRef<AddressPicker>(null);
  return (
    <View>
      <Text style={styles.heading}>工程信息</Text>
      {inputs.map((input) => {
        const change = (value: string) => onChange(input.class_label, value);
        return (
          <ProjectInfoField
            key={input.class_label}
            {...{ input, check, onLeaveNumber }}
            // The service may know a number.
            value={String(values.projectinfo[input.class_label] ?? '')}
            isRequired={isProjectInputRequired(input, values)}
            onChange={change}
            onPickAddress={() =>
              addressPicker.current?.show((province, city, area) => change(province + city + area))
            }
          />
        );
      })}
      <AddressPicker ref={addressPicker} />
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { ...text.body, paddingHorizontal: 10, paddingBottom: 6, color: colours.label },
});
