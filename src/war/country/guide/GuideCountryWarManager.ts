import { singleton } from '#core/lib/singleton';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { GuideConst } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import {
  BattleSide,
  CityState,
  CountryWarArmySocketVo,
  M_COUNTRY_WAR_ARMY_UPDATE,
  M_COUNTRY_WAR_BATTLE_FIELD,
  M_COUNTRY_WAR_DATA,
  M_COUNTRY_WAR_DETAIL,
} from '#protocol';
import type { GuideArmyVo } from './GuideArmyVo';
import { listAttackers, listDefenders, makeGuard, makePlayerArmy, word } from './guideArmies';

type Lanes = GuideArmyVo[][];

/** The index of the lane on which the player fights. */
const MIDDLE = 1;

const emptyLanes = (): Lanes => [[], [], []];
const countIn = (...lanes: Lanes[]) => lanes.flat(2).length;

/** The battle of the country war's tutorial, and the messages that tell of it. */
export class GuideCountryWarManager {
  readonly cityId = 3;
  readonly gGuildId = '1';
  readonly gCityState = CityState.FIGHTING;
  /** From the entry to the country map until the server has the war again. */
  isGuiding = false;
  /** City guards left. */
  npcNum = 1;
  /** The one guard has not come out yet. */
  canAddNpc = true;
  /** The generals whom the player has sent, by id. */
  myArmy: readonly number[] | undefined;
  haseDispose = false;
  /** The armies on each lane, the front first. */
  attArmyList = emptyLanes();
  defArmyList = emptyLanes();
  /** Those who wait to come onto it. */
  attWaitList = emptyLanes();
  defWaitList = emptyLanes();
  private sentArmies = 0;

  static getInstance(): GuideCountryWarManager {
    return singleton(GuideCountryWarManager);
  }

  /** The tutorial is due. A run goes on by `isGuiding`: the army selection may finish the step in its midst. */
  get needToGuide(): boolean {
    return (
      GuideManager.getInstance().needToGuide(GuideConst.GUIDE_INDEX_19) &&
      FunctionOpenManager.getInstance().isOpen(FunctionOpenConst.FUNOPEN_COUNTRY_WAR)
    );
  }

  get gGuildName(): string {
    return word('owner');
  }

  /** For a new run. */
  reset(): void {
    this.npcNum = 1;
    this.canAddNpc = true;
    this.myArmy = undefined;
    this.haseDispose = false;
    this.sentArmies = 0;
    this.initData();
  }

  initData(): void {
    this.attArmyList = emptyLanes();
    this.defArmyList = emptyLanes();
    this.attWaitList = listAttackers();
    this.defWaitList = listDefenders();
  }

  disposeMyArmy(generalIds: readonly number[]): void {
    this.myArmy = [...generalIds];
    this.attWaitList[MIDDLE].push(makePlayerArmy(this.sentArmies++));
  }

  addNpcArmy(): void {
    const guard = makeGuard();
    this.canAddNpc = false;
    guard.enter();
    this.defArmyList[MIDDLE].push(guard);
  }

  get lanes() {
    return this.attArmyList.map((attackers, index) => ({
      attackers,
      defenders: this.defArmyList[index],
      attackQueue: this.attWaitList[index],
      defenceQueue: this.defWaitList[index],
    }));
  }

  get middleLane() {
    return this.lanes[MIDDLE];
  }

  get countryWarData(): M_COUNTRY_WAR_DATA {
    const { cityId, gGuildId: guildId, gGuildName: guildName, gCityState: cityState } = this;
    return M_COUNTRY_WAR_DATA.of({ cityId, cityList: [{ cityId, guildId, guildName, cityState }] });
  }

  get detailData(): M_COUNTRY_WAR_DETAIL {
    return M_COUNTRY_WAR_DETAIL.of({ cityId: this.cityId, attNum: 8, defNum: 31 });
  }

  get battleFieldData(): M_COUNTRY_WAR_BATTLE_FIELD {
    return M_COUNTRY_WAR_BATTLE_FIELD.of({
      guildId: this.gGuildId,
      guildName: this.gGuildName,
      cityState: this.gCityState,
      armyList: this.armies,
      side: this.haseDispose ? BattleSide.ATTACK : 0,
      ...this.counts,
    });
  }

  get armyUpdateData(): M_COUNTRY_WAR_ARMY_UPDATE {
    return M_COUNTRY_WAR_ARMY_UPDATE.of({ updateList: this.armies, ...this.counts });
  }

  changeToArmyVo(army: GuideArmyVo): CountryWarArmySocketVo {
    return CountryWarArmySocketVo.of({ ...army, generalList: [...army.generalList] });
  }

  private get armies(): CountryWarArmySocketVo[] {
    return [...this.attArmyList, ...this.defArmyList].flat().map(this.changeToArmyVo);
  }

  private get counts() {
    const { cityId, npcNum, attArmyList, attWaitList, defArmyList, defWaitList } = this;
    const waits = (queues: Lanes, side: BattleSide) =>
      queues.map((queue, index) => ({ row: index + 1, side, count: queue.length }));
    return {
      cityId,
      npcNum,
      attNum: countIn(attArmyList, attWaitList),
      defNum: countIn(defArmyList, defWaitList),
      waitList: [...waits(attWaitList, BattleSide.ATTACK), ...waits(defWaitList, BattleSide.DEFENSE)],
    };
  }
}
