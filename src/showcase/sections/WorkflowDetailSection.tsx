import { Component } from 'react';
import { nav } from '@/base/nav/nav';
import { Api } from '@/kit/Api';
import { Toast } from '@/ui/Toast';
import { WorkflowTools, type WorkflowLogin } from '@/workflow';
import { Example, Press } from '../Example';

const processes = [
  { templateId: '33', name: '报关申请', list: 'customhouseList' },
  { templateId: '34', name: '折价报废申请', list: 'discountedList' },
] as const;

const approvers = ['王小明(华东销售部)', '李芳', '欧阳海', '陈'].map((username) => ({ username }));

interface Row {
  form: { billNo: string; stateName: string };
}

interface State {
  login?: WorkflowLogin;
  rows: (Row & { templateId: string; name: string })[];
}

/** Details of the demo's applications, and the approver picker. Needs a login. */
export default class WorkflowDetailSection extends Component<{}, State> {
  override state: State = { rows: [] };

  override async componentDidMount() {
    const login = await WorkflowTools.getWorkflowToken();
    if (!login.ok) return Toast.show(login.text);
    const pages = await Promise.all(
      processes.map(async ({ templateId, name, list }) => {
        const data = { templateId, page: 1, pageSize: 8, status: '', searchKey: '' };
        const page = await new Api('workflow').post<{ list: Row[] }>(login.data.urls[list], { data });
        return page.ok ? page.data.list.map((row) => ({ ...row, templateId, name })) : [];
      }),
    );
    this.setState({ login: login.data, rows: pages.flat() });
  }

  private open = ({ templateId, name, ...rowData }: State['rows'][number]) =>
    nav.push('DeclareDetail', {
      templateId,
      title: name,
      rowData,
      urls: { workflow: this.state.login!.urls },
    });

  override render() {
    return (
      <>
        <Example title="WorkflowDetailView">
          {this.state.rows.map((row) => (
            <Press
              key={row.form.billNo}
              text={`${row.name}　${row.form.billNo}　${row.form.stateName}`}
              onPress={() => this.open(row)}
            />
          ))}
        </Example>
        <Example title="SelApprover">
          <Press
            text="转交给"
            onPress={() =>
              nav.push('selApprover', {
                approvers,
                label: 'username',
                title: '转交给',
                reBack: ({ username }) => Toast.show(username),
              })
            }
          />
        </Example>
      </>
    );
  }
}
