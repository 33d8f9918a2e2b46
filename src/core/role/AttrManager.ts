/*
 * Translates the attribute keys of a server push into fields of the player's record. The map holds
 * the whole translation, so a new attribute needs one row there; `RoleController` calls the update
 * once for each entry of a push.
 */
import { UpdateAttrConst } from '#protocol';
import type { RoleVo } from './RoleVo';

const FIELD_BY_KEY = new Map<number, keyof RoleVo>([
  [UpdateAttrConst.PLAYER_LEVEL, 'playerLvl'],
  [UpdateAttrConst.PLAYER_NAME, 'playerName'],
  [UpdateAttrConst.PLAYER_GOLD_COIN, 'goldCoin'],
  [UpdateAttrConst.PLAYER_DAILY_PAY, 'dailyRecharge'],
  [UpdateAttrConst.PLAYER_SILVER_COIN, 'silverCoin'],
  [UpdateAttrConst.PLAYER_FOOD_GRASS, 'foodGrass'],
  [UpdateAttrConst.PLAYER_VIP_LEVEL, 'playerVipLvl'],
  [UpdateAttrConst.PLAYER_HONOR, 'honor'],
  [UpdateAttrConst.PLAYER_FEATS, 'feats'],
  [UpdateAttrConst.PLAYER_SOUL, 'soul'],
  [UpdateAttrConst.PLAYER_SPAR, 'spar'],
  [UpdateAttrConst.PLAYER_EXPEDITION, 'expedition'],
  [UpdateAttrConst.PLAYER_HORSE_ESSENCE, 'horseEssence'],
  [UpdateAttrConst.PLAYER_FIGHT, 'playerFight'],
  [UpdateAttrConst.PLAYER_GUILD_CONTRIBUTION, 'guildContribution'],
  [UpdateAttrConst.PLAYER_TUPO, 'tuPo'],
  [UpdateAttrConst.PLAYER_DREAM, 'dream'],
  [UpdateAttrConst.PLAYER_ROYAL_MONEY, 'royalMoney'],
  [UpdateAttrConst.PLAYER_WUDAO, 'wuDao'],
  [UpdateAttrConst.PLAYER_ASHRAM, 'ashram'],
  [UpdateAttrConst.HEAD_FRAME, 'headFrame'],
  [UpdateAttrConst.TITLE, 'title'],
  [UpdateAttrConst.CONVEYOR_STONE, 'conveyorStone'],
  [UpdateAttrConst.COUNTRY_CONTRIBUTION, 'countryContribution'],
]);

/** Writes the server's attribute updates into the player's record. */
export class AttrManager {
  /** Keys that are not the player's are ignored. A 64-bit value comes as text; the record's setters convert it. */
  static updatePlayerAttr(role: RoleVo, key: number, value: number | string): void {
    const field = FIELD_BY_KEY.get(key);
    // A plain assignment runs the field's setter, which converts and raises events: silver coins
    // sent as "1500" are stored as 1500, then raise CHANGE_SILVER_COIN and CHANGE_MONEY.
    // `conveyorStone` and `countryContribution` have no setter, so they are stored as they come
    // and raise nothing.
    if (field) Object.assign(role, { [field]: value });
  }
}
