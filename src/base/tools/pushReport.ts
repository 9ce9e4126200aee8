import { isDataValid } from '../isDataValid';
import { PluginList } from '../native/PluginList';
import { platformName } from '../net/version';
import { getRecord } from '../storage/store';
import { post } from './requests';

const ignore = () => {};

/** Registers the phone's push tokens for the user who has just logged in. */
export async function toReport(userType: string | number) {
  const config = await getRecord('maincfg');
  if (!config) return;
  PluginList.getPushToken(({ ixtoken, EMASToken }) => {
    if (!isDataValid(ixtoken) && !isDataValid(EMASToken)) return;
    const data = { ixtoken, EMASToken, type: userType, tokentype: platformName };
    post(config.other?.newixtoken ?? '', { data }, ignore, ignore);
  });
}
