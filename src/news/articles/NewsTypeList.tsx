import { StyleSheet } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { colours } from '@/ui/colours';
import type { ImagePagerProps } from '@/ui/media/ImagePager';
import { MediaSwiper, type SwiperItem } from '@/ui/media/MediaSwiper';
import { RemotePicture } from '@/ui/pictures/RemotePicture';
import { Touch } from '@/ui/press/Touch';
import { RetryBar } from '@/ui/RetryView';
import { ListScreen } from '@/ui/screen/ListScreen';
import { detailOf, type NewsItem, type NewsPage } from './news';
import { NewsCard } from './NewsCard';

interface NewsTypeParams {
  typeId: string | number;
  listUrl: string;
}

const sizes = { inputRange: [-1, 0, 1], outputRange: [0.95, 1, 0.95], extrapolate: 'clamp' as const };
const shrinkAside: ImagePagerProps['pageStyle'] = (distance) => ({
  transform: [{ scale: distance.interpolate(sizes) }],
});

/** The news of one kind. What is always on top stands above them, to be swiped through. */
export class NewsTypeList extends ListScreen<NewsItem, NewsTypeParams> {
  list = this.paged<{}, NewsPage>({
    size: 20,
    load: (page) => this.load(page),
    rows: ({ subitem }) => subitem,
    total: ({ counts }) => counts,
  });
  private readonly top = this.loads<NewsPage>(() => this.load({ top: 1, pagesize: 999 }));

  private load(values: object) {
    const { listUrl, typeId } = this.params;
    return this.api.get<NewsPage>(listUrl, { appver: 'v3', typeid: typeId, ...values });
  }

  protected override opened() {
    this.listen('newsCollected', ({ url, isCollected }) =>
      this.list.update((rows) =>
        rows.map((row) => (detailOf(row) === url ? { ...row, iscollect: Number(isCollected) } : row)),
      ),
    );
  }

  private openNews = (news: NewsItem, index: number) =>
    this.push('newsDetail', { url: detailOf(news), index });

  override renderRow = (news: NewsItem, index: number) => (
    <NewsCard news={news} noPicture="default_no1" onPress={() => this.openNews(news, index)} />
  );

  private renderSlide = (slide: SwiperItem) => (
    <Touch style={styles.slide} onPress={() => this.openNews(slide as NewsItem, -1)}>
      <RemotePicture
        uri={(slide as NewsItem).posterurl}
        resizeMode="contain"
        placeholder={null}
        style={StyleSheet.absoluteFill}
      />
    </Touch>
  );

  private renderTop = () => {
    const { phase, errorText, data } = this.top;
    if (phase === 'failed') return <RetryBar text={errorText} onRetry={() => this.top.reload()} />;
    if (!data?.subitem?.length) return null;
    return (
      <MediaSwiper
        data={data.subitem}
        label="posterurl"
        width={screenWidth - 30}
        height={150}
        autoPlay={false}
        isLoop={false}
        renderPage={this.renderSlide}
        pageStyle={shrinkAside}
        containerStyle={styles.slides}
      />
    );
  };

  protected override listLook() {
    return { renderHeader: this.renderTop };
  }
}

const styles = StyleSheet.create({
  slides: { marginTop: 10, marginHorizontal: 15 },
  slide: {
    width: screenWidth - 40,
    height: 150,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: colours.white,
  },
});
