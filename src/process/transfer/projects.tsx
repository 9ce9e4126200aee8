import { Text } from 'react-native';
import { text } from '@/ui/text';
import type { FormItem } from '@/workflow/parts';
import type { Project } from './transfer';

/** Stands above the projects. */
const noProject: Project & Record<string, string> = {
  id: '无',
  text: '无',
  projectName: '无',
  buildCompany: '',
  projectCode: '',
  projectAddress: '',
  remark: '',
};

/** Where all options are known. */
export const withNoProject = (options: unknown) =>
  Array.isArray(options) ? [noProject, ...options] : undefined;

/** How a project is chosen: by its number or its name, or none. */
export const projectChoice = ({ data }: Pick<FormItem, 'data'>): Partial<FormItem> => ({
  data: withNoProject(data),
  defaultHeadData: [noProject],
  placeholderSearch: '搜索项目序号或项目名称',
  renderOptionRow: ({ text: number, projectName }: Project) => (
    <>
      <Text style={text.body}>{number}</Text>
      <Text style={text.note}>{projectName}</Text>
    </>
  ),
});
