/** What the phone app's shell offers to its pages. It answers most calls later, by a page function. */
export interface ZorWebApi {
  // The login page: 3 guest, 2 Facebook, 1 Google.
  userLoginFromUI(kind: number): void;
  userUpgradleFromUI(kind: number): void;
  continueGuest(): void;

  sdkInit(): void;
  sdkLogin(kind: number): void;
  sdkLoginOut(): void;
  sdkOnCreateRoleSuc(...role: RoleReport | [...RoleReport, timeMs: number]): void;
  sdkLoginServerSuc(...role: RoleReport): void;
  sdkUpgradRole(...role: RoleReport): void;
  sdkCreateRoleFail(code: string, message: string): void;
  sdkLoginServerFail(code: string, message: string): void;
  sdkFbShare(webPicture: string | null, localPicture: string | null, title: string, text: string, extra: null): void;
  sdkTrackEvent(name: string, token: string, extra: null): void;
  /** Takes a JSON text. */
  sdkSetAdUserProperties(properties: string): void;
  /** Takes a JSON text. */
  sdkSensorsTrack(name: string, properties: string): void;
  sdkShowRewardedVideo(placement: string): void;
  sdkShowInterstitial(placement: string): void;
  sdkCreateBanner(placement: string, isAtTop: boolean): void;
  sdkDestoryBanner(): void;
  sdkShowPrivacyPolicy(): void;
  sdkShowTermsOfService(): void;
  sdkOpenWebView(address: string, errorPage: null): void;
  sdkOpenMarket(): void;
  sdkRateUs(): void;
  sdkSendMail(recipient: string, title: string, text: string): void;
  sdkLog(text: string): void;
  sdkSetOnCutoutChange(): void;
  /** Puts the app into the background. */
  closeWindow(): void;

  // These answer at once.
  sdkIsNetworkConnected(): boolean;
  isMobileConnected(): boolean;
  /** In pixels. */
  sdkGetNotchHeight(): number;
  /** Gives a JSON text. */
  getBasicInfo(): string;
}

/** Server code and name, user id, role id, name, level, VIP level, battle strength and balance, all as texts. */
export type RoleReport = [string, string, string, string, string, string, string, string, string];

declare global {
  interface Window {
    zorWebApi?: ZorWebApi;
  }
}

/** One call of the bridge: the operation and its arguments. */
export type BridgeCall<Name extends keyof ZorWebApi = keyof ZorWebApi> = {
  [Key in Name]: [operation: Key, ...args: Parameters<ZorWebApi[Key]>];
}[Name];

/** Calls the shell, which may have put its bridge in only now. Gives nothing where there is none. */
export function callBridge<Name extends keyof ZorWebApi>(
  ...[operation, ...args]: BridgeCall<Name>
): ReturnType<ZorWebApi[Name]> | undefined {
  const bridge = window.zorWebApi as Record<string, (...values: unknown[]) => ReturnType<ZorWebApi[Name]>> | undefined;
  if (bridge) return bridge[operation](...args);
  console.info(`No bridge for ${operation}`);
  return undefined;
}
