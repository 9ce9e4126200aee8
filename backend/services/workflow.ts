import { refuse, service } from '../service.ts';

/** The workflow service: its login, and how much waits for the user. */
export const workflow = service('/workflow', () => ({
  '/api/user/aliTokenLogin': ({ person, token }) =>
    person
      ? {
          token: `workflow-${token}`,
          userId: person.uid,
          userName: person.name,
          userPhone: person.phone,
          dept: '华东销售部',
          deptId: 'd12',
          dailyDept: '销售中心/华东销售部',
        }
      : refuse('登录失效', -2),
  '/api/instance/needToDoCount': ({ person }) =>
    person?.role === 'staff'
      ? [
          { templateId: 16, count: 2 },
          { templateId: 33, count: 1 },
          { templateId: 35, count: 4 },
        ]
      : [{ templateId: 32, count: 1 }],
}));
