const dataVersion = '/appver/v8';

/** The address of the data of a home tab. Configurations from before this version name an older one. */
export const homeAddress = (url: string, tab: string) => {
  if (tab !== 'vkq') return url;
  const current = url.includes('/appver/v5') ? url.replace('/appver/v5', dataVersion) : url + dataVersion;
  return `${current}/version/qvzk2.0`;
};
