import { emitEvent } from '@/base/events';
import { pending, success } from '@/base/outcome';
import { navheight } from '@/base/constStr';
import { looksSame } from '@/ui/looksSame';
import { NavBar } from '@/ui/NavBar';
import { PageUnderBar } from '@/ui/PageUnderBar';
import { RetryView } from '@/ui/RetryView';
import { Screen } from '@/ui/screen/Screen';
import { lumpSum } from '../calls';
import { readProject, type LumpSumProject } from './lumpSum';
import { lookOf } from './looks';
import { ProjectFacts } from './ProjectFacts';
import { ProjectHead } from './ProjectHead';
import { cancelling, signingUp } from './signUp';
import { SignUpButton } from './SignUpButton';

export interface ContractSystemDetailParams {
  /** The project as the list shows it. */
  rowData: LumpSumProject;
  isZhaoShang: boolean;
}

/** The bar comes in while the head scrolls away. */
const fade: [number, number][] = [
  [navheight / 2, 0],
  [navheight, 1],
];

/** A project at a fixed price, and the way to sign up for it. */
export class ContractSystemDetail extends Screen<ContractSystemDetailParams> {
  override title = '招标详情';
  protected override backend = lumpSum;

  private readonly project = this.loads<LumpSumProject | undefined>(
    () =>
      pending(async () => {
        const { id, projectid } = this.params.rowData;
        const query = { page: 1, pageSize: 1, id: projectid ?? id };
        const found = await this.api.get<{ list?: LumpSumProject[] | null } | null>('listUrl', query);
        return found.ok ? success(found.data?.list?.[0]) : found;
      }),
    // Should it not load again after a sign-up, it must not offer the same once more.
    { first: this.params.rowData, later: true, forgets: true },
  );

  protected override opened() {
    void this.compare();
  }

  /** The lists show what was there when they were loaded. */
  private async compare() {
    await this.reload();
    if (!looksSame(this.project.data, this.params.rowData)) emitEvent('lumpSumChange');
  }

  private reload = () => this.busy.during(this.project.reload());

  private operate = (isSignedUp: boolean) => {
    const { rowData, isZhaoShang } = this.params;
    const steps = isSignedUp ? cancelling(this.api, rowData, isZhaoShang) : signingUp(this.api, rowData);
    return this.run({
      ...steps,
      then: () => {
        steps.then();
        return this.reload();
      },
      unanswered: () => this.checkOutcome(this.project),
    });
  };

  /** The head of the page has a bar of its own. */
  protected override renderNavBar() {
    return this.project.phase === 'ready' ? null : super.renderNavBar();
  }

  protected override renderContent() {
    if (this.project.phase === 'empty') return <RetryView text="暂无数据" onRetry={this.reload} />;
    return this.renderLoadable(this.project, (record) => {
      const project = readProject(record);
      const { ground, stamp } = lookOf(project);
      const isSignedUp = project.standing === 'signedUp';
      const bar = { title: this.title, leftIconName: 'return', onLeftButtonPress: this.leave } as const;
      return (
        <>
          <PageUnderBar fade={fade} bar={<NavBar {...bar} backgroundColor={stamp?.color} />}>
            <ProjectHead
              project={project}
              ground={ground}
              bar={<NavBar {...bar} backgroundColor="transparent" />}
            />
            <ProjectFacts project={project} stamp={stamp} />
          </PageUnderBar>
          {project.phase === 'open' && project.standing && (
            <SignUpButton
              isSignedUp={isSignedUp}
              ground={ground}
              onPress={() => void this.operate(isSignedUp)}
            />
          )}
        </>
      );
    });
  }
}
