import { Text } from 'react-native';
import type { ScreenProps } from '@/base/nav/routes';
import type { PlanDraft } from '@/shipping/records';
import { addScreens } from './app';

/** What the editor of plans was opened with last. In its place stands a screen that only says so. */
export let draft: PlanDraft;

const Editor = ({ params }: ScreenProps<PlanDraft>) => {
  draft = params;
  return <Text>编辑计划单</Text>;
};

addScreens({ editFahuoPlan: Editor });
