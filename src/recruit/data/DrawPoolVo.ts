import { log } from '#core/lib/log';
import { PropsManager } from '#items/PropsManager';
import { PropsVo } from '#items/PropsVo';
import type { PropAwardSocketVo } from '#protocol';

/** What a pub, or one type of the super pub, takes for a draw and may give. */
export class DrawPoolVo {
  private byQuality: Map<number, PropsVo[]> | undefined;

  constructor(
    /** The template of the recruit item. */
    readonly material: number,
    /** Recruit items for one draw. */
    readonly onceNum: number,
    private readonly poolTids: readonly number[],
  ) {}

  /** The pool by quality, the best first. Made on first use, since the items' table may be decoded after this one. */
  get propsVoDic(): ReadonlyMap<number, readonly PropsVo[]> {
    if (this.byQuality) return this.byQuality;
    const items = knownItems(this.poolTids.map((tid) => new PropsVo(tid))).sort((a, b) => b.color - a.color);
    this.byQuality = new Map(items.map(({ color }) => [color, items.filter((item) => item.color === color)]));
    return this.byQuality;
  }
}

/** The items that have a row; the others are logged. */
export function knownItems(items: readonly PropsVo[]): PropsVo[] {
  return items.filter(({ tid }) => {
    const isKnown = PropsManager.getInstance().getPropConfigData(tid) !== undefined;
    if (!isKnown) log.warn(`A pub leaves out the item ${tid}, which has no row`);
    return isKnown;
  });
}

export const knownAwards = (awards: readonly PropAwardSocketVo[]) => knownItems(PropsVo.fromAwards(awards));
