import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { PluginList } from '@/base/native/PluginList';
import { settings } from '@/base/settings';
import { dial } from '@/kit/dial';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { MediaSwiper } from '@/ui/media/MediaSwiper';
import { DialogBox } from '@/ui/overlay/DialogBox';
import { OverlayModal } from '@/ui/overlay/OverlayModal';
import { FootButton } from '@/ui/press/FootButton';
import { Screen } from '@/ui/screen/Screen';
import { text } from '@/ui/text';
import { DoorPicture } from './DoorPicture';
import { encyclopedia, introOf } from './encyclopedia';

/** What the box with the parameters says of a door. */
const parameters = {
  menleixh: '门框型号',
  productname: '门框名称',
  menkuangzl: '门框种类',
  menkuanghd: '厚度',
  dikuangcl: '底框材料',
  biaomianfs: '表面方式',
  kaixiang: '开向',
  menshan: '门扇',
  jiaolian: '铰链',
  zhusuo: '主锁',
  fusuo: '副锁',
  maoyan: '猫眼',
  baozhuangfs: '包装方式',
};

type Parameter = keyof typeof parameters;

interface EncyclopediaProductDetail extends Partial<Record<Parameter, string>> {
  pic?: string;
  /** Pictures and videos. */
  piclist?: string[];
}

/** One door of the catalogue. */
export class ProductsDetail extends Screen<{ url: string }, { showsParameters: boolean }> {
  override title = '详情';
  override state = { showsParameters: false };
  protected override backend = encyclopedia;
  private readonly records = this.loads<EncyclopediaProductDetail[]>(() => this.api.get(this.params.url));

  protected override opened() {
    PluginList.eventCountWithAttributes('vkq_products', { type: '产品详情' });
  }

  private renderPictures({ piclist, pic }: EncyclopediaProductDetail) {
    const pictures = (piclist?.length ? piclist : [pic]).filter(isDataValid);
    return pictures.length ? (
      <MediaSwiper data={pictures} height={350} autoPlay={pictures.length > 1} canOpenGallery />
    ) : (
      <DoorPicture style={styles.noPicture} />
    );
  }

  private renderDoor = (door: EncyclopediaProductDetail) => (
    <>
      <ScrollView contentContainerStyle={styles.page}>
        {this.renderPictures(door)}
        <View style={styles.card}>
          <Text style={text.body}>{door.productname}</Text>
          <Text style={text.label}>
            {introOf([
              ['门类型号', door.menleixh],
              ['门框厚度', door.menkuanghd],
              ['门框种类', door.menkuangzl],
              ['门框材料', door.dikuangcl],
              ['表面方式', door.biaomianfs],
            ])}
          </Text>
        </View>
        <View style={styles.buttons}>
          <FootButton
            filled
            color="#10a6e2"
            text="查看参数"
            onPress={() => this.setState({ showsParameters: true })}
          />
          <FootButton filled color="#ff5400" text="联系客服" onPress={() => dial(settings.hotline)} />
        </View>
      </ScrollView>
      <Parameters door={door} visible={this.state.showsParameters} onClose={this.hideParameters} />
    </>
  );

  private hideParameters = () => this.setState({ showsParameters: false });

  protected override renderContent() {
    return this.renderLoadable(this.records, ([door]) => this.renderDoor(door!));
  }
}

interface ParametersProps {
  door: EncyclopediaProductDetail;
  visible: boolean;
  onClose(): void;
}

const Parameters = ({ door, visible, onClose }: ParametersProps) => {
  const { height } = useWindowDimensions();
  return (
    <OverlayModal visible={visible} onClose={onClose} style={styles.layer}>
      <DialogBox
        title="产品参数"
        onCloseMark={onClose}
        style={{ width: screenWidth - 30, height: 0.7 * height }}
      >
        {Object.entries(parameters).map(([name, label]) => (
          <View key={name} style={styles.parameter}>
            <Text style={text.body}>{label}：</Text>
            <Text style={styles.value}>{door[name as Parameter]}</Text>
          </View>
        ))}
      </DialogBox>
    </OverlayModal>
  );
};

const styles = StyleSheet.create({
  page: { gap: 15, paddingBottom: 20 },
  noPicture: { width: '100%', height: 350, backgroundColor: colours.white },
  card: { ...basestyle.card, gap: 8, padding: 12 },
  buttons: { ...basestyle.row, gap: 20, paddingHorizontal: 30 },
  layer: { alignItems: 'center', justifyContent: 'center' },
  parameter: { ...basestyle.row, paddingVertical: 6 },
  value: { ...text.body, flex: 1, color: '#ff5400' },
});
