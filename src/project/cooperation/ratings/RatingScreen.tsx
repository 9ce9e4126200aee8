import { StyleSheet, View } from 'react-native';
import { colours } from '@/ui/colours';
import { Screen } from '@/ui/screen/Screen';
import { InspectedProjects } from './InspectedProjects';
import { OwnRatingHead } from './OwnRatingHead';
import type { SubcontractorRating } from './rating';
import { SubcontractorList } from './SubcontractorList';
import type { PlatformReply } from '../PlatformList';

export interface RatingScreenParams {
  /** "1" for a subcontractor, who sees himself alone. */
  role?: string;
  /** The subcontractor whose projects are shown. */
  rowData?: SubcontractorRating;
}

/** How subcontractors are rated: all of them, the projects of one, or the user's own. */
export class RatingScreen extends Screen<RatingScreenParams> {
  private readonly isOwn = String(this.params.role) === '1';
  private readonly chosen = Object.keys(this.params.rowData ?? {}).length ? this.params.rowData : undefined;
  override title = this.chosen?.fbsName ?? '分包商评级列表';

  private readonly own = this.loads(() => this.api.get<PlatformReply<SubcontractorRating>>('getFbsList'), {
    later: !this.isOwn,
    isEmpty: () => false,
    forgets: true,
  });

  protected override renderNavBar() {
    return this.isOwn && this.own.phase === 'ready' ? null : super.renderNavBar();
  }

  protected override renderContent() {
    if (this.isOwn) return this.renderLoadable(this.own, () => this.renderOwn());
    if (this.chosen) return this.renderPart(InspectedProjects, { subcontractor: this.chosen });
    return this.renderPart(SubcontractorList, {});
  }

  private renderOwn() {
    const subcontractor = this.own.data?.subitem?.[0] ?? {};
    const refresh = () => void this.own.reload();
    return (
      <>
        <OwnRatingHead rating={subcontractor} goBack={this.leave} />
        <View style={styles.card}>
          {this.renderPart(InspectedProjects, { subcontractor, isOwn: true, refresh })}
        </View>
      </>
    );
  }
}

const styles = StyleSheet.create({
  // Its upper edge lies over the picture above.
  card: {
    flex: 1,
    marginTop: -35,
    marginHorizontal: 15,
    borderTopLeftRadius: 10,
    borderTopRightRadius: 10,
    overflow: 'hidden',
    backgroundColor: colours.white,
  },
});
