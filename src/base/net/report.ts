import { settings } from '../settings';
import { getAsyncStorage } from '../storage/store';
import { redact } from './redact';
import { appName, getAppVersion, versionInfo } from './version';

/** A form by its fields: its own JSON text is empty in a browser, and a list without names on the phone. */
const fieldsOf = (data: unknown) =>
  data instanceof FormData ? Object.fromEntries(data as unknown as Iterable<[string, unknown]>) : data;

/** Sends a failure report. Nothing is shown, and its own failure is nobody's business. */
export async function reportHttpLog(
  url: string,
  code: number | string,
  content: unknown = '',
  error: unknown = '',
  postData: unknown = '',
): Promise<void> {
  try {
    const posted = typeof postData === 'string' ? postData : JSON.stringify(fieldsOf(postData));
    const phone = (await getAsyncStorage('phone')) ?? '';
    const version = await getAppVersion();
    const form = [
      ['url', encodeURIComponent(redact(url))],
      ['app_name', appName],
      ['app_version', version],
      ['code', code],
      ['content', encodeURIComponent(redact(String(content)))],
      [
        'ext',
        `{error:${encodeURIComponent(redact(String(error)))},user:${phone},postData:${redact(posted)}}`,
      ],
    ];
    await fetch(`${settings.reportUrl}/app/report`, {
      method: 'POST',
      headers: {
        Accept: 'application/json',
        'Content-Type': 'application/x-www-form-urlencoded',
        from: 'vkq',
        versionInfo: versionInfo(version),
      },
      body: form.map(([name, value]) => `${name}=${encodeURIComponent(String(value))}`).join('&'),
    });
  } catch {
    // A report that can't be sent is lost; reporting that would only fail again.
  }
}
