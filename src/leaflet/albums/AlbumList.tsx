import { createRef, type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { withQuery } from '@/base/net/address';
import { tokenInQuery } from '@/kit/Api';
import { pause } from '@/kit/pause';
import { basestyle } from '@/ui/basestyle';
import { colours, linkColor } from '@/ui/colours';
import { EvenText } from '@/ui/EvenText';
import { IconFont } from '@/ui/IconFont';
import { SharePanel } from '@/ui/media/SharePanel';
import { PressText } from '@/ui/press/PressText';
import { Touch } from '@/ui/press/Touch';
import { ListScreen } from '@/ui/screen/ListScreen';
import { text } from '@/ui/text';
import type { Code } from '../kit/records';
import type { AlbumShareUrls, SharedAlbumRow } from './records';
import { ShareAlbumModal } from './ShareAlbumModal';
import { albumLink, shareAlbum } from './sharing';

interface AlbumListReply {
  list?: SharedAlbumRow[];
  count?: number;
  shareUrls?: AlbumShareUrls | null;
  /** Of the user. */
  jobnum?: string;
  /** He may recommend albums. */
  set_recommand_auth?: boolean;
}

export interface AlbumColumn {
  title: string;
  /** Its part of the width. */
  flex: number;
  draw(album: SharedAlbumRow): ReactNode;
}

/** Saved albums, below each other in columns. */
export abstract class AlbumList<Params extends object = {}> extends ListScreen<
  SharedAlbumRow,
  Params,
  { hidesTip?: boolean }
> {
  override state: { hidesTip?: boolean } = {};
  protected abstract readonly endpoint: string;
  protected abstract readonly columns: AlbumColumn[];
  /** Stands above the albums until the user closes it. */
  protected readonly tip?: string;
  private readonly shareModes = createRef<ShareAlbumModal>();
  private readonly sharePanel = createRef<SharePanel>();

  list = this.paged<{ class_id?: Code }, AlbumListReply | null>({
    size: 20,
    load: (page) => this.api.get(this.endpoint, page, tokenInQuery),
  });

  protected readonly numberOfProducts: AlbumColumn = {
    title: '产品数量',
    flex: 2,
    draw: ({ id, product_num }) => (
      <PressText
        style={[styles.number, { color: linkColor() }]}
        onPress={() => this.push('albumShareDetail', { id })}
      >
        {product_num}
      </PressText>
    ),
  };

  protected readonly created: AlbumColumn = {
    title: '创建时间',
    flex: 3,
    draw: ({ create_time }) => <Text style={styles.text}>{create_time}</Text>,
  };

  protected readonly remark: AlbumColumn = {
    title: '备注信息',
    flex: 4,
    draw: (album) => (
      <Touch onPress={() => void this.editRemark(album)} aria-label="修改备注" style={styles.remark}>
        <Text numberOfLines={5} style={[styles.text, styles.remarkText]}>
          {album.remark}
        </Text>
        <IconFont name="edit" size={Size(13)} color={colours.link} />
      </Touch>
    ),
  };

  private async editRemark({ id, remark }: SharedAlbumRow) {
    const saved = await this.askForm({
      title: '修改备注信息',
      start: { remark: remark ?? '' },
      rows: () => [
        { kind: 'text', field: 'remark', hint: '请输入备注信息', multiline: true, required: false },
      ],
      of: String(id),
      ok: '保存',
      wait: '',
      send: (data) => this.api.post('updRemark', { data }, { path: { id } }),
      done: '修改成功！',
      failed: (reason) => `修改失败！${reason}`,
    });
    if (saved) this.list.update((rows) => rows.map((row) => (row.id === id ? { ...row, ...saved } : row)));
  }

  /** Lets the user choose how the album is read, and then to whom it goes. */
  protected share(
    { id, link_phone, remark }: SharedAlbumRow,
    { jobnum, date }: { jobnum?: string; date?: string },
  ) {
    const shareUrls = this.list.reply?.shareUrls;
    if (!shareUrls?.turnPages && !shareUrls?.longPic) return this.tell('暂无可分享的地址！');
    this.shareModes.current?.open(async (type) => {
      const link = albumLink(shareUrls, type);
      if (!link) return this.tell('暂无可该格式的分享地址！');
      // An iPhone shows no panel while another one is still going.
      await pause(300);
      shareAlbum(this.sharePanel.current, {
        link: withQuery(link, { id }),
        topPic: shareUrls.topPic,
        sharer: { jobnum, link_phone },
        remark,
        date,
      });
    });
  }

  protected override renderHeader() {
    return (
      <>
        {this.tip && !this.state.hidesTip && (
          <View style={styles.tip}>
            <Text style={styles.tipText}>{this.tip}</Text>
            <Touch onPress={() => this.setState({ hidesTip: true })} hitSlop={12} aria-label="关闭提示">
              <IconFont name="guanbi1" size={Size(16)} color={colours.label} />
            </Touch>
          </View>
        )}
        <View style={[styles.line, styles.head]}>
          {this.columns.map(({ title, flex }) => (
            <EvenText key={title} style={[styles.title, { flex }]}>
              {title}
            </EvenText>
          ))}
        </View>
      </>
    );
  }

  renderRow = (album: SharedAlbumRow) => (
    <View style={styles.line}>
      {this.columns.map(({ title, flex, draw }) => (
        <View key={title} style={[styles.cell, { flex }]}>
          {draw(album)}
        </View>
      ))}
    </View>
  );

  protected override renderFooter(): ReactNode {
    return (
      <>
        <ShareAlbumModal ref={this.shareModes} />
        <SharePanel ref={this.sharePanel} />
      </>
    );
  }
}

/** How an album is called in a question. */
export const nameOf = ({ remark }: SharedAlbumRow, unnamed: string) => (remark ? `"${remark}"` : unnamed);

const styles = StyleSheet.create({
  tip: { ...basestyle.horizontal, gap: 10, padding: 10, backgroundColor: '#FFF8EC' },
  tipText: { ...text.note, flex: 1 },
  line: {
    ...basestyle.horizontal,
    minHeight: 56,
    gap: 6,
    paddingHorizontal: 8,
    paddingVertical: 6,
    borderBottomWidth: 1,
    borderColor: colours.rule,
    backgroundColor: colours.white,
  },
  head: { minHeight: 40, backgroundColor: colours.tint },
  title: { ...text.note, fontWeight: 'bold', textAlign: 'center' },
  cell: { alignItems: 'center', justifyContent: 'center' },
  text: { ...text.note, color: colours.ink, textAlign: 'center' },
  number: { ...text.value, padding: 8, textDecorationLine: 'underline' },
  remark: { ...basestyle.horizontal, alignSelf: 'stretch', justifyContent: 'center', gap: 4, minHeight: 40 },
  remarkText: { flex: 1, textAlign: 'left' },
});
