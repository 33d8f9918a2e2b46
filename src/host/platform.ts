import type { HostPage, StartParameters } from './HostPage';

/** `platform.json`, the operator's settings beside the page. README.md describes them. */
export type Platform = Record<string, unknown>;

/** All that an address may say. Services, keys and content addresses come from the operator alone. */
const FROM_ADDRESS = [
  'user_name',
  'login_code',
  'channel_id',
  'sub_channel_id',
  'devOS',
  'pgid',
  'isRealName',
  'adultState',
];

export const textOf = (value: unknown): string => String(value ?? '');

async function fetchRecord(url: string): Promise<Record<string, unknown>> {
  const response = await fetch(url, { cache: 'no-cache', signal: AbortSignal.timeout?.(20_000) });
  if (!response.ok) throw new Error(`${url} answers ${response.status}`);
  return response.json();
}

export function loadPlatform(): Promise<Platform> {
  return fetchRecord('platform.json');
}

export async function loadVerData(platform: Platform): Promise<HostPage['verData']> {
  const table = platform.verDataUrl ? await fetchRecord(textOf(platform.verDataUrl)) : {};
  return Object.fromEntries(Object.entries(table).map(([path, version]) => [path, textOf(version)]));
}

/** @param login what the channel says of the player; all of it goes into the token query */
export function makeStartParameters(platform: Platform, login: URLSearchParams): StartParameters {
  const indexParameters = Object.fromEntries(login);
  return {
    ...platform,
    ...Object.fromEntries(Object.entries(indexParameters).filter(([name]) => FROM_ADDRESS.includes(name))),
    getPfSrvListUrl: platform.server_list,
    getBulletinUrl: platform.bulletinUrl,
    time: String(Math.floor(Date.now() / 1000)),
    indexParameters,
  };
}
