/*
 * Ties the shared tiled map to the city defense: the cities are read from DefenseManager's cityDic
 * at each access, and createItem supplies a new DefenseCityItem.
 */
import { TiledMapBase } from '../../common/map/TiledMapBase';
import type { DefenseCityVo } from '../DefenseCityVo';
import { DefenseManager } from '../DefenseManager';
import { DefenseCityItem } from './DefenseCityItem';

/** The map of the city defense. */
export class DefenseMap extends TiledMapBase<DefenseCityVo, DefenseCityItem> {
  protected get cities(): ReadonlyMap<number, DefenseCityVo> {
    return DefenseManager.getInstance().cityDic;
  }

  protected createItem(): DefenseCityItem {
    return new DefenseCityItem();
  }
}
