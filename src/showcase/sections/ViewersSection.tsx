import { createRef } from 'react';
import { getfileManagerUrl } from '@/base/files/fileService';
import { ImageViewer } from '@/ui/media/ImageViewer';
import { SharePanel } from '@/ui/media/SharePanel';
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
      <Example title="SharePanel">
        <Press
          text="分享链接"
          onPress={() =>
            panel.current?.show(
              { title: '九步安装防盗门', describtion: '安装演示' },
              null,
              'https://example.com/a',
            )
          }
        />
        <Press
          text="只分享到微信"
          onPress={() =>
            panel.current?.show({ title: '样品' }, ['wx', 'wxline'], '', () => Toast.show('已选择'))
          }
        />
      </Example>
      <ImageViewer ref={plain} />
      <ImageViewer ref={described} label="picurl" showIntro introLabel="name" />
      <SharePanel ref={panel} />
    </>
  );
}
