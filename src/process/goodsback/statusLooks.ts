type Gradient = readonly [string, string];

interface TagLook {
  linearBg: Gradient;
  linearBgRight: Gradient;
  border: string;
  bg: string;
  houseColor: string;
  wayColor: string;
}

interface SummaryLook {
  /** From top to bottom. */
  blockLinearbg: Gradient;
  subBlockLinearbg: Gradient;
  titleColor: string;
  valueColor: string;
  color: string;
  returnDateColor: string;
}

/** What an application looks like by its status; any other status has the look of `otherwise`. */
const byStatus =
  <Look>(looks: Record<number, Look>, otherwise: Look) =>
  (status: unknown) =>
    looks[Number(status)] ?? otherwise;

/** Of the warehouse and the way on a card of the list. */
export const tagLook = byStatus<TagLook>(
  {
    1: {
      linearBg: ['#88C2EB', '#3B77C6'],
      linearBgRight: ['#F6FAFF', '#DAEAFD'],
      border: '#A2CAFF',
      bg: '#ECF4FF',
      houseColor: '#426899',
      wayColor: '#4E7CB8',
    },
    2: {
      linearBg: ['#FE812A', '#FE1037'],
      linearBgRight: ['#FFF8DC', '#FFE7B3'],
      border: '#E6CBB8',
      bg: '#FDF5E1',
      houseColor: '#8B4D34',
      wayColor: '#BD7138',
    },
    3: {
      linearBg: ['#77CAD2', '#1B84A8'],
      linearBgRight: ['#F4FBFD', '#D0ECF3'],
      border: '#8BD4E7',
      bg: '#E7F6FA',
      houseColor: '#2C7182',
      wayColor: '#34879D',
    },
    4: {
      linearBg: ['#ACBCC7', '#627288'],
      linearBgRight: ['#F9FAFB', '#E4E7EC'],
      border: '#BEC6D1',
      bg: '#F2F3F5',
      houseColor: '#5D646E',
      wayColor: '#6E7884',
    },
  },
  {
    linearBg: ['#9CB8D7', '#3D6290'],
    linearBgRight: ['#F8FAFC', '#DFE8F3'],
    border: '#C2D2E8',
    bg: '#F0F4F9',
    houseColor: '#53667E',
    wayColor: '#627997',
  },
);

const dark = { color: '#2A3B4F', returnDateColor: '#7A8AA5' };

/** Of the summary above a detail. */
export const summaryLook = byStatus<SummaryLook>(
  {
    1: {
      blockLinearbg: ['#DBEBFF', '#FFFFFF'],
      subBlockLinearbg: ['#F6FAFF', '#D7E9FF'],
      titleColor: '#81A7D8',
      valueColor: '#426899',
      ...dark,
    },
    2: {
      blockLinearbg: ['#FFF0E1', '#FFFFFF'],
      subBlockLinearbg: ['#FFF8F6', '#FEE1D6'],
      titleColor: '#D5977C',
      valueColor: '#96583D',
      color: '#4F362A',
      returnDateColor: '#A5867A',
    },
    3: {
      blockLinearbg: ['#D3F9F9', '#FFFFFF'],
      subBlockLinearbg: ['#F4FBFD', '#CDEDF4'],
      titleColor: '#6BB0C1',
      valueColor: '#2C7182',
      ...dark,
    },
    4: {
      blockLinearbg: ['#E1E5EB', '#FFFFFF'],
      subBlockLinearbg: ['#F9FAFB', '#E4E7EC'],
      titleColor: '#9CA3AD',
      valueColor: '#5D646E',
      ...dark,
    },
  },
  {
    blockLinearbg: ['#DEE6F1', '#FFFFFF'],
    subBlockLinearbg: ['#F7F9FC', '#DFE8F3'],
    titleColor: '#92A5BD',
    valueColor: '#5D646E',
    ...dark,
  },
);
