import { raw } from '#core/config/raw';

const readRow = raw.record({
  /** The function whose icon is shown. */
  funId: raw.number,
  /** Marked up, like the description. */
  title: raw.text,
  des: raw.text,
  /** A jump code. */
  uiCode: raw.number,
});

/** A shortcut to a function that yields what the exchanges take. */
export type NationalPreLinkVo = ReturnType<typeof readRow>;

export const readPreLinks = raw.list(readRow);
