import { SubContent, type OperaSubitem, type RecordPage } from '@/stock/parts';

/** The records of one way to submit goods to the base general store. */
export class BaseStoreRecords extends SubContent {
  protected override getHttpData({ page, pagesize, ...asked }: Parameters<SubContent['getHttpData']>[0]) {
    return this.api.post<RecordPage>(
      'getUserTraceUrl',
      {
        operateIdStr: asked.oper_id,
        startTime: asked.startDate,
        endTime: asked.endDate,
        operateType: this.params.opertype,
        page,
        pageSize: pagesize,
      },
      { token: { query: 'token', body: 'token' } },
    );
  }

  protected override goDetail = (subitem: OperaSubitem) =>
    this.push('BaseStoreOperateRecordDetail', { subitem });
}
