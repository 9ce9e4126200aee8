import { createRef } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { pending, success } from '@/base/outcome';
import type { Urls } from '@/base/records';
import { settings } from '@/base/settings';
import { Draft } from '@/kit/Draft';
import { colours } from '@/ui/colours';
import { FieldsPage } from '@/ui/FieldsPage';
import { FootBar } from '@/ui/FootBar';
import { FormRows } from '@/ui/form/FormRows';
import { RowForm } from '@/ui/form/RowForm';
import type { Row } from '@/ui/form/rows';
import { sendingRows } from '@/ui/form/sendingRows';
import { LoadingOverlay } from '@/ui/LoadingOverlay';
import type { BgmPlayer } from '@/ui/media/BgmPlayer';
import { NavBar } from '@/ui/NavBar';
import { OpenedByRef } from '@/ui/overlay/OpenedByRef';
import { OverlayModal } from '@/ui/overlay/OverlayModal';
import { FootButton } from '@/ui/press/FootButton';
import { musicRows, offeredTracks, type TracksReply } from '../kit/musicRows';
import type { BgmTrack } from '../kit/records';
import type { AlbumProducts } from './AlbumProducts';
import { PreviewModal } from './PreviewModal';
import { recommendRows } from './recommendRows';
import type { AlbumClasses, AlbumShareInput, AlbumShareUrls } from './records';
import { shareTypes } from './sharing';

interface AlbumForm extends Omit<AlbumShareInput, 'is_recommend' | 'bgm_url' | 'bgm_name'> {
  recommends?: boolean;
  music?: BgmTrack;
}

declare module '@/base/storage/keys' {
  interface StorageRecords {
    /** The next album begins with it. */
    tempStorageUserInput: AlbumForm;
  }
}

export interface SavedAlbum {
  shareUrls?: AlbumShareUrls | null;
  jobnum?: string;
}

interface SaveShareModalProps {
  urls?: Urls;
  products: AlbumProducts;
  /** The user wants more products: leads to the library. */
  onAdd(): void;
  onSaved(isToBeShared: boolean, input: AlbumShareInput, album: SavedAlbum): void;
}

const start: AlbumForm = {
  share_type: 'horizontal',
  remark: '',
  addr_province: '',
  addr_city: '',
  addr_county: '',
  addr_detail: '',
  share_man: '',
  link_phone: settings.hotline,
  recommends: true,
};

/** Saves the gathered products as an album. What was filled in is there again for the next one. */
export class SaveShareModal extends OpenedByRef<SaveShareModalProps, true> {
  private readonly page = createRef<FieldsPage>();
  private readonly player = createRef<BgmPlayer>();
  private readonly preview = createRef<PreviewModal>();

  private readonly classes = this.loads<AlbumClasses | null>(() => this.api.get('getAlbumClass'));
  private readonly form = this.uses(new RowForm<AlbumForm>(start, (album) => this.rowsFor(album)));
  private readonly draft = this.uses(new Draft(this.form, 'tempStorageUserInput'));
  private readonly restored = this.restore();
  private readonly tracks = this.loads<BgmTrack[]>(() => this.loadTracks());

  private async restore() {
    this.form.isToBeSent = true;
    await this.draft.restore();
    if (!this.form.values.link_phone) this.form.fill({ link_phone: settings.hotline });
  }

  private loadTracks = () =>
    pending<BgmTrack[]>(async () => {
      const reply = await this.api.get<TracksReply>('getBgmList');
      await this.restored;
      return reply.ok ? success(offeredTracks(reply.data, this.form)) : reply;
    });

  private rowsFor({ recommends, music }: AlbumForm): Row<AlbumForm>[] {
    const { mayRecommend } = this.props.products;
    return [
      {
        kind: 'text',
        title: '分享人',
        field: 'share_man',
        hint: '请输入分享人姓名',
        missing: '请输入分享人姓名！',
      },
      { kind: 'text', title: '联系电话', field: 'link_phone', keyboard: 'phone-pad', required: false },
      {
        kind: 'region',
        title: '联系地址',
        field: ['addr_province', 'addr_city', 'addr_county'],
        hint: '请选择联系地址',
      },
      { kind: 'text', title: '详细地址', field: 'addr_detail', required: false },
      {
        kind: 'choice',
        title: '分享模式',
        field: 'share_type',
        options: shareTypes,
        label: 'title',
        keeps: 'type',
        chips: true,
        missing: '请选择分享模式!',
      },
      { kind: 'switch', title: '推荐图册', field: 'recommends', shown: mayRecommend },
      ...recommendRows({
        classes: this.classes,
        retry: () => this.classes.reload(),
        shown: mayRecommend && recommends,
        titles: ['图册分类', '查看范围'],
        missing: ['请选择图册分类！', '请选择查看范围!'],
      }),
      { kind: 'text', title: '备注', field: 'remark', multiline: true, required: false },
      ...musicRows({ tracks: this.tracks, chosen: music, player: this.player }),
    ];
  }

  override open() {
    super.open(true);
  }

  /** The user goes to add products, and comes back to another maker. */
  keepForLater = () => this.draft.keep();

  private get input(): AlbumShareInput {
    const { recommends, music, class_info, dept_info, ...input } = this.form.values;
    return {
      ...input,
      is_recommend: recommends ? 1 : 2,
      bgm_url: music?.url ?? '',
      bgm_name: music?.file_name ?? '',
      ...(this.props.products.mayRecommend && recommends && { class_info, dept_info }),
    };
  }

  private openPreview = () => {
    Keyboard.dismiss();
    this.player.current?.pause();
    this.preview.current?.open({ input: this.input });
  };

  private save = (isToBeShared: boolean) => {
    const { form, props } = this;
    if (!props.products.ids.length) return this.tell('请选择要分享的产品！');
    Keyboard.dismiss();
    form.tidy();
    const steps = sendingRows<AlbumForm, SavedAlbum | null>(
      form,
      {
        wait: '保存中..',
        send: async () => {
          await this.draft.keep();
          return this.api.post('saveShareData', { data: { productids: props.products.ids, ...this.input } });
        },
        done: '保存成功！',
        failed: (reason) => `保存失败！${reason}`,
        then: (album) => {
          this.close();
          props.onSaved(isToBeShared, this.input, album ?? {});
        },
      },
      (problem) => {
        const row = form.tells(problem);
        if (row) void this.page.current?.reveal(row);
      },
    );
    return void this.run(steps, form.sent);
  };

  private renderForm() {
    const { form, api, pickDate, tell } = this;
    return (
      <View style={styles.screen}>
        <NavBar title="制作电子图册" leftIconName="return" onLeftButtonPress={this.leave} />
        <FieldsPage ref={this.page}>
          <FormRows
            {...{ form, api, pickDate, tell }}
            reveal={(row) => void this.page.current?.reveal(row)}
          />
        </FieldsPage>
        <FootBar>
          <FootButton text="预览" onPress={this.openPreview} />
          <FootButton text="保存" onPress={() => this.save(false)} />
          <FootButton text="保存并分享" filled onPress={() => this.save(true)} />
        </FootBar>
        <LoadingOverlay loading={this.busy.loadingWait} text={this.busy.loadingWaitText} />
        <PreviewModal
          ref={this.preview}
          urls={this.props.urls}
          products={this.props.products}
          onAdd={this.props.onAdd}
        />
      </View>
    );
  }

  override render() {
    return (
      <OverlayModal visible={this.state.isVisible} animationType="slide" onRequestClose={this.leave}>
        {this.renderForm()}
      </OverlayModal>
    );
  }
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colours.tint } });
