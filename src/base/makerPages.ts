import { settings } from './settings';

const hostOf = (address: string) => {
  try {
    return new URL(address).host;
  } catch {
    return '';
  }
};

const { platformUrl, workflowUrl, fileUrl, faceUrl, defaultH5Url, pageHosts } = settings;
const services = [platformUrl, workflowUrl, fileUrl, faceUrl, defaultH5Url];
const hosts = new Set([...services.map(hostOf), ...pageHosts.split(',')].filter(Boolean));

/** Pages of the maker's hosts get the user's login and may use the app. Every other page is only shown. */
export const isMakerPage = (address: string) => hosts.has(hostOf(address));
