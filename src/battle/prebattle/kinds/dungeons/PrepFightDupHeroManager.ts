import { singleton } from '#core/lib/singleton';
import { PrepFightBaseManager } from '../../PrepFightBaseManager';
import { PrepFightBattleConst } from '../../PrepFightBattleConst';

/** The army for a stage of the hero dungeon. */
export class PrepFightDupHeroManager extends PrepFightBaseManager {
  private stageCost = 0;

  constructor() {
    super(PrepFightBattleConst.BATTLE_TYPE_HERO);
  }

  static getInstance(): PrepFightDupHeroManager {
    return singleton(PrepFightDupHeroManager);
  }

  /** The hero dungeon's screen writes the cost of the stage that it shows. */
  override get costFood(): number {
    return this.stageCost;
  }

  override set costFood(cost: number) {
    this.stageCost = cost;
  }
}
