import { settings } from './settings';

const partsOf = (address: string) => {
  try {
    return new URL(address);
  } catch {
    return { protocol: '', host: '' };
  }
};

const { platformUrl, workflowUrl, faceUrl, defaultH5Url, pageHosts } = settings;
// On the host of the file service lies what anybody has uploaded.
const services = [platformUrl, workflowUrl, faceUrl, defaultH5Url];
const named = pageHosts.split(',').map((host: string) => (host.includes('://') ? host : `https://${host}`));
const places = [...services, ...named].map(partsOf).filter(({ host }) => host);
const hosts = new Set(places.map(({ host }) => host));
/** Anybody on the way can write a page that comes without https, so its host has to be known as such. */
const openHosts = new Set(places.flatMap(({ protocol, host }) => (protocol === 'http:' ? host : [])));

/** Pages of the maker's hosts get the user's login and may use the app. Every other page is only shown. */
export function isMakerPage(address: string) {
  const { protocol, host } = partsOf(address);
  return protocol === 'https:' ? hosts.has(host) : protocol === 'http:' && openHosts.has(host);
}
