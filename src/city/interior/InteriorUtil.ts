import { GameManager } from '#core/app/GameManager';
import { RoleManager } from '#core/role/RoleManager';
import { priceOf } from './InteriorConfigVo';
import { BuildingType } from './InteriorConst';
import { InteriorManager } from './InteriorManager';
import { interiorWord, word } from './interiorTexts';
import type { TileVo } from './TileVo';

/** How long a new building must stand before it can be removed, in seconds. */
const REMOVE_AFTER = 86_400;

/** The rules that the client checks before it asks the server. A refusal is its text; nothing means allowed. */
export class InteriorUtil {
  static canPay(silver: number): boolean {
    return silver <= RoleManager.getInstance().roleInfo.silverCoin;
  }

  /** The headquarters waits for the player's level, a building for that of the headquarters. */
  static hasLevelForUpgrade(tile: TileVo): boolean {
    const manager = InteriorManager.getInstance();
    if (tile.buildingType !== BuildingType.PRAETORIUM) return tile.lv < manager.praetoriumLv;
    const needRoleLv = manager.getPraetoriumConfigVo(manager.praetoriumLv + 1)?.needRoleLv ?? 0;
    return needRoleLv <= RoleManager.getInstance().roleInfo.playerLvl;
  }

  static upgradeRefusal(tile: TileVo): string | undefined {
    if (!InteriorUtil.canPay(priceOf(tile.nextLevel))) return word('tooLittleSilver');
    if (!InteriorUtil.hasLevelForUpgrade(tile))
      return word(tile.buildingType === BuildingType.PRAETORIUM ? 'playerLevelTooLow' : 'atPraetoriumLevel');
    return InteriorManager.getInstance().hasFreeBuilder ? undefined : word('noFreeBuilder');
  }

  static buildRefusal(type: number): string | undefined {
    const manager = InteriorManager.getInstance();
    const isAtLimit = manager.getBuildingCount(type) >= manager.getCanBuildCount(type);
    if (isAtLimit) return interiorWord('atLimit');
    if (!InteriorUtil.canPay(priceOf(manager.getBuildingLevelVo(type, 1)))) return word('tooLittleSilver');
    return manager.hasFreeBuilder ? undefined : word('noFreeBuilder');
  }

  static removeRefusal(tile: TileVo): string | undefined {
    if (GameManager.getInstance().clientTime - tile.buildTime < REMOVE_AFTER) return word('tooNewToRemove');
    return tile.output > 0 ? word('collectFirst') : undefined;
  }

  /** The silver that all levels of a building have cost. */
  static getInvested({ buildingType, lv }: TileVo): number {
    const manager = InteriorManager.getInstance();
    let sum = 0;
    for (let level = 1; level <= lv; level++) sum += priceOf(manager.getBuildingLevelVo(buildingType, level));
    return sum;
  }
}
