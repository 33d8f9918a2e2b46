/*
 * Expands each row of the strengthening table into one record per level, kept in a map by kind,
 * quality and level. The table has to be parsed before any lookup, and an item then finds its
 * record through its own three values.
 */
import { raw } from '#core/config/raw';
import { singleton } from '#core/lib/singleton';
import { RoleManager } from '#core/role/RoleManager';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import type { PropsVo } from '#items/PropsVo';
import { StrengthManagerBase } from '../../shared/forge/StrengthManagerBase';
import { BuildStrengthBaseVo } from './BuildStrengthBaseVo';

const readRows = raw.list(raw.record({ suit: raw.number, id: raw.number, max_lv: raw.number }));

/** The strengthening levels of the generals' equipment: the table `equip_strength`. */
export class BuildStrengthManager extends StrengthManagerBase {
  /** An item rises to this many times the player's level. */
  static readonly ROLE_LV_BEI = 10;

  readonly gate = FunctionOpenConst.FUNOPEN_BUILD_STRENG;
  readonly getKeyByData = BuildStrengthBaseVo.keyOf;
  private readonly levels = new Map<string, BuildStrengthBaseVo>();

  static getInstance(): BuildStrengthManager {
    return singleton(BuildStrengthManager);
  }

  parseConfigData(table: unknown): void {
    this.levels.clear();
    for (const { suit: subType, id: color, max_lv } of readRows(table)) {
      // Level 0 and the highest level both get a record, so a highest level of 1500 makes 1501.
      for (let level = 0; level <= max_lv; level++) {
        const record = new BuildStrengthBaseVo(subType, color, level, max_lv);
        this.levels.set(record.key, record);
      }
    }
  }

  override getStrengBaseVo(item: PropsVo | undefined): BuildStrengthBaseVo | undefined {
    return item && this.getStrengBaseVoByKey(this.getKeyByData(Number(item.subType), item.color, item.strengthenLv));
  }

  getStrengBaseVoByKey(key: string): BuildStrengthBaseVo | undefined {
    return this.levels.get(key);
  }

  /**
   * The limit itself is already held back: a player of level 8 can raise an item from 79 to 80,
   * but not from 80.
   */
  override isHeldBack({ strengthenLv }: PropsVo): boolean {
    return strengthenLv >= RoleManager.getInstance().roleInfo.playerLvl * BuildStrengthManager.ROLE_LV_BEI;
  }
}
