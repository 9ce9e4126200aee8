import { onEvent, type AppEvents } from '@/base/events';
import { goPageByLogin } from '@/base/nav/loginGuard';
import { readHome } from '@/base/tools/homeModules';
import { listOf } from '@/kit/listOf';

type Notice = AppEvents['planPushClicked'];

/** The shipping index while it is open: it has the endpoint table that every plan needs. */
let index: ((notice: Notice) => void) | undefined;

/** Returns the function that ends it. */
export function followNotices(follow: (notice: Notice) => void) {
  index = follow;
  return () => void (index === follow && (index = undefined));
}

/** Opens the index for the notice of a plan, as the home does, where the user has that module. */
async function openIndex({ id, label = id && 'confirmCar', pagetype }: NonNullable<Notice>) {
  if (!label) return;
  const home = await readHome();
  const module = listOf(home?.function).find(({ label }) => label === 'skfhjh');
  if (!module) return;
  const { urls, name: pageTitle } = module;
  goPageByLogin({ name: 'FahuoIndex', param: { urls, pageTitle, id, label, pagetype } });
}

/** From the start of the app on, a tapped notice of a plan leads to that plan. */
export const listenToNotices = () =>
  onEvent('planPushClicked', (notice) => (index ? index(notice) : void openIndex(notice ?? {})));
