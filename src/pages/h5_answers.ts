/** What the shell tells a page function, in JSON. */
export interface Answer {
  /**
   * `either` compares this with `true`, so a missing status counts as a failure there; `advert`
   * stays silent on a missing one.
   */
  resultStatus?: boolean;
  userId?: string;
  isCancel?: boolean;
  /**
   * The stage of an advert. `advert` has words for 1, 2, 3 and 5 and passes over other numbers.
   */
  callbackType?: number;
  rewarded?: boolean;
  gameExtra?: string;
  code?: string | number;
  des?: string;
  left?: number;
  top?: number;
  right?: number;
  bottom?: number;
}

/**
 * Builds a handler with one alert for each outcome: `{}` brings the failure words, as just a
 * literal `true` is a success.
 */
const either =
  (success: string, failure: string) =>
  ({ resultStatus }: Answer) => [resultStatus === true ? success : failure];

/**
 * Keeps the order of `names`, not that of the object: a cutout with top 48 and left 0 starts
 * `top>48 left>0`. A missing value is written as `undefined`.
 */
const pairs = (names: readonly string[], values: object) =>
  names.map((name) => `${name}>${Reflect.get(values, name)}`).join(' ');

/**
 * Type 2 counts with a status of false, the other types with a status of true. An empty list means
 * that no alert is shown.
 */
function advert({ resultStatus, callbackType, rewarded }: Answer): string[] {
  if (resultStatus === false && callbackType === 2) return ['广告显示失败,出现异常'];
  if (resultStatus !== true) return [];
  if (callbackType === 1) return ['广告已打开'];
  // A closed advert brings two alerts, the second on the reward. A missing `rewarded` reads as no
  // reward yet.
  if (callbackType === 3) return ['广告正常关闭', rewarded === true ? '用户已成功获取奖励' : '用户暂时未获取到奖励'];
  return callbackType === 5 ? ['用户点击了广告'] : [];
}

/** By the name under which the shell calls: the alerts that an answer brings. */
export const ANSWERS: Record<string, (answer: Answer) => string[]> = {
  sdkInitResult: either('初始化成功', '初始化失败'),
  sdkLoginResult: either('账号登录成功', '账号登录失败'),
  sdkLoginOutResult: either('账号登出成功', '账号登出失败'),
  sdkPaymentResult: ({ resultStatus, gameExtra, code, des }) => [
    resultStatus === true
      ? `充值成功,订单信息:${gameExtra}`
      : `充值失败,订单信息:${gameExtra}  失败code:${code}  失败原因:${des}`,
  ],
  sdkFbShareResult: ({ resultStatus, isCancel }) => [
    resultStatus === true ? 'facebook分享成功' : isCancel === true ? '用户取消分享' : '用户分享失败',
  ],
  sdkShowRewardedVideoResult: advert,
  sdkShowInterstitialResult: advert,
  sdkCreateBannerResult: advert,
  sdkOpenWebviewClose: () => ['web网页关闭'],
  sdkSetOnCutoutChangeResult: (cutout) => [`刘海屏当前信息：${pairs(['top', 'left', 'bottom', 'right'], cutout)}`],
};

const BASIC_INFO =
  'gameId channelId channelIdSecond sdkVersion osVersion manufacturer model terminal imei imsi deviceId uniqueId ' +
  'adjustAdId versionCode versionName packageName screenWidth screenHeight densityDpi networkType language regions ' +
  'abTestFlag';

/** What `getBasicInfo` has told, or why it cannot be read. */
export function basicInfo(text: string): string {
  // Guards the lookup as well as the parsing: the text `null` is valid JSON, but `Reflect.get`
  // throws on it.
  try {
    return `基础信息：${pairs(BASIC_INFO.split(' '), JSON.parse(text))}`;
  } catch (error) {
    return error instanceof Error ? error.message : String(error);
  }
}
