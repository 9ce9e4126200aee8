import { listOf } from '@/kit/listOf';
import type { MediaItem } from '@/ui/media/mediaItem';
import type { LeafletStaffRecord } from '../audience/records';
import type { BgmTrack, Code, MicroLeafletRecord } from '../kit/records';
import { areasOf, pathsOf, type LeafletArea } from './areas';
import type { LeafletProduct } from './MicroLeafletChooseFromProduct';

/** A leaflet has his number and phone under other names. */
interface ReleasedPerson extends LeafletStaffRecord {
  userNo?: string;
  userPhone?: string;
}

/** A leaflet with whom it is for. */
export interface LeafletDetail extends MicroLeafletRecord {
  chooseUserList?: ReleasedPerson[] | null;
  areaList?: LeafletArea[] | null;
}

export interface LeafletForm {
  typeId: Code;
  name: string;
  details: string;
  pictures: MediaItem[];
  /** Whose pictures these are. */
  product?: LeafletProduct;
  pageMode: Code;
  styleTemplateId?: Code;
  styleUrl?: string;
  music?: BgmTrack;
  releaseTimeType: Code;
  releaseStartDate?: string;
  releaseEndDate?: string;
  releaseScopeType: Code;
  people?: LeafletStaffRecord[];
  /** Paths in the tree of regions. */
  areas?: string[];
}

export const emptyLeaflet: LeafletForm = {
  typeId: '',
  name: '',
  details: '',
  pictures: [],
  pageMode: '1',
  releaseTimeType: '',
  releaseScopeType: '',
};

/** A stored leaflet as the form fills it in. */
export const formOf = ({
  imgList,
  bgmUrl,
  bgmName,
  chooseUserList,
  areaList,
  ...leaflet
}: LeafletDetail) => ({
  typeId: leaflet.typeId,
  name: leaflet.name,
  details: leaflet.details,
  pictures: imgList,
  pageMode: leaflet.pageMode || '1',
  styleTemplateId: leaflet.styleTemplateId,
  styleUrl: leaflet.styleUrl,
  music: bgmUrl ? { url: bgmUrl, file_name: bgmName ?? '' } : undefined,
  releaseTimeType: leaflet.releaseTimeType,
  releaseStartDate: leaflet.releaseStartDate,
  releaseEndDate: leaflet.releaseEndDate,
  releaseScopeType: leaflet.releaseScopeType,
  people: listOf(chooseUserList).map((person) => ({
    ...person,
    jobNum: person.jobNum || person.userNo,
    phone: person.phone || person.userPhone,
  })),
  areas: areaList ? pathsOf(areaList) : undefined,
});

/** What is sent takes the place of the whole leaflet. */
export const bodyOf = (form: LeafletForm, id: Code | null) => ({
  id,
  name: form.name,
  details: form.details,
  imageUrlList: form.pictures,
  bgmName: form.music?.file_name,
  bgmUrl: form.music?.url,
  releaseTimeType: form.releaseTimeType,
  releaseStartDate: form.releaseStartDate,
  releaseEndDate: form.releaseEndDate,
  releaseScopeType: form.releaseScopeType,
  chooseUserList: form.people?.map((person) => ({
    ...person,
    userNo: person.jobNum,
    userPhone: person.phone,
  })),
  areaList: form.areas && areasOf(form.areas),
  styleTemplateId: form.styleTemplateId ?? '',
  typeId: form.typeId,
  pageMode: form.pageMode,
});
