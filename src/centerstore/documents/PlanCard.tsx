import { Text } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { listOf } from '@/kit/listOf';
import { ListCard } from '@/ui/ListCard';
import { text } from '@/ui/text';
import { shownFiles } from '../plans/planFiles';
import type { PlanFile } from '../records';
import { DocumentImageStrip } from './DocumentImageStrip';
import type { PlanAttachmentsRecord } from './planAttachments';

interface PlanCardProps {
  plan: PlanAttachmentsRecord;
  /** Where the server shows a file. */
  viewfile?: string;
  onChange(files: PlanFile[]): void;
}

const strip = { width: screenWidth - 44, column: 4.5, iconSize: 25, fileNameLable: 'originalFilename' };

const idOf = (file: PlanFile) => typeof file === 'object' && file.fileId;

/** A shipping plan, to which the user adds pictures of its signed papers. */
export const PlanCard = ({ plan, viewfile, onChange }: PlanCardProps) => {
  const { associationList, fileList } = plan;
  /** What is on the server already goes back as it came. */
  const asSent = (file: PlanFile) =>
    listOf(fileList).find((own) => idOf(own) && idOf(own) === idOf(file)) ?? file;
  return (
    <ListCard
      selectable
      title={plan.planno}
      aside={<Text style={text.note}>{plan.createTime}</Text>}
      fields={[
        ['客户姓名', plan.customerName],
        ['申请人', plan.createByname],
        ['申请办事处', plan.officeName],
      ]}
    >
      {associationList?.length ? (
        <>
          <Text style={text.note}>关联图片</Text>
          <DocumentImageStrip {...strip} disabled imageArray={shownFiles(associationList, viewfile)} />
        </>
      ) : null}
      <Text style={text.note}>发货单据</Text>
      <DocumentImageStrip
        {...strip}
        hideAddText
        addIcon="daochu3"
        imageArray={shownFiles(fileList, viewfile)}
        callback={(files) => onChange((files as PlanFile[]).map(asSent))}
      />
    </ListCard>
  );
};
