import { Fields } from '@/ui/Fields';
import { ListCard } from '@/ui/ListCard';
import { StateTag } from '@/ui/marks/StateTag';
import { RowButton } from '@/ui/press/RowButton';
import type { Project } from './lumpSum';

interface ProjectRowProps {
  project: Project;
  /** Among those that the user has signed up for. */
  isMine: boolean;
  onPress(): void;
  onSignUp(): void;
}

export const ProjectRow = ({ project, isMine, onPress, onSignUp }: ProjectRowProps) => (
  <ListCard
    holdsButtons
    onPress={onPress}
    mark={<StateTag {...(isMine ? project.ownBadge : project.badge)} />}
    title={project.name}
    titleLines={1}
    aside={
      !isMine &&
      project.phase === 'open' && (
        <RowButton
          filled
          text={project.buttonText}
          color={project.standing === 'free' ? '#4299FF' : '#B4B9C6'}
          disabled={project.standing !== 'free'}
          onPress={onSignUp}
        />
      )
    }
  >
    <Fields
      fields={[
        ['产品配置', project.types.join(',')],
        ['项目地址', project.address],
      ]}
    />
    <Fields
      columns={2}
      fields={[
        ['产品数量', project.amount],
        ['包干价格', project.price],
      ]}
    />
  </ListCard>
);
