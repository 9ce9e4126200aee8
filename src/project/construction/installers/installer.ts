import type { Api } from '@/kit/Api';
import type { ProjectMenuParams } from '../../kit/menu';

export interface InstallerRole {
  roleId: number | string;
  /** Its name. */
  role: string;
}

export interface InstallerRecord {
  id: number | string;
  name?: string;
  age?: number | string;
  /** Of the identity card. */
  cardid?: string;
  mobile?: string;
  province?: string;
  city?: string;
  county?: string;
  address?: string;
  /** The id of an `InstallerRole`. */
  role?: number | string | null;
  /** 1 = he may accept the work for somebody else. */
  replace_check?: number | string | null;
}

/** What people can do in a project. */
export const getRoles = (api: Api, projectid: number | string) =>
  api.get<InstallerRole[] | null>('roleUrl', { projectid });

/** A kind of team, as the menu of the project names it. */
export interface Team {
  typename?: string;
}

/** The project's own people are 1; whoever else fits its doors is 0. */
export type TeamType = '0' | '1';
export const typeOf = ({ typename }: Team): TeamType => (typename === '自有安装团队' ? '1' : '0');

export const isProxy = ({ replace_check }: Pick<InstallerRecord, 'replace_check'>) =>
  String(replace_check) === '1';

/** What the screens behind the list are opened with. */
export interface InstallerParams extends Pick<ProjectMenuParams, 'pjId' | 'pjName' | 'urls'> {
  teams: Team[];
  /** The people of the project have changed. */
  reBack?(): void;
}
