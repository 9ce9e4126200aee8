import { Linking } from 'react-native';
import { success } from '@/base/outcome';
import type { FileRef } from '@/base/records';
import { downloadAndOpen } from '@/system/parts';
import type { MediaItem } from '@/ui/media/mediaItem';
import { ListScreen } from '@/ui/screen/ListScreen';
import { storeOnService } from '../crmPictures';
import type { ContractMode } from '../records';
import { ContractCard } from './ContractCard';
import { isIn, type ContractApplicationRow } from './contractRow';
import { SignedLetter } from './SignedLetter';

interface ContractPageParams {
  /** What the service calls the state of these applications. */
  status: string;
  /** All lists again: what changes an application may move it to another one. */
  refresh(): unknown;
}

const promiseType = 21;

/** The applications in one state of their review. */
export class ContractPage extends ListScreen<ContractApplicationRow, ContractPageParams> {
  protected override backend = 'sale' as const;
  protected override searchBox = { placeholder: '搜索相对方...' };
  list = this.paged({
    size: 20,
    query: { searchKey: '' },
    load: ({ searchKey, ...page }) =>
      this.api.get('getContractData', {
        status: this.params.status,
        ...page,
        keyword: searchKey || undefined,
      }),
  });

  override renderRow = (row: ContractApplicationRow) => (
    <ContractCard
      row={row}
      onOpen={(code) =>
        code === 'edit'
          ? void this.ifUnchanged(row, () => this.openForm(code, row))
          : this.openForm(code, row)
      }
      onDelete={() => void this.delete(row)}
      onDownload={() => void this.download(row)}
    >
      {Number(row.contructTypeId) === promiseType && isIn(row, 'finished') && (
        <SignedLetter files={row.additionalInfoObj} onPick={(files) => void this.sendLetter(row, files)} />
      )}
    </ContractCard>
  );

  private openForm(code: ContractMode, itemData: ContractApplicationRow) {
    const { salesDepartment, contructTypeId: contractTypeId, contractTypeName } = itemData;
    const { refresh } = this.params;
    const chosen = { salesDepartment, contractTypeId, contractTypeName };
    this.push('addSale', { code, ...chosen, itemData, refresh });
  }

  private delete = ({ contractNo }: ContractApplicationRow) =>
    this.run({
      ask: { title: '提示', text: '您是否确认删除？', cancel: '关闭' },
      wait: '删除中...',
      send: () => this.api.post('deleteContract', {}, { query: { contractNo } }),
      done: '已删除',
      then: this.params.refresh,
    });

  private async download({ frDownloadUrl, replaceDownloadUrlObj }: ContractApplicationRow) {
    if (frDownloadUrl) {
      return Linking.openURL(frDownloadUrl).catch((error: Error) =>
        this.inform({ title: '打开网页出错,请在电脑端操作', text: error.message }),
      );
    }
    const { url, fileName } = replaceDownloadUrlObj ?? {};
    if (!url) return this.tell('没有下载地址,请稍后再试');
    await downloadAndOpen(this, { address: url, name: fileName });
  }

  private sendLetter = ({ contractNo }: ContractApplicationRow, picked: MediaItem[]) =>
    this.run<MediaItem[], unknown>(
      {
        check: (files) => !files.length && '请选择文件',
        wait: '上传中',
        upload: async (files) => {
          const stored = await Promise.all(files.map(storeOnService));
          const lost = stored.find((outcome) => !outcome.ok);
          return lost ?? success(stored.flatMap((outcome) => (outcome.ok ? [outcome.data] : [])));
        },
        // The service adds them to those it has.
        send: async (files) => {
          const letter = (files as FileRef[]).map(({ fileId, originalFilename, fileSize }) => ({
            fileId,
            originalFilename,
            fileSize,
          }));
          const sent = await this.api.post('uploadAdditionalInfo', letter, { query: { contractNo } });
          return sent.ok ? sent : { ...sent, text: `上传失败 ${sent.text}` };
        },
        done: (reply) => String(reply || '上传成功'),
        then: this.params.refresh,
      },
      picked,
    );
}
