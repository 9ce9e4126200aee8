import { createRef } from 'react';
import { Keyboard } from 'react-native';
import { failure, pending, success } from '@/base/outcome';
import { storeFile } from '@/base/tools/uploads';
import { Api } from '@/kit/Api';
import { listOf } from '@/kit/listOf';
import { needed } from '@/kit/needed';
import { FootBar } from '@/ui/FootBar';
import { orRetry, untilLoaded } from '@/ui/form/orRetry';
import { RowFace } from '@/ui/form/RowFace';
import { RowFormScreen } from '@/ui/form/RowFormScreen';
import type { Row } from '@/ui/form/rows';
import type { BgmPlayer } from '@/ui/media/BgmPlayer';
import type { MediaItem } from '@/ui/media/mediaItem';
import { FootButton } from '@/ui/press/FootButton';
import { StaffPicker } from '../audience/StaffPicker';
import { countOf } from '../kit/countOf';
import { MicroLeafletCache } from '../kit/MicroLeafletCache';
import { musicRows, offeredTracks, type TracksReply } from '../kit/musicRows';
import { isCode, type LeafletParams, type MicroLeafletRecord } from '../kit/records';
import { areasOf } from './areas';
import { bodyOf, emptyLeaflet, formOf, type LeafletDetail, type LeafletForm } from './leafletForm';
import { LeafletPreviewModal } from './LeafletPreviewModal';

interface EditorParams extends LeafletParams {
  /** The leaflet to edit or, with `isCopy`, to begin a new one with. */
  rowData?: Pick<MicroLeafletRecord, 'id'>;
  isCopy?: boolean;
  /** A leaflet was saved. */
  callback?(): void;
}

const layouts = [
  { label: '长图式', value: '1' },
  { label: '翻页式', value: '2' },
];
const periods = [
  { label: '不限制', value: 1 },
  { label: '按时间段', value: 2 },
];

/** Makes a leaflet, or changes one. */
export class MicroLeafletAdd extends RowFormScreen<EditorParams> {
  private readonly storedId = this.params.rowData?.id;
  private readonly isEdit = Boolean(this.storedId) && !this.params.isCopy;
  override title = this.isEdit ? '编辑传单' : '传单制作';
  protected override backend = 'microLeaflet' as const;

  protected override get sentFrom() {
    return this.params.isCopy ? `leaflet ${this.storedId}` : super.sentFrom;
  }

  private readonly player = createRef<BgmPlayer>();
  private readonly preview = createRef<LeafletPreviewModal>();

  /** Saving replaces the whole leaflet. Rows of lists are old, and lack people and areas. */
  private readonly leaflet = this.loads(() => pending(() => this.loadLeaflet()), { later: true });
  protected override entry = this.storedId ? this.leaflet : undefined;
  private readonly options = this.loads(() =>
    needed(MicroLeafletCache.getDropDown(this.endpoints?.dropDown ?? '')),
  );
  private readonly tracks = this.loads(() => pending(() => this.loadTracks()));

  form = this.rowForm<LeafletForm>(emptyLeaflet, (leaflet) => this.rowsFor(leaflet));

  private async loadLeaflet() {
    const reply = await this.api.get<LeafletDetail | null>('getLeafletDetal', { id: this.storedId });
    if (!reply.ok) return failure(`获取传单数据失败！${reply.text}`, reply);
    return reply.data?.id ? success(reply.data) : failure('获取传单数据失败！');
  }

  private async loadTracks() {
    const platform = new Api('platform', () => this.endpoints);
    const reply = await platform.get<TracksReply>('getBgMusic');
    return reply.ok ? success(offeredTracks(reply.data, this.form)) : reply;
  }

  protected override opened() {
    if (this.leaflet.data) this.form.restore(formOf(this.leaflet.data));
  }

  /** The next screen may have music of its own. */
  protected override covered() {
    this.player.current?.pause();
  }

  private rowsFor(leaflet: LeafletForm): Row<LeafletForm>[] {
    const { options, tracks, player } = this;
    const { classTypeData, template, scopeMenus } = options.data ?? {};
    const { product, music, releaseStartDate, people = [], areas = [] } = leaflet;
    return [
      orRetry<LeafletForm>(options, {
        kind: 'choice',
        title: '分类',
        field: 'typeId',
        options: classTypeData,
        label: 'label',
        keeps: 'value',
        locked: untilLoaded(options),
      }),
      { kind: 'text', title: '名称', field: 'name' },
      { kind: 'text', title: '描述', field: 'details', multiline: true, required: false },
      {
        kind: 'files',
        title: '图片',
        note: '（最多30张，长按可拖动排序）',
        field: 'pictures',
        missing: '请选择图片',
        max: 30,
        store: (picture) => storeFile(this.endpoints?.postImgUrl ?? '', picture),
        picker: { changeScrollEnabled: this.letScroll },
        follows: this.withoutProduct,
      },
      {
        kind: 'pick',
        title: '产品图片',
        field: 'product',
        text: product?.productName,
        hint: '从产品中选择',
        required: false,
        pick: this.pickProduct,
      },
      {
        kind: 'choice',
        title: '页面模式',
        field: 'pageMode',
        options: layouts,
        label: 'label',
        keeps: 'value',
        chips: true,
      },
      orRetry<LeafletForm>(options, {
        kind: 'choice',
        title: '风格模板',
        field: 'styleTemplateId',
        options: template,
        label: 'name',
        keeps: 'id',
        chips: true,
        required: false,
        follows: (_, style) => ({ styleUrl: style?.url }),
      }),
      ...musicRows({ tracks, chosen: music, player, required: true }),
      {
        kind: 'choice',
        title: '发布时间',
        field: 'releaseTimeType',
        options: periods,
        label: 'label',
        keeps: 'value',
        chips: true,
      },
      {
        kind: 'period',
        title: '发布日期',
        field: ['releaseStartDate', 'releaseEndDate'],
        shown: isCode(leaflet.releaseTimeType, 2),
        missing: releaseStartDate ? '请选择发布截止时间' : '请选择发布开始时间',
      },
      orRetry<LeafletForm>(options, {
        kind: 'choice',
        title: '发布范围',
        field: 'releaseScopeType',
        options: listOf(scopeMenus).filter(({ value }) => ['1', '2', '3'].includes(String(value))),
        label: 'label',
        keeps: 'value',
        chips: true,
      }),
      {
        kind: 'own',
        field: 'people',
        shown: isCode(leaflet.releaseScopeType, 2),
        missing: !people.length && '请选择发布范围的人员',
        render: (set) => (
          <StaffPicker urls={this.endpoints} chosen={people} onChoose={(chosen) => set({ people: chosen })}>
            <RowFace
              row={{
                kind: 'pick',
                title: '人员',
                note: countOf(people),
                field: 'people',
                pick: () => undefined,
              }}
              isHasRightIcon
              content={people.map(({ userName }) => userName).join('、')}
            />
          </StaffPicker>
        ),
      },
      {
        kind: 'tree',
        title: '区域',
        note: countOf(areasOf(areas)),
        field: 'areas',
        from: { url: 'getAreaList' },
        // Regions go out by their names: paths, whatever ids the service has for them.
        id: 'idName',
        several: true,
        columns: true,
        shown: isCode(leaflet.releaseScopeType, 3),
        missing: '请选择发布范围的区域',
      },
    ];
  }

  /** Without pictures it is forgotten whose they were. */
  private withoutProduct = (pictures: MediaItem[]) => (pictures.length ? {} : { product: undefined });

  private pickProduct = () =>
    this.push('MicroLeafletChooseFromProduct', {
      selProduct: this.form.values.product,
      callback: (product) => this.form.set({ product, pictures: [...listOf(product.piclist)] }),
    });

  private openPreview = () => {
    Keyboard.dismiss();
    const { pictures, music, name, details, styleUrl, pageMode } = this.form.values;
    if (!pictures.length) return this.tell('请先选择图片！');
    this.player.current?.pause();
    const { phone, userName } = this.params.userInfo ?? {};
    void this.preview.current?.open(
      { name, details, styleUrl, pageMode, phone, userName, imgList: pictures, bgmUrl: music?.url },
      'add',
      (sorted = []) => this.form.set({ pictures: sorted }, this.withoutProduct(sorted)),
    );
  };

  private submit = this.sends(this.form, {
    wait: '提交中',
    send: (leaflet) =>
      this.isEdit
        ? this.api.post('updateLeaflet', bodyOf(leaflet, this.storedId!), { header: { method: 'put' } })
        : this.api.post('addLeaflet', bodyOf(leaflet, null)),
    done: this.isEdit ? '修改成功' : '提交成功,待审核',
    failed: (reason) => reason || '提交失败!',
    then: () => {
      this.params.callback?.();
      if (this.isEdit) return this.back();
      this.form.reset();
      this.scrollToTop();
    },
  });

  private openOwn = () => {
    const { roleAuth, userInfo } = this.params;
    this.push('MicroLeafletMy', { roleAuth, userInfo, pageTitle: '我的制作', pageType: 'myMake' });
  };

  protected override navBar() {
    return this.isEdit ? {} : { rightButtonTitle: '我的制作', onRightButtonPress: this.openOwn };
  }

  protected override renderFooter() {
    return (
      <>
        <FootBar>
          <FootButton text="预览" onPress={this.openPreview} />
          <FootButton text="提交" filled onPress={this.submit} />
        </FootBar>
        <LeafletPreviewModal ref={this.preview} urls={this.endpoints} />
      </>
    );
  }
}
