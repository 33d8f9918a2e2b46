import type { Scroller } from '#engine';
import { FightSceneBase } from '../../../common/lanes/FightSceneBase';
import { RoyalBattleFightMap } from './RoyalBattleFightMap';

/** The battle for a city of the royal battle. */
export class RoyalBattleFightScene extends FightSceneBase {
  protected createMap(scroller: Scroller): RoyalBattleFightMap {
    return new RoyalBattleFightMap(scroller);
  }
}
