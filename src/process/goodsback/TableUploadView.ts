import { isIOS } from '@/base/constStr';
import { FileListView } from '@/workflow/parts';

const tables = /\.(pdf|xlsx?|docx?|zip|rar)$/i;

/** An iPhone tells less of a file before it is chosen: there only these are refused. */
const noTables = [
  ...['log', 'html', 'js', 'bat', 'class', 'java', 'pro', 'sql', 'ppt', 'pptx', 'txt', 'jpg', 'jpeg', 'png'],
  ...['mp4', 'mp3', 'xml', 'sqlite', 'data', '', 'json', 'lock'],
];

/** Tables and documents, which the user chooses among the files of his phone. */
export class TableUploadView extends FileListView {
  protected override readonly uploadText = '上传表格';
  protected override readonly fileFilter = isIOS ? noTables : tables;

  override showTips() {
    this.chooseFile();
  }
}
