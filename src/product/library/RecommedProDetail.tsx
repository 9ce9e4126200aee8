import { createRef, type ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { screenWidth, Size } from '@/base/constStr';
import { PluginList } from '@/base/native/PluginList';
import { afterLogin } from '@/base/nav/loginGuard';
import { withQuery } from '@/base/net/address';
import { failure, pending, success } from '@/base/outcome';
import { readHome } from '@/base/tools/homeModules';
import { toItemModule } from '@/home';
import { checkLogin } from '@/base/tools/tokens';
import { tokenInQuery } from '@/kit/Api';
import { listOf } from '@/kit/listOf';
import { requireLogin } from '@/kit/requireLogin';
import { NewsSharePanel } from '@/news/parts';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import type { GlyphName } from '@/ui/icons/glyphs';
import { MediaSwiper } from '@/ui/media/MediaSwiper';
import { VideoPlayer } from '@/ui/media/video/VideoPlayer';
import { PressText } from '@/ui/press/PressText';
import { Touch } from '@/ui/press/Touch';
import { Screen } from '@/ui/screen/Screen';
import { text } from '@/ui/text';
import { Article } from '@/ui/web/Article';
import { NoPicture } from './NoPicture';
import { pickForAlbum, type ProductCallback } from './products';
import { PublicityPictures } from './PublicityPictures';
import { fileNameOf, filePathOf, isOnPhone, type FileKind, type SellingPointProduct } from './sellingPoints';

interface ProductDetailParams {
  productId?: number | string;
  /** The address of the product's record. */
  detailUrl?: string;
  /** Who opens it. */
  fromPage?: string;
  /** Hears of what the user changes here. */
  callback?: ProductCallback;
}

interface Detail {
  product: SellingPointProduct;
  /** Which files of it the phone has. */
  files: Record<FileKind, boolean>;
}

/** One product as a salesman shows it to his customer. */
export class RecommedProDetail extends Screen<ProductDetailParams> {
  override title = '产品详情';
  private readonly panel = createRef<NewsSharePanel>();
  private readonly productId = this.params.productId ?? '';
  private readonly detail = this.loads<Detail>(() => this.loadDetail());

  protected override opened() {
    this.listen('refreshHomeLogin', () => checkLogin((loggedIn) => loggedIn && void this.detail.reload()));
  }

  private loadDetail = () =>
    pending<Detail>(async () => {
      const { productId } = this;
      const reply = await this.api.get<SellingPointProduct[] | null>(this.params.detailUrl ?? '', {
        productid: productId,
      });
      if (!reply.ok) return reply;
      const product = reply.data?.[0];
      if (!product) return failure('暂无数据');
      const [video, image] = await Promise.all([
        isOnPhone(productId, 'video'),
        isOnPhone(productId, 'image'),
      ]);
      return success({ product, files: { video, image } });
    });

  private get product() {
    return this.detail.data?.product ?? {};
  }

  private operation = (label: string) => listOf(this.product.operate).find((one) => one.label === label);

  private openFile = (kind: FileKind) => PluginList.openFile(filePathOf(this.productId, kind));

  private download = (kind: FileKind) => {
    const isVideo = kind === 'video';
    const address = isVideo ? this.product.product_video : this.operation('download_pic')?.url;
    return this.run({
      reads: true,
      check: () => !address && '暂无可下载的文件',
      wait: '下载中',
      send: () =>
        this.api.download(
          address!,
          fileNameOf(this.productId, kind),
          isVideo ? {} : { productid: this.productId },
          { token: 'none' },
        ),
      then: () => {
        const { product, files } = this.detail.data!;
        this.detail.set({ product, files: { ...files, [kind]: true } });
        this.openFile(kind);
      },
    });
  };

  private checkChange = () => this.checkOutcome(this.detail);

  private show(change: Partial<SellingPointProduct>) {
    const { product, files } = this.detail.data!;
    this.detail.set({ product: { ...product, ...change }, files });
  }

  private follow = async () => {
    if (!(await requireLogin())) return;
    const { isFollow } = this.product;
    const { url = '', name } = this.operation(isFollow ? 'followCancel' : 'followAdd') ?? {};
    const word = name || '操作';
    await this.run({
      wait: `${word}中`,
      send: () => this.api.post(url, {}, { ...tokenInQuery, query: { productid: this.productId } }),
      done: `${word}成功`,
      then: async () => {
        // Also where the product can't be loaded again.
        this.show({ isFollow: !isFollow });
        this.params.callback?.();
        await this.busy.during(this.detail.reload(), '');
      },
      unanswered: this.checkChange,
    });
  };

  private pick = async () => {
    if (!(await requireLogin())) return;
    const handelType = this.product.is_pick_share ? 'cancel' : 'add';
    await this.run({
      wait: '',
      send: () => pickForAlbum(this.api, this.productId, handelType),
      done: handelType === 'add' ? '添加成功' : '移除成功',
      then: (album) => {
        this.show({ is_pick_share: handelType === 'add' });
        this.params.callback?.('changeSel', { ...album, handelType });
      },
      unanswered: this.checkChange,
    });
  };

  private get fullName() {
    const { productname, productremark } = this.product;
    return [productname, productremark].join(' ').trim();
  }

  private share = () => {
    const url = this.operation('share')?.url;
    const link = url && withQuery(url, { productid: this.productId });
    this.panel.current?.show({ title: this.fullName, imageurl: '' }, [], link);
  };

  /** The home of a guest does not have the orders, and that of a user comes with his login. */
  private openOrders = () =>
    afterLogin(async () => {
      const home = await this.busy.until(readHome(), '');
      const orders = listOf(home?.function).find(({ label }) => label === 'ddfw');
      if (orders) toItemModule('ddfw', orders.url, orders);
      else this.tell('无该模块菜单');
    });

  protected override navBar() {
    return {
      backgroundColor: colours.white,
      titleColor: colours.ink,
      leftButtonTitleColor: colours.ink,
      rightButtonTitleColor: colours.ink,
      ...(this.detail.data && { rightIconName: 'gengduo3' as const, onRightButtonPress: this.share }),
    };
  }

  /** Of the old kind there is nothing to be done with a product. */
  private get isOpenToUsers() {
    return Boolean(this.product.appver) && this.product.appver !== 'v1';
  }

  private renderTitle() {
    const { isFollow, is_pick_share } = this.product;
    return (
      <View style={styles.titleLine}>
        <Text style={styles.title}>{this.fullName}</Text>
        {this.isOpenToUsers && (
          <Mark
            icon={isFollow ? 'heart-fill' : 'heart'}
            color={isFollow ? '#FD7272' : '#AFB7C9'}
            title={isFollow ? '取消关注' : '关注'}
            onPress={this.follow}
          />
        )}
        {this.isOpenToUsers && Boolean(this.params.urls?.addOrCancelToTempShare) && (
          <Mark
            icon={is_pick_share ? 'minus-circle' : 'plus-circle'}
            color={is_pick_share ? '#FF5454' : '#BCC6D3'}
            title={is_pick_share ? '移除图册' : '加入图册'}
            onPress={this.pick}
          />
        )}
      </View>
    );
  }

  private renderFile(kind: FileKind, title: string, savedWords: string, content: ReactNode) {
    const isSaved = this.detail.data!.files[kind];
    return (
      <Section
        title={title}
        actions={
          <>
            {isSaved && (
              <PressText style={styles.saved} onPress={() => this.openFile(kind)}>
                {savedWords}
              </PressText>
            )}
            <Touch onPress={() => this.download(kind)} hitSlop={10} style={styles.download}>
              <IconFont name="download" size={Size(14)} color={colours.link} />
              <Text style={styles.link}>{isSaved ? '重新下载' : '下载'}</Text>
            </Touch>
          </>
        }
      >
        {content}
      </Section>
    );
  }

  private renderProduct() {
    const {
      piclist,
      product_video = '',
      publicize_pics,
      h5,
      selling_points,
      product_introduce,
    } = this.product;
    return (
      <ScrollView contentContainerStyle={basestyle.underFloating}>
        {piclist?.length ? (
          <MediaSwiper
            data={piclist}
            height={screenWidth}
            containerStyle={styles.pictures}
            pageIndicatorContainerStyle={styles.dots}
            canOpenGallery
          />
        ) : (
          <NoPicture />
        )}
        {this.renderTitle()}
        {/^https?:\/\//.test(product_video) &&
          this.renderFile('video', '产品视频', '已下载(播放)', <VideoPlayer videoUri={product_video} />)}
        {Boolean(publicize_pics?.length) &&
          this.renderFile(
            'image',
            `宣传图册(${publicize_pics!.length})`,
            '已下载(打开)',
            <PublicityPictures pictures={publicize_pics!} />,
          )}
        {Boolean(h5?.length) && (
          <Section title="H5">
            <ScrollView horizontal contentContainerStyle={styles.pages}>
              {h5!.map(({ name, url }) => (
                <Touch
                  key={name}
                  style={styles.page}
                  onPress={() => this.visit('commonWebPage', { url, pageTitle: name })}
                >
                  <Text style={styles.pageName}>{name}</Text>
                  <IconFont name="return-01" size={12} color="#4D96FF" />
                </Touch>
              ))}
            </ScrollView>
          </Section>
        )}
        {Boolean(selling_points) && (
          <Section title="产品卖点">
            <Text style={styles.points}>{selling_points}</Text>
          </Section>
        )}
        {Boolean(product_introduce) && (
          <Section title="产品详情">
            <Article content={product_introduce} />
          </Section>
        )}
      </ScrollView>
    );
  }

  protected override renderContent() {
    const { iscollecting, operate } = this.product;
    return (
      <>
        {this.renderLoadable(this.detail, () => this.renderProduct())}
        {this.isOpenToUsers && (
          <Touch onPress={this.openOrders} style={[styles.order, basestyle.bottomMargin0]}>
            <IconFont name="dingdanguanli" size={18} color={colours.white} />
            <View style={basestyle.horizontal}>
              <Text style={styles.orderText}>下单</Text>
              <IconFont name="liebiaoxiangyou" size={10} color={colours.white} />
            </View>
          </Touch>
        )}
        <NewsSharePanel
          ref={this.panel}
          mark="product"
          collectingId={this.productId}
          iscollecting={iscollecting}
          operate={operate}
          reFresh={(isDone) => (isDone ? this.show({ iscollecting: true }) : this.detail.reload())}
        />
      </>
    );
  }
}

interface MarkProps {
  icon: GlyphName;
  color: string;
  title: string;
  onPress(): void;
}

const Mark = ({ icon, color, title, onPress }: MarkProps) => (
  <Touch onPress={onPress} style={styles.mark}>
    <IconFont name={icon} size={Size(20)} color={color} />
    <Text style={text.note}>{title}</Text>
  </Touch>
);

interface SectionProps {
  title: string;
  actions?: ReactNode;
  children: ReactNode;
}

const Section = ({ title, actions, children }: SectionProps) => (
  <View style={styles.section}>
    <View style={styles.head}>
      <Text style={styles.heading}>{title}</Text>
      {actions}
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  pictures: { height: screenWidth + 18, backgroundColor: colours.white },
  dots: { bottom: -15 },
  titleLine: { ...basestyle.row, gap: 14, padding: 12, backgroundColor: colours.white },
  title: { ...text.title, flex: 1 },
  mark: { alignItems: 'center', gap: 2 },
  section: { marginTop: 10, paddingBottom: 10, backgroundColor: colours.white },
  head: { ...basestyle.horizontal, gap: 14, minHeight: 44, paddingHorizontal: 12 },
  heading: { ...text.heading, flex: 1 },
  saved: { ...text.label, paddingVertical: 8 },
  download: { ...basestyle.horizontal, gap: 4 },
  link: { ...text.value, color: colours.link },
  pages: { gap: 10, paddingHorizontal: 12 },
  page: {
    ...basestyle.horizontal,
    gap: 4,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderRadius: 4,
    backgroundColor: colours.lightBlue,
  },
  pageName: { ...text.value, color: '#4D96FF' },
  points: { ...text.body, paddingHorizontal: 12 },
  order: {
    position: 'absolute',
    right: 10,
    bottom: 40,
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 28,
    backgroundColor: colours.blue,
  },
  orderText: { ...text.tag, fontWeight: 'bold' },
});
