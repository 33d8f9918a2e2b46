/** The families of pubs, as the hub numbers their pictures. */
export const MainPubType = { Master: 1, SubMaster: 2 } as const;
export type MainPubType = (typeof MainPubType)[keyof typeof MainPubType];

/** The `buyTimes` of a draw. `ALL` draws as often as the recruit items allow. */
export const DrawSize = { ALL: 0, ONE: 1, TEN: 10 } as const;

/** The pictures behind the pubs' screens, for `UrlManager.getUIBottomBg`. */
export const PubGround = { GENERALS: 5, HUB: 17, SUB_GENERALS: 18 } as const;
