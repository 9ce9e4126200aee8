import { View } from 'react-native';
import { nav } from '@/base/nav/nav';
import type { HomeMainData, MenuItem } from '@/base/records';
import { isNewYear } from '@/base/theme';
import { listOf } from '@/kit/listOf';
import { MediaSwiper, type SwiperItem } from '@/ui/media/MediaSwiper';
import { TilePages } from '@/ui/menu/TilePages';
import type { FollowUp } from './FollowUp';
import { contentWidth, look, TopImageViewPagerHeight } from './look';
import { countsFor, marksOf, type ModuleCounts } from './menu/moduleCounts';
import type { ModuleMenu } from './menu/ModuleMenu';
import { ModuleTile } from './menu/ModuleTile';
import { TagStrip } from './menu/TagStrip';
import type { BusinessMessages, Leaflets, SalesNotice } from './requests';
import { Hotline } from './strips/Hotline';
import { LeafletRow } from './strips/LeafletRow';
import { SalesNoticeStrip } from './strips/SalesNoticeStrip';
import { ScrollMessages } from './strips/ScrollMessages';
import { SearchEntry } from './strips/SearchEntry';
import { toItemModule } from './toItemModule';

interface HomeTopProps {
  data: HomeMainData;
  /** The user does not belong to the company, or nobody is logged in. */
  outside: boolean;
  menu: ModuleMenu;
  counts: ModuleCounts;
  notice: FollowUp<SalesNotice | undefined>;
  messages: BusinessMessages;
  leaflets: Leaflets;
}

/** The modules, and the news around them. */
export function HomeTop({ data, outside, menu, counts, notice, messages, leaflets }: HomeTopProps) {
  const banners = listOf<SwiperItem>(data.adpic2 || data.adpic);
  return (
    <>
      {banners.length > 0 && (
        <MediaSwiper
          data={banners}
          width={contentWidth}
          height={TopImageViewPagerHeight}
          currentDotColor={isNewYear ? '#FF2323' : undefined}
          navigation={nav}
          containerStyle={look.part}
        />
      )}
      <View style={[look.part, look.card]}>
        {menu.tags.length > 0 && (
          <TagStrip tags={menu.tags} current={menu.current} onTagClick={menu.onTagClick} />
        )}
        <NoticeAbove notice={notice} modules={data.function} />
        <TilePages
          key={menu.current}
          items={menu.shown}
          perPage={15}
          width={contentWidth}
          renderTile={(module) => (
            <ModuleTile
              module={module}
              outside={outside}
              counts={marksOf(module, counts)}
              onPress={() => toItemModule(module.label, module.url, module, countsFor(module, counts.todos))}
            />
          )}
        />
      </View>
      {messages.list.length > 0 && <ScrollMessages messages={messages} outside={outside} />}
      <Hotline outside={outside} />
      {leaflets.list.length > 0 && (
        <LeafletRow
          leaflets={leaflets.list}
          onPress={() => toItemModule('microLeaflet', '', leaflets.module, { initPage: 'myLeaflet' })}
        />
      )}
      <SearchEntry outside={outside} onPress={() => toItemModule('searchAll', data.new_search_url)} />
    </>
  );
}

interface NoticeAboveProps {
  notice: FollowUp<SalesNotice | undefined>;
  modules?: MenuItem[];
}

/** Its place is kept from the start: the modules below must not move away from under a finger. */
function NoticeAbove({ notice: { value, isKnown }, modules = [] }: NoticeAboveProps) {
  const mayCome =
    !isKnown && listOf(modules).some(({ label, urls }) => label === 'salesNotice' && urls?.noticeList);
  if (!value) return mayCome && <SalesNoticeStrip title="" />;
  const { title, typeId, module } = value;
  return (
    <SalesNoticeStrip
      title={title}
      onPress={() => toItemModule('salesNotice', '', module, { initType: typeId })}
    />
  );
}
