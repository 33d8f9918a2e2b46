/*
 * Turns the strengthening table into a lookup by kind, quality and level, and weighs the
 * experience items in the bag against what a mount still needs. A mount finds its row through a
 * text key, which `parseConfigData` must have filled in before any lookup succeeds. The list of
 * feed kinds is shared by the check for a possible level and by the choice of items, so both count
 * the same feed.
 */
import { raw } from '#core/config/raw';
import { singleton } from '#core/lib/singleton';
import { RoleManager } from '#core/role/RoleManager';
import { BagManager } from '#items/BagManager';
import { PropsConst } from '#items/PropsConst';
import { PropsManager } from '#items/PropsManager';
import type { PropsVo } from '#items/PropsVo';
import { PropsNormalSubType, PropsType } from '#protocol';
import type { Material } from '../sacrifice/SacrificeCostVo';
import { HorseConst } from './HorseConst';
import { HorseStrengthBaseVo } from './HorseStrengthBaseVo';

const readRows = raw.list(
  raw.record({ id: raw.number, suit: raw.number, streng_attr: raw.byId(raw.record({ exp: raw.number })) }),
);

const expOf = (tid: number) => PropsManager.getInstance().getPropConfigData(tid)?.effectList[0] ?? 0;
const heldOf = (tid: number) => BagManager.getInstance().getPropsCountByTid(tid);

/** Holds the levels of mounts, the table `ride_strength`, and chooses the feed for the next one. */
export class HorseStrengthManager {
  /**
   * Keyed as `HorseStrengthBaseVo.key` builds it; `getKeyByData` must keep to the same format, or
   * no mount finds its row.
   */
  private levels = new Map<string, HorseStrengthBaseVo>();
  private materials: readonly Material[] = [];

  static getInstance(): HorseStrengthManager {
    return singleton(HorseStrengthManager);
  }

  /** The kinds of experience item, the best first. */
  get materialList(): readonly Material[] {
    // An empty result is not kept for good: the next call looks the kinds up again.
    if (this.materials.length === 0) {
      const kinds = PropsManager.getInstance().getPropsListByTypeAndSubType(
        PropsType.NORMAL,
        PropsNormalSubType.HORSE_EXP,
      );
      this.materials = kinds.sort(HorseConst.sortHorseMaterial).map(({ tid }) => ({ tid, count: 1 }));
    }
    return this.materials;
  }

  parseConfigData(table: unknown): void {
    // In this table `id` is the quality and `suit` the equipment subtype, so a row with suit 7 and
    // id 3 yields the keys 7_3_0, 7_3_1 and so on, as far as its levels go.
    const levels = readRows(table).flatMap(({ id, suit, streng_attr }) =>
      Array.from(streng_attr, ([level, { exp }]) => new HorseStrengthBaseVo(suit, id, level, exp)),
    );
    this.levels = new Map(levels.map((level) => [level.key, level]));
  }

  getStrengBaseVo(mount: PropsVo | undefined): HorseStrengthBaseVo | undefined {
    return mount && this.levels.get(this.getKeyByData(Number(mount.subType), mount.color, mount.strengthenLv));
  }

  getStrengBaseVoByKey(key: string): HorseStrengthBaseVo | undefined {
    return this.levels.get(key);
  }

  getKeyByData(subType: number, color: number, level: number): string {
    return `${subType}_${color}_${level}`;
  }

  isAtPlayerLevel(mount: PropsVo): boolean {
    return mount.strengthenLv >= RoleManager.getInstance().roleInfo.playerLvl;
  }

  /** Whether the feed held brings it to its next level. */
  checkCanStrength(mount: PropsVo | undefined): boolean {
    const exp = this.getStrengBaseVo(mount)?.exp;
    // A missing row and an `exp` of 0, the top level, both end here.
    if (!mount || !exp || this.isAtPlayerLevel(mount)) return false;
    const held = this.materialList.reduce((sum, { tid }) => sum + expOf(tid) * heldOf(tid), 0);
    // Without the first test, a mount whose own experience already reaches `exp` would pass with
    // no feed held at all.
    return held > 0 && held >= exp - mount.exp;
  }

  /** The items that cover `need`, the poorest first, or all there are; `surplus` is what they give too much. */
  chooseMaterials(need: number): { list: { tid: number; num: number }[]; surplus: number } {
    const list = [];
    let missing = need;
    for (const { tid } of this.materialList.toReversed()) {
      const exp = expOf(tid);
      // With a need of 250, two items of 100 held and one of 500, the first kind gives min(3, 2) =
      // 2 and leaves 50 missing; the second gives 1 and leaves -450, a surplus of 450. Kinds after
      // that get a count of 0 or less and are skipped. An item worth nothing is passed over, which
      // also avoids a division by zero.
      const num = exp > 0 ? Math.min(Math.ceil(missing / exp), heldOf(tid), PropsConst.MAX_REQUEST_COUNT) : 0;
      if (num <= 0) continue;
      list.push({ tid, num });
      missing -= num * exp;
    }
    return { list, surplus: Math.max(-missing, 0) };
  }
}
