import { singleton } from '#core/lib/singleton';
import { eventType } from '#engine';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import {
  type M_MELEE_CITY_INFO,
  type M_MELEE_PLAYER_INFO,
  type MeleeFightSocketVo,
  MeleeGeneralState,
  type MeleeLogSocketVo,
} from '#protocol';
import { MeleeActivitiesBase } from './MeleeActivitiesBase';
import { MeleeFightVo } from './MeleeFightVo';
import { MeleeGeneralVo } from './MeleeGeneralVo';

/** Those in a fight, from the front of the line. */
const LINE: readonly number[] = [
  MeleeGeneralState.FIGHT,
  MeleeGeneralState.SOLO,
  MeleeGeneralState.PRE,
  MeleeGeneralState.WAIT,
];

function toLine(fighters: readonly MeleeFightSocketVo[]): MeleeFightVo[] {
  const place = ({ state }: MeleeFightVo) => (LINE.includes(state) ? LINE.indexOf(state) : LINE.length);
  return fighters.map((fighter) => new MeleeFightVo(fighter)).sort((one, other) => place(one) - place(other));
}

/** The state of the melee. Times are server seconds. */
export class MeleeManager extends MeleeActivitiesBase {
  /** A general has joined or left the melee, or changed his state. */
  static readonly EVENT_GENERAL_UPDATE = eventType('EVENT_GENERAL_UPDATE');
  static readonly EVENT_PLAYER_INFO_UPDATE = eventType('EVENT_PLAYER_INFO_UPDATE');
  static readonly EVENT_FIGTH_INFO_UPDATE = eventType('EVENT_FIGTH_INFO_UPDATE');

  /** The player's generals in the melee. */
  generalList: readonly MeleeGeneralVo[] = [];
  /** How many city awards he can still claim. */
  leftTimes = 0;
  /** Until then these orders cool down. */
  strikeTime = 0;
  soloTime = 0;
  divideFreeTimes = 0;
  divideBuyTimes = 0;
  /** The price of the next divide order, in gold. */
  divideCost = 0;

  attFightList: readonly MeleeFightVo[] = [];
  defFightList: readonly MeleeFightVo[] = [];
  /** The duels at that city, the newest first. */
  fightLogList: readonly MeleeLogSocketVo[] = [];
  /** The fight panel shows a result. */
  isShowResult = false;

  /** The player is not to be asked again before a relive. */
  reliveTodayNoTips = false;
  /** The map has the target of a strike chosen, for this general. */
  strikeState = false;
  strikeGeneral = 0;
  /** The target of the move that is being prepared. */
  showCityId = 0;
  /** The tutorial runs. */
  isGuideIng = false;

  private gFightCityId = 0;

  static getInstance(): MeleeManager {
    return singleton(MeleeManager);
  }

  /** The player may take part. */
  get isOpen(): boolean {
    return FunctionOpenManager.getInstance().isOpen(FunctionOpenConst.FUNOPEN_MELEE);
  }

  get hasCityAward(): boolean {
    return this.leftTimes > 0;
  }

  get hasAward(): boolean {
    return this.hasCityAward || this.activeBoxHasAward;
  }

  /** The city whose fight is being watched. */
  get fightCityId(): number {
    return this.gFightCityId;
  }

  set fightCityId(cityId: number) {
    if (cityId === this.gFightCityId) return;
    this.gFightCityId = cityId;
    this.attFightList = this.defFightList = [];
    this.fightLogList = [];
  }

  /** Nothing for a general who takes no part. */
  getGeneralVoById(generalId: number): MeleeGeneralVo | undefined {
    return this.generalList.find((general) => general.generalId === generalId);
  }

  parseMeleePlayerInfoMsg(message: M_MELEE_PLAYER_INFO): void {
    this.leftTimes = message.leftTimes.value;
    this.strikeTime = message.strikeTime;
    this.soloTime = message.soloTime;
    this.divideFreeTimes = message.divideFreeTimes.value;
    this.divideBuyTimes = message.divideBuyTimes.value;
    this.divideCost = message.divideCost.value;

    const known = new Map(this.generalList.map((general) => [general.generalId, general]));
    let isChanged = false;
    this.generalList = message.meleeGeneral.map((info) => {
      const record = known.get(info.generalId);
      if (record?.state !== info.state.value) isChanged = true;
      known.delete(info.generalId);
      return record ?? new MeleeGeneralVo();
    });
    for (const [index, info] of message.meleeGeneral.entries()) this.generalList[index].parseData(info);
    if (isChanged || known.size > 0) this.emit(MeleeManager.EVENT_GENERAL_UPDATE);
    this.emit(MeleeManager.EVENT_PLAYER_INFO_UPDATE);
  }

  /** What comes late, of a city that is no longer watched, is dropped. */
  parseMeleeCityInfoMsg({ cityId, attGeneral, defGeneral, fightLog }: M_MELEE_CITY_INFO): void {
    if (cityId.value !== this.fightCityId) return;
    this.attFightList = toLine(attGeneral);
    this.defFightList = toLine(defGeneral);
    this.fightLogList = fightLog.toSorted((one, other) => other.time - one.time);
    this.emit(MeleeManager.EVENT_FIGTH_INFO_UPDATE);
  }
}
