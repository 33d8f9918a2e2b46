/*
 * Gathers the map measures and turns country and state numbers into display names. Country names
 * are found by position in a list, state names through a map that also holds their colour. The
 * coloured variants return HTML text, so a label has to show them as such.
 */
import { MeleeGeneralState } from '#protocol';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { languageTexts } from '#ui/util/languageTexts';
import { MAP_SIZE } from '../common/map/mapSize';

const countryWord = languageTexts({ wei: 1491, shu: 1492, wu: 1493, yan: 101214, liang: 101215 });
/**
 * The order is the numbering: country 1 is `wei` and 5 is `liang`. Country 0 looks up index -1,
 * finds nothing and so gets the empty name.
 */
const COUNTRIES = ['wei', 'shu', 'wu', 'yan', 'liang'] as const;

const stateWord = languageTexts({
  fight: 1484,
  prepare: 1485,
  wait: 1486,
  duel: 1487,
  heal: 1488,
  move: 1489,
  idle: 1490,
});
const QUIET = '#8799b4';
/**
 * The name is typed as a key of `stateWord`, so a misspelt one fails to compile.
 */
const STATES = new Map<number, [name: Parameters<typeof stateWord>[0], color: string]>([
  [MeleeGeneralState.FIGHT, ['fight', '#f12b2b']],
  [MeleeGeneralState.PRE, ['prepare', '#05df38']],
  [MeleeGeneralState.WAIT, ['wait', QUIET]],
  [MeleeGeneralState.SOLO, ['duel', '#cc05e4']],
  [MeleeGeneralState.HEAL, ['heal', QUIET]],
  [MeleeGeneralState.MOVE, ['move', QUIET]],
  [MeleeGeneralState.IDLE, ['idle', QUIET]],
]);

/** The fixed measures and names of the melee; an unknown country or state has the empty name. */
export class MeleeConst {
  static readonly MAP_WIDTH = MAP_SIZE.width;
  static readonly MAP_HEIGHT = MAP_SIZE.height;
  static readonly TILE_WIDTH = MAP_SIZE.tile;
  static readonly TILE_HEIGHT = MAP_SIZE.tile;
  static readonly MINI_MAP_WIDTH = 689;
  static readonly MINI_MAP_HEIGHT = 455;

  static getCountryName(country: number): string {
    const name = COUNTRIES[country - 1];
    return name ? countryWord(name) : '';
  }

  /** In its colour. */
  static getColorCountryName(country: number): string {
    return HtmlUtil.color(MeleeConst.getCountryName(country), ColorUtil.getCountryColor(country));
  }

  /** In its colour. */
  static getStateName(state: number): string {
    const look = STATES.get(state);
    // The lookup yields name and colour together; a state outside the map gives plain empty text
    // without any markup.
    return look ? HtmlUtil.color(stateWord(look[0]), look[1]) : '';
  }
}
