import type { OptionSource, Row } from '@/ui/form/rows';
import { filingAddress, filings, noFiling, type Filing } from './filings';

/** An entry of the register of project numbers. */
interface NumberedProject {
  projectXh?: string;
  projectName?: string;
  projectAddress?: string;
}

/** What a form starts with that names a project by its number. */
export const noProject = { projectSource: '', projectNo: '', projectName: '' };

export type ProjectFields = typeof noProject;

interface Host {
  form: { values: Partial<ProjectFields> };
}

const sources = { filing: '项目报备', register: '项目序号管理' };

/** It answers a bare list of some of its projects, and is asked for the newer numbers while nothing is typed. */
const register: OptionSource = {
  url: 'progdoorProject',
  localFilter: false,
  firstSearch: 'A',
  load: (api, { searchKey }) => api.get('progdoorProject', { searchKey }),
};

/** What else a form may hold of a project. */
const otherParts = { projectProvince: '', projectCity: '', projectArea: '', ...noFiling };

/** Name and address belong to the number, and nothing of another project stays. A form takes what it has fields for. */
const projectOf = ({ form }: Host, projectName = '', projectAddress = '') =>
  Object.fromEntries(
    Object.entries({ ...otherParts, projectName, projectAddress }).filter(([field]) => field in form.values),
  );

const number = { kind: 'choice', title: '项目序号', field: 'projectNo' } as const;

/** The project number where it always comes from the register. */
export const registerRow = (host: Host): Row<Omit<ProjectFields, 'projectSource'>> => ({
  ...number,
  from: register,
  label: 'projectXh',
  keeps: 'projectXh',
  follows: (projectNo, { projectName, projectAddress }: NumberedProject) =>
    projectNo === host.form.values.projectNo
      ? // Chosen once more, it asks anew for a name that the user has typed. The rest of the project stays.
        { projectNo, projectName: projectName ?? '' }
      : projectOf(host, projectName, projectAddress),
});

/** The project number, from a filing or from the register. */
export const projectRows = (host: Host): Row<ProjectFields>[] => [
  {
    kind: 'choice',
    title: '项目序号来源',
    field: 'projectSource',
    options: Object.values(sources),
    chips: true,
    follows: () => ({ projectNo: '' }),
  },
  host.form.values.projectSource === sources.filing
    ? {
        ...number,
        from: filings,
        label: 'projectCode',
        keeps: 'projectCode',
        follows: (_, filing: Partial<Filing>) => projectOf(host, filing.projectName, filingAddress(filing)),
      }
    : registerRow(host),
];
