/** Where the platform's services lie, by their key in the platform configuration. */
export const PLATFORM_PATHS = {
  server_list: '/ApiServer/getPfSrvList/g/16',
  bulletinUrl: '/Api/Bulletin/getLoginBulletin/g/16',
  getTokenUrl: '/H5User/Login/g/16',
  reportUrl: '/Api/ClientServer/loginStepLogs/g/16',
  reportLoadingTimeUrl: '/Api/ClientServer/loadingTimeLog/g/16',
  recharOrderUrl: '/Pay/order/g/16/pf/',
  feedBackUrl: '/Api/ClientServer/userQuestion/g/16',
};

export const PLATFORM_ID = 3;

const KEY_NAMES = [
  'srv_list_sing_key',
  'bulletin_sing_key',
  'token_sing_key',
  'report_sing_key',
  'report_loading_time_sing_key',
  'rechar_order_sing_key',
  'feed_back_key',
];

/** What `/platform.json` holds: the host page makes the start parameters from it. */
export function platformConfig(origin: string, signingKey: string): Record<string, string | number> {
  return {
    ...Object.fromEntries(Object.entries(PLATFORM_PATHS).map(([name, path]) => [name, origin + path])),
    ...Object.fromEntries(KEY_NAMES.map((name) => [name, signingKey])),
    pf_id: PLATFORM_ID,
    channel_id: 3,
    sub_channel_id: 3,
    devOS: 2,
    openSvipPrivilege: 1,
    main_ver: 'dev',
    fanPageUrl: 'https://example.com/',
  };
}
