import { StyleSheet, Text } from 'react-native';
import { splitTime } from '@/base/tools/dateTexts';
import { isDataValid } from '@/base/isDataValid';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import type { Field } from '@/ui/Fields';
import { ListCard } from '@/ui/ListCard';

export interface ProjectRow {
  projectid: number | string;
  project_name?: string;
  project_type?: number | string;
  /** The business manager in charge. */
  ywcharge?: string;
  projectnum?: string;
  /** The project manager. */
  manager?: string;
  /** The serial number. */
  project_xh?: string;
  create_time?: string;
  install_number?: string;
}

const teal = { color: '#08CFD1', backgroundColor: '#CEF5F6' };
const tagColours: Record<string, typeof teal> = {
  1: teal,
  2: teal,
  3: { color: '#FCAB52', backgroundColor: '#FEEEDC' },
};
const otherColours = { color: '#BCCAD7', backgroundColor: colours.tint };

interface ProjectCardProps {
  project: ProjectRow;
  /** What the server calls its type. */
  type?: string;
  onPress(): void;
}

export const ProjectCard = ({ project, type, onPress }: ProjectCardProps) => {
  const { install_number } = project;
  const fields: Field[] = [
    ['业务负责人', project.ywcharge],
    ['项目编号', project.projectnum],
    ['项目经理', project.manager],
    ['项目序号', project.project_xh],
    ['建立日期', splitTime(project.create_time)],
  ];
  return (
    <ListCard
      onPress={onPress}
      title={project.project_name}
      titleStyle={styles.name}
      aside={
        <Text style={[basestyle.dynamicText, tagColours[project.project_type ?? ''] ?? otherColours]}>
          {type || '未知项目类型'}
        </Text>
      }
      empty=""
      fields={isDataValid(install_number) ? [...fields, ['安装序号', install_number]] : fields}
    />
  );
};

const styles = StyleSheet.create({ name: { color: colours.link } });
