// What a cell of the general list says beyond the general itself, by the kind that its record is marked with.
import { MasterManager } from '#generals/data/MasterManager';
import type { MasterVo } from '#generals/data/MasterVo';
import { DnfManager } from '#modes/dnf/DnfManager';
import { AshramManager } from '#modes/gocity/AshramManager';
import { TravelManager } from '#modes/gocity/TravelManager';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import type { WarStanding } from '#war/common/WarGeneralStateVo';
import { MeleeConst } from '#war/melee/MeleeConst';
import { MeleeManager } from '#war/melee/MeleeManager';
import { PrepFightCountryWarManager } from './kinds/deployment/PrepFightCountryWarManager';
import { PrepFightRoyalBattleManager } from './kinds/deployment/PrepFightRoyalBattleManager';
import { PrepFightBattleConst as Kind } from './PrepFightBattleConst';
import { prepWord } from './prepTexts';

/** Darkens a cell. */
export interface CellCover {
  /**
   * The position is counted within the cell.
   */
  icon?: { source: string; x: number; y: number };
  /** Takes the place of the state label. */
  says?: string;
}

/**
 * The check by `satisfies` keeps the exact keys, which lets the standings below be looked up by
 * name under the compiler's eye.
 */
export const COVERS = {
  chosen: { icon: { source: 'prepFightSkin_json.prepFight_3_png', x: 227, y: 47 } },
  elsewhere: { icon: { source: 'prepFightSkin_json.prepFight_20_png', x: 120, y: 82 } },
  fallen: { icon: { source: 'prepFightSkin_json.prepFight_12_png', x: 214, y: 34 } },
  busy: { icon: { source: 'prepFightSkin_json.prepFight_21_png', x: 192, y: 82 } },
  /** For the cells of the screens that set several teams. */
  inOtherTeam: { icon: { source: 'prepFightSkin_json.prepFight_22_png', x: 190, y: 28 } },
  dead: { icon: { source: 'dupSkin_json.dead_png', x: 4, y: 2 } },
} satisfies Record<string, CellCover>;

/**
 * Other kinds get undefined, so the callers below need no check of their own for the melee.
 */
const meleeRecordOf = ({ id, battleType }: MasterVo) =>
  battleType === Kind.BATTLE_TYPE_MELEE_DISPOSE ? MeleeManager.getInstance().getGeneralVoById(id) : undefined;

/**
 * Every standing but 'free' must have a cover of the same name, so a new standing needs an entry
 * in COVERS.
 */
const warCover = (standing: WarStanding): CellCover | undefined => (standing === 'free' ? undefined : COVERS[standing]);

/**
 * In the melee's disposition the home city and its country follow the name in grey, as in
 * "Name(CityCountry)". Without a record or a known city the plain full name stands.
 */
export function nameOf(general: MasterVo): string {
  const record = meleeRecordOf(general);
  const city = record && MeleeManager.getInstance().getCityVo(record.sourceCity);
  if (!city) return general.fullName;
  return general.fullName + HtmlUtil.color(`(${city.cityName}${MeleeConst.getCountryName(city.country)})`, '#dcdcdc');
}

/**
 * An empty string means that the cell has nothing to add. The two outings show the day's bonus,
 * the melee the state from its record.
 */
export function stateOf(general: MasterVo): string {
  if (general.battleType === Kind.BATTLE_TYPE_TRAVEL) return bonusOf(general, TravelManager.getInstance());
  if (general.battleType === Kind.BATTLE_TYPE_ASHRAM) return bonusOf(general, AshramManager.getInstance());
  const record = meleeRecordOf(general);
  return record ? prepWord('meleeState', MeleeConst.getStateName(record.state)) : '';
}

export function coverOf({ id, tid, isSelected, battleType, cityId }: MasterVo): CellCover | undefined {
  // Comes before the kinds, so a chosen general shows as chosen even when a standing or a death
  // would cover him too.
  if (isSelected) return COVERS.chosen;
  switch (battleType) {
    // Attack and defence share one manager, and the standing depends on the city as well as on the
    // general.
    case Kind.BATTLE_TYPE_COUNTRY_WAR_ATTR:
    case Kind.BATTLE_TYPE_COUNTRY_WAR_DEFEN:
      return warCover(PrepFightCountryWarManager.getInstance().standingOf(id, cityId));
    case Kind.BATTLE_TYPE_ROYAL_BATTLE_ATTR:
    case Kind.BATTLE_TYPE_ROYAL_BATTLE_DEFEN:
      return warCover(PrepFightRoyalBattleManager.getInstance().standingOf(id, cityId));
    case Kind.BATTLE_TYPE_ASHRAM:
      // A general who can't train gets the refusal in place of the state label, so it also hides a
      // bonus of the day.
      if (MasterManager.getInstance().checkCanXiuLian(tid)) return undefined;
      return { says: HtmlUtil.color(prepWord('cannotTrain'), ColorUtil.RED_STR) };
    case Kind.BATTLE_TYPE_CLIENT_DNF:
      return DnfManager.getInstance().isGeneralDead(id) ? COVERS.dead : undefined;
    default:
      return undefined;
  }
}

/**
 * Both managers carry the two fields read here, so one function serves them.
 */
function bonusOf({ camp }: MasterVo, { todayOpenCountry, todayEffect }: TravelManager | AshramManager): string {
  // The effect is held in hundredths of a percent: 1500 reads as 15%. Generals of another camp get
  // no text.
  return camp === todayOpenCountry ? `${prepWord('bonusOfTheDay')}${todayEffect / 100}%` : '';
}
