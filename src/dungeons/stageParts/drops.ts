import { AwardPackageManager } from '#core/role/AwardPackageManager';

/** An item that a stage shows as its yield. */
export interface Drop {
  tid: number;
  count: number;
  /** Only the first win gives it. */
  isFirst: boolean;
}

/** The items of the first win's package, if one is named, and then the plain drops. */
export function dropsOf(firstPackageId: number | undefined, tids: readonly number[]): Drop[] {
  const first = AwardPackageManager.getInstance().getAwardList(firstPackageId ?? 0);
  return [
    ...first.map(({ tid, num }) => ({ tid, count: num, isFirst: true })),
    ...tids.map((tid) => ({ tid, count: 1, isFirst: false })),
  ];
}
