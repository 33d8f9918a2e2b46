import { DnfTileType } from '#protocol';
import { dnfWord } from './dnfTexts';

const BUBBLES = new Map<number, Parameters<typeof dnfWord>[0]>([
  [DnfTileType.BOX, 'box'],
  [DnfTileType.PROPS, 'item'],
  [DnfTileType.DOOR, 'door'],
  [DnfTileType.ARMY, 'army'],
  [DnfTileType.BUFF, 'buff'],
]);

/** The measures of a floor's picture, in pixels, and of the grid that lies in its middle. */
export class DnfConst {
  static readonly MAP_WIDTH = 2232;
  static readonly MAP_HEIGHT = 2232;
  static readonly TILE_WIDTH = 72;
  static readonly TILE_HEIGHT = 72;
  static readonly COLUMNS = 20;
  /** On every side of the grid. */
  static readonly MARGIN = 396;

  /** What the bubble over a tile of this kind says; empty for none. */
  static getPao(type: number): string {
    const name = BUBBLES.get(type);
    return name ? dnfWord(name) : '';
  }
}
