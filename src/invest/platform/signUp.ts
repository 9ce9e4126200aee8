import { emitEvent } from '@/base/events';
import type { Api } from '@/kit/Api';
import type { LumpSumProject } from './lumpSum';

type Named = Pick<LumpSumProject, 'id' | 'projectid'>;

const setSignUp = (api: Api, { id, projectid }: Named, enrollState: 0 | 1) =>
  api.post('signUrl', { projectid, projectId: id, enrollState });

/** The steps of signing up for a project, for `run`. */
export const signingUp = (api: Api, project: Named) => ({
  send: () => setSignUp(api, project, 1),
  done: '报名成功！',
  failed: (text: string) => `报名失败！${text}`,
  then: () => emitEvent('lumpSumChange'),
});

export const cancelling = (api: Api, project: Named, isZhaoShang: boolean) => ({
  send: () =>
    isZhaoShang
      ? setSignUp(api, project, 0)
      : api.post('cancelSign', { id: project.id }, { header: { method: 'put' } }),
  done: '取消报名成功！',
  failed: (text: string) => `取消失败！${text}`,
  then: () => emitEvent('lumpSumChange'),
});
