/** The platform ids that have an adapter of their own. */
export const PlatformId = { DA_PU: '1' } as const;

/** The file name of a platform's adapter; empty where the page decides. No client type has an adapter of its own. */
export function getSDKJS(platformId: string | number, _clientType?: string | number): string {
  return String(platformId) === PlatformId.DA_PU ? 'DA_PU_SDK.js' : '';
}
