import { getOrientation, turnTo } from './orientation';

/** The app stands upright wherever no table, chart or video has turned it. */
export async function turnBack() {
  if ((await getOrientation()) === 'LANDSCAPE') await turnTo('PORTRAIT');
}
