/** What the list shows of an application of each template, and where it looks for words. */
interface Layout {
  applicant: string;
  fields: [title: string, key: string][];
  search: string[];
}

export const layouts: Record<string, Layout | undefined> = {
  39: {
    applicant: 'applyUser',
    fields: [
      ['申请部门', 'applyUserDept'],
      ['基地或园区', 'wfBase'],
      ['车牌号', 'wfPlateNumber'],
      ['客户', 'wfCustomer'],
      ['数量或重量', 'wfQuantityOrWeight'],
      ['发货时间', 'wfDeliveryDate'],
    ],
    search: ['bill_no', 'wf_base', 'wf_customer', 'wf_plate_number'],
  },
  50: {
    applicant: 'wfApplyUser',
    fields: [
      ['公司名称', 'wfApplyCompany'],
      ['申请日期', 'wfApplyDate'],
    ],
    search: ['bill_no', 'wf_apply_date', 'wf_apply_user', 'wf_apply_company'],
  },
  51: {
    applicant: 'wfApplyUser',
    fields: [
      ['公司名称', 'wfApplyCompany'],
      ['报销日期', 'wfExpenseDate'],
      ['收款方式', 'wfReceiveWay'],
      ['总金额', 'wfExpenseTotalMoney'],
    ],
    search: ['bill_no', 'wf_apply_user', 'wf_expense_date'],
  },
};
