import { Keyboard, StyleSheet, Text, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import { withQuery } from '@/base/net/address';
import type { Urls } from '@/base/records';
import { getProjectSysToken } from '@/base/tools/tokens';
import { listOf } from '@/kit/listOf';
import { OrderConfigTools } from '@/order/parts';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { FilterRow } from '@/ui/FilterRow';
import { FootBar } from '@/ui/FootBar';
import { explainPermissions } from '@/ui/media/explainPermissions';
import { FootButton } from '@/ui/press/FootButton';
import { Touch } from '@/ui/press/Touch';
import { ListScreen } from '@/ui/screen/ListScreen';
import { text } from '@/ui/text';
import { handoverTitles, type HandoverType } from './handover/handoverTypes';
import { ProjectCard, type ProjectRow } from './ProjectCard';

/** A page of the web that belongs to the project system. */
interface H5Module {
  menuname: string;
  url?: string;
  menuModId?: number | string;
}

interface ProjectListReply {
  list?: ProjectRow[];
  count?: number;
  project_type?: { id: number | string; name: string }[];
  /** The address of the menu of a project. */
  detailurl?: string;
  /** The endpoint tables of the stock balance, the journal and the handover. */
  urls?: Urls;
  jouralurls?: Urls;
  handOverurls?: Urls;
  h5Modules?: H5Module[];
}

/** The entry of the project system: every project of the user. */
export class ProjectList extends ListScreen<ProjectRow> {
  override title = '项目列表';
  protected override backend = 'project' as const;
  protected override entry = this.enters({
    tokenUrl: this.params.urls?.tokenurl ?? '',
    table: () => this.params.urls,
  });
  /** What the user answered last. */
  private handoverType: HandoverType = 'isProHandover';

  list = this.paged<{ searchKey: string; type: string }, ProjectListReply>({
    size: 20,
    query: { searchKey: '', type: '' },
    load: ({ searchKey, type, ...page }) =>
      this.api.get('getlisturl', { searchkey: searchKey, project_type: type, ...page }),
  });

  /** Doors are configured for a project in another way than for a dealer. */
  protected override opened() {
    void OrderConfigTools.clearConfigClass();
    this.endsWith(() => void OrderConfigTools.clearConfigClass());
  }

  protected override navBar() {
    return { rightButtonTitle: '离线扫码', onRightButtonPress: this.goOfflineCode };
  }

  private goOfflineCode = () =>
    explainPermissions('扫描二维码获取项目信息，需要您授予摄像头权限或存储权限?', () => {
      Keyboard.dismiss();
      this.push('offineScanCode', { fromPage: 'projectList' });
    });

  private get types() {
    const types = listOf(this.list.reply?.project_type);
    return [{ id: '', name: '全部项目' }, ...types.map(({ id, name }) => ({ id: String(id), name }))];
  }

  private typeOf = (id: unknown) => this.types.find((type) => type.id === String(id));

  private nameOf = ({ project_type }: ProjectRow) =>
    isDataValid(project_type) ? this.typeOf(project_type)?.name : undefined;

  protected override renderHeader() {
    return (
      <View style={basestyle.horizontal}>
        <FilterRow
          list={this.list}
          placeholder="请输入搜索关键字"
          options={this.types}
          field="type"
          keeps="id"
          style={styles.filter}
        />
        <Touch style={styles.handover} onPress={this.goProjectHandover}>
          <Text style={styles.handoverText}>项目移交</Text>
        </Touch>
      </View>
    );
  }

  private goProjectHandover = () => {
    const { proHandoverUrl, businessHandoverUrl } = this.list.reply?.handOverurls ?? {};
    const [manager, business] = [proHandoverUrl, businessHandoverUrl].map(isDataValid);
    if (manager && business) void this.askHandoverType();
    else if (manager || business) this.handOver(manager ? 'isProHandover' : 'isBusinessHandover');
    else this.tell('暂无权限');
  };

  private async askHandoverType() {
    const answer = await this.askForm({
      title: '选择移交类型',
      start: { type: this.handoverType },
      rows: () => [
        {
          kind: 'choice',
          field: 'type',
          options: Object.entries(handoverTitles).map(([id, name]) => ({ id, name })),
          label: 'name',
          keeps: 'id',
          chips: true,
        },
      ],
      ok: '确认',
      cancel: '关闭',
    });
    if (!answer) return;
    this.handoverType = answer.type;
    this.handOver(answer.type);
  }

  private handOver = (type: HandoverType) => {
    const getProjectUrl = this.endpoints?.getlisturl ?? '';
    const urls = { ...this.list.reply?.handOverurls, getProjectUrl };
    this.push('handOverIndex', { type, urls, refresh: this.refreshData });
  };

  override renderRow = (project: ProjectRow) => (
    <ProjectCard project={project} type={this.nameOf(project)} onPress={() => this.goOtherPage(project)} />
  );

  private goOtherPage({ projectid, project_name, project_xh }: ProjectRow) {
    Keyboard.dismiss();
    const funcUrl = this.list.reply?.detailurl ?? '';
    this.push('functionMenu', { pjId: projectid, pjName: project_name, pjXh: project_xh, funcUrl });
  }

  private toH5Module = async ({ url = '', menuname, menuModId }: H5Module) =>
    this.open('commonWebPage', {
      token: await getProjectSysToken(),
      url: withQuery(url, { menuId: menuModId }),
      pageTitle: menuname,
      noNav: true,
    });

  protected override renderFooter() {
    const { urls, jouralurls, h5Modules } = this.list.reply ?? {};
    const hasStock = isDataValid(urls?.inventoryurl);
    const pages = listOf(h5Modules).filter(({ url }) => isDataValid(url));
    // Where the server opens neither the stock nor a page, the journal stays closed as well.
    const isOpen = Object.keys(urls ?? {}).length > 0 || pages.length > 0;
    const hasJournal = isOpen && isDataValid(jouralurls?.getListUrl);
    return (
      <>
        {(hasStock || hasJournal || pages.length > 0) && (
          <FootBar>
            {hasStock && (
              <FootButton
                filled
                text="基地库存结存汇总"
                onPress={() => this.push('stockSumTable', { urls, level: 'one' })}
              />
            )}
            {hasJournal && (
              <FootButton
                filled
                text="施工日记账"
                onPress={() => this.push('ConsJournal', { urls: jouralurls })}
              />
            )}
            {pages.map((page) => (
              <FootButton filled key={page.url} text={page.menuname} onPress={() => this.toH5Module(page)} />
            ))}
          </FootBar>
        )}
      </>
    );
  }
}

const styles = StyleSheet.create({
  filter: { flex: 1, marginRight: 0 },
  handover: { height: 40, justifyContent: 'center', paddingHorizontal: 10 },
  handoverText: { ...text.value, color: colours.link },
});
