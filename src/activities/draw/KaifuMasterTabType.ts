/** The one tab of a numbered draw's hub. */
export const KAIFU_MASTR_ACT_TYPE = { FAMOUS_PUB: 1 } as const;
