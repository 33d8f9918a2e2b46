import type { Point } from '#engine';
import { CityState, CityType } from '#protocol';
import { languageTexts } from '#ui/util/languageTexts';

const stateWord = languageTexts({ safe: 100311, fighting: 100312, protect: 100313, ready: 100314 });
const STATES: Readonly<Record<CityState, Parameters<typeof stateWord>[0]>> = {
  [CityState.SAFE]: 'safe',
  [CityState.FIGHTING]: 'fighting',
  [CityState.NPC_FIGHT]: 'fighting',
  [CityState.PROTECT]: 'protect',
  [CityState.NPC_READY]: 'ready',
  [CityState.READY_TO_FIGHT]: 'ready',
};

const typeWord = languageTexts({ gate: 100315, county: 100316, capital: 100317 });
const TYPES: Readonly<Record<CityType, Parameters<typeof typeWord>[0]>> = {
  [CityType.GATE]: 'gate',
  [CityType.COUNTY_EAT]: 'county',
  [CityType.CAPITAL]: 'capital',
};

const FIRST_CELL = { x: 300, y: 250 };
/** Each nearer lane begins this much further to the left. */
const LANE_SHIFT = 10;

/** The measures of the country map and of the lanes, and the names of what stands on the map. */
export class CountryWarConst {
  static readonly MAP_WIDTH = 3840;
  static readonly MAP_HEIGHT = 4620;
  static readonly TILE_WIDTH = 1024;
  static readonly TILE_HEIGHT = 1024;
  /** One cell of a lane. */
  static readonly CITY_MAP_TILE_WIDTH = 170;
  static readonly CITY_MAP_TILE_HEIGHT = 160;
  /** The cells of a lane; armies come in from one cell before the first and after the last. */
  static readonly MAX_COL = 8;

  /** Where the army on a cell stands. Lanes count from 1, the farthest. */
  static convert2TilePos(row: number, cell: number): Point {
    const { CITY_MAP_TILE_WIDTH, CITY_MAP_TILE_HEIGHT } = CountryWarConst;
    return {
      x: FIRST_CELL.x + CITY_MAP_TILE_WIDTH * cell - LANE_SHIFT * row,
      y: FIRST_CELL.y + CITY_MAP_TILE_HEIGHT * (row - 1),
    };
  }

  /** Empty for a state or kind that is none. */
  static getStateStr(state: number | undefined): string {
    const name = STATES[state as CityState];
    return name ? stateWord(name) : '';
  }

  static getCityTypeStr(cityType: number): string {
    const name = TYPES[cityType as CityType];
    return name ? typeWord(name) : '';
  }
}
