import { backends } from '@/base/backends';
import { failure, pending, success } from '@/base/outcome';
import { settings } from '@/base/settings';
import type { TokenRecord } from '@/base/records';
import { guest, readMainToken } from '@/base/tools/tokens';
import { enterBy } from '@/base/tools/tokenWays';
import { Api } from '@/kit/Api';
import { getCheckNode } from './checkNode';
import type { tokenKeyOf } from './process';
import type { WorkflowTemplateField } from './records';
import { workflowUrls, type WorkflowUrlTable } from './urls';

/** The user as the workflow service knows him. */
interface LoginReply extends TokenRecord {
  userPhone?: string;
  userId?: string;
  userName?: string;
  dept?: string;
  deptId?: string;
  /** Two departments, the upper one first: "销售中心/华东销售部". */
  dailyDept?: string;
}

export interface WorkflowUserInfo {
  phone?: string;
  id?: string;
  text?: string;
  deptName?: string;
  deptId?: string;
  deptSecond: string;
  dept: string;
  /** Fields of the approval step, with the options that the screens of a process find for them. */
  checkNext: WorkflowTemplateField;
  checkUser: WorkflowTemplateField;
  curccUser: WorkflowTemplateField;
}

export interface WorkflowLogin {
  urls: WorkflowUrlTable;
  userInfo: WorkflowUserInfo;
}

function userInfoOf({ userPhone, userId, userName, dept, deptId, dailyDept }: LoginReply): WorkflowUserInfo {
  const [upper, lower] = dailyDept?.split('/') ?? [];
  const { checkNext, checkUser, curccUser } = getCheckNode();
  return {
    phone: userPhone,
    id: userId,
    text: userName,
    deptName: dept,
    deptId,
    deptSecond: upper || '无',
    dept: lower || '无',
    checkNext,
    checkUser,
    curccUser,
  };
}

/** The login itself goes out with the main token. */
const entrance = new Api({ ...backends.platform, token: { header: 'alitoken' } });

let lastBase = settings.workflowUrl;

/** The base of the last login, or the setting. */
export const mainUrl = () => lastBase;

/**
 * Logs in to the workflow service; without a base to the one of the last login. The token is kept under `tokenKey`,
 * and renews itself.
 */
export const getWorkflowToken = (
  base?: string,
  templateId?: number | string,
  tokenKey: ReturnType<typeof tokenKeyOf> = 'WorkflowToken',
) =>
  pending<WorkflowLogin>(async () => {
    const url = (lastBase = base || lastBase);
    if ((await readMainToken()) === guest) return failure('请登录');
    const login = await enterBy(tokenKey, () =>
      entrance.get<LoginReply>(`${url}/api/user/aliTokenLogin`, { templateId }),
    );
    return login.ok ? success({ urls: workflowUrls(url), userInfo: userInfoOf(login.data.record!) }) : login;
  });
