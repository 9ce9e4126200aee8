import { createRef } from 'react';
import { StyleSheet, Text } from 'react-native';
import { getfileManagerUrl } from '@/base/files/fileService';
import { ImageViewer } from '@/ui/media/ImageViewer';
import { PictureGrid } from '@/ui/media/PictureGrid';
import { SharePanel, type ShareAction } from '@/ui/media/SharePanel';
import { text } from '@/ui/text';
import { Toast } from '@/ui/Toast';
import { Example, Press } from '../Example';

const { imgview } = getfileManagerUrl();
const door = `${imgview}door`;
const site = `${imgview}site`;

const records = [
  { picurl: door, name: '防盗门样品' },
  { name: '没有图片' },
  { picurl: site, name: '三号楼安装现场，三樘门已完成调试，等待业主验收并签字确认后移交钥匙' },
];

const plain = createRef<ImageViewer>();
const described = createRef<ImageViewer>();
const panel = createRef<SharePanel>();
const withHead = createRef<SharePanel>();
const hanging = createRef<SharePanel>();

const link = 'https://example.com/a';

const actionsOf = (owner: typeof panel, ...titles: [string, string]): ShareAction[] =>
  titles.map((title, index) => ({
    id: title,
    title,
    glyph: index ? 'fuzhilianjiedizhi' : 'shoucang1',
    color: index ? '#58A0FF' : '#FF88AA',
    onPress: () => {
      owner.current?.closeShareModal();
      Toast.show(title);
    },
  }));

/** The picture viewer and the share panel. */
export default function ViewersSection() {
  return (
    <>
      <Example title="ImageViewer">
        <Press
          text="三张图片，从第二张开始"
          onPress={() => plain.current?.open([door, site, door], 1, '举证照片')}
        />
        <Press text="带说明，第二条没有图片" onPress={() => described.current?.open(records, 2)} />
        <Press text="图片不存在" onPress={() => plain.current?.open([`${imgview}missing`])} />
        <Press text="只有占位图" onPress={() => plain.current?.open(['door_nodata_height'])} />
      </Example>
      <Example title="PictureGrid">
        <PictureGrid pictures={[door, site, door, site, door]} column={4} width={320} />
      </Example>
      <Example title="SharePanel">
        <Press
          text="分享链接"
          onPress={() =>
            panel.current?.show({ title: '九步安装防盗门', describtion: '安装演示' }, null, link)
          }
        />
        <Press
          text="只分享到微信"
          onPress={() =>
            panel.current?.show({ title: '样品' }, ['wx', 'wxline'], '', () => Toast.show('已选择'))
          }
        />
        <Press
          text="另有操作和内容"
          onPress={() => withHead.current?.show({ title: '春季传单' }, null, link)}
        />
        <Press text="挂在导航栏下" onPress={() => hanging.current?.show({ title: '新闻' }, null, link)} />
      </Example>
      <ImageViewer ref={plain} />
      <ImageViewer ref={described} label="picurl" showIntro introLabel="name" />
      <SharePanel ref={panel} />
      <SharePanel
        ref={withHead}
        actions={() => actionsOf(withHead, '下载图片', '复制链接')}
        renderHead={({ address }) => <Text style={styles.head}>{address}</Text>}
        titles={{ wxline: '朋友圈' }}
      />
      <SharePanel ref={hanging} belowBar actions={() => actionsOf(hanging, '收藏', '复制链接地址')} />
    </>
  );
}

const styles = StyleSheet.create({ head: { ...text.label, margin: 12, textAlign: 'center' } });
