/*
 * Answers the melee's requests on the client, with messages that go into `SocketProxy` as if they
 * had come from the net. `startServer()` registers the answers; the choice of generals, the
 * marches and `fight()` change a few fields, and getters build each message from those fields at
 * the moment of sending. A field must therefore be changed before the message that is to show it.
 * `fight()` needs the generals to have reached the enemy's city, since `arrive()` sets the city
 * under fight.
 */
import { GameManager } from '#core/app/GameManager';
import type { ReplyMessage } from '#core/codec/index';
import { SocketProxy } from '#core/net/SocketProxy';
import { RoleManager } from '#core/role/RoleManager';
import { MasterManager } from '#generals/data/MasterManager';
import {
  BattleSide,
  C_ENTER_MELEE_CITY,
  C_ENTER_MELEE_TABLE,
  C_MELEE_DISPOSE,
  C_MELEE_MOVE,
  M_MELEE_CITY_INFO,
  M_MELEE_FIGHT_RESULT,
  M_MELEE_PLAYER_INFO,
  M_MELEE_TABLE_INFO,
  MeleeCityState,
  MeleeGeneralState,
  NOBODY,
} from '#protocol';
import { languageTexts } from '#ui/util/languageTexts';
import type { GuideScript } from '../../common/guide/GuideScript';
import { MeleeManager } from '../MeleeManager';
import { STRIDE_SECONDS } from '../map/stride';
import type { GuideRoute } from './guideRoute';

const word = languageTexts({ garrison: 101216 });

const ATT_HP = 100_000;
const ATT_POW = 25_000;
const SOLDIERS = 10;
/** The countries of the three realms, by city id. */
const REALMS = [2, 3, 1];
/**
 * Ids 1 to 11 belong to the first entry of `REALMS`, 12 to 22 to the second, 23 to 33 to the
 * third. City 27 gives floor(26 / 11) = 2, which is country 1.
 */
const REALM_SIZE = 11;
/** How many stand ready behind the one who fights. */
const READY = 3;
const DUEL_SECONDS = 3;
/** From the result of a duel until the beaten general has gone. */
const FALL_MS = 1500;

/**
 * Of five generals, place 0 fights, places 1 to 3 are ready and place 4 waits.
 */
function stateInLine(place: number): MeleeGeneralState {
  if (place === 0) return MeleeGeneralState.FIGHT;
  return place <= READY ? MeleeGeneralState.PRE : MeleeGeneralState.WAIT;
}

/** The melee that the client plays by itself for one run of the tutorial. The player's generals go together. */
export class GuideMeleeServer {
  /** By id. */
  guideGeneralList: readonly number[] = [];
  /** The templates of those who defend the city under fight, the front first, and of the beaten. */
  private readonly guideDefList = [1016, 1017, 1019];
  /**
   * In the order of their fall, which `fightLog` needs for its times.
   */
  private readonly guideLoseDef: number[] = [];
  /** 0 until the player's generals are there. */
  private guideFightCityId = 0;
  /** Where they stand, or walk from, and where to. */
  private sourceCity: number;
  /**
   * 0 while the generals stand. Any other value makes `stateOf()` report all of them as moving.
   */
  private targetCity = 0;

  constructor(
    private readonly script: GuideScript,
    private readonly country: number,
    { capital }: GuideRoute,
  ) {
    this.sourceCity = capital;
  }

  startServer(): void {
    const { script } = this;
    script.answer(C_ENTER_MELEE_TABLE, () => {
      this.receive(this.guideTableInfo);
      this.receive(this.guideArmyInfo);
    });
    script.answer(C_MELEE_DISPOSE, ({ generalId }) => {
      this.guideGeneralList = [...generalId];
      this.receive(this.guideArmyInfo);
    });
    script.answer(C_MELEE_MOVE, ({ cityId }) => this.march(cityId.value));
    script.answer(C_ENTER_MELEE_CITY, () => this.receive(this.guideCityInfo));
  }

  /** The defenders fall one after the other, and with the last the city. */
  fight(): void {
    // The loop is through before the first timer shortens the list. The results come at 3, 6 and 9
    // s, and the beaten leave at 4.5, 7.5 and 10.5 s.
    for (const place of this.guideDefList.keys()) {
      const time = DUEL_SECONDS * 1000 * (place + 1);
      const result = M_MELEE_FIGHT_RESULT.of({ cityId: this.guideFightCityId, result: BattleSide.ATTACK });
      this.script.after(time, () => this.receive(result));
      this.script.after(time + FALL_MS, () => this.guideDelDef());
    }
  }

  private get guideDefOver(): boolean {
    return this.guideDefList.length === 0;
  }

  private get guideTableInfo(): M_MELEE_TABLE_INFO {
    const { country: own, guideFightCityId, guideDefOver } = this;
    const meleeCity = [...MeleeManager.getInstance().cityDic.keys()].map((cityId) => {
      const isTarget = cityId === guideFightCityId;
      // Before the arrival the fight city is 0, which matches no id, so each city keeps the
      // country of its realm.
      const country = isTarget && guideDefOver ? own : REALMS[Math.floor((cityId - 1) / REALM_SIZE)];
      return { cityId, country, state: isTarget && !guideDefOver ? MeleeCityState.FIGHT : MeleeCityState.CALM };
    });
    return M_MELEE_TABLE_INFO.of({ meleeCity });
  }

  private get guideArmyInfo(): M_MELEE_PLAYER_INFO {
    const { sourceCity, targetCity } = this;
    const strength = { maxHp: ATT_HP, nowHp: ATT_HP, maxMp: ATT_POW, nowMp: ATT_POW };
    const soldiers = { maxSoldier: SOLDIERS, nowSoldier: SOLDIERS };
    // Taken when the message is built, which for a march is the moment of setting off.
    const beginTime = targetCity === 0 ? 0 : GameManager.getInstance().clientTime;
    const meleeGeneral = this.guideGeneralList.map((generalId, place) => {
      const state = this.stateOf(place);
      return { generalId, sourceCity, targetCity, beginTime, state, ...strength, ...soldiers };
    });
    return M_MELEE_PLAYER_INFO.of({ meleeGeneral });
  }

  private get guideCityInfo(): M_MELEE_CITY_INFO {
    const { country, guideFightCityId: cityId } = this;
    const { playerID: playerId, playerName } = RoleManager.getInstance().roleInfo;
    const masters = MasterManager.getInstance();
    const ownLine = this.guideGeneralList.map((generalId, place) => {
      // A general that `MasterManager` does not know is sent with template 0 and keeps his place
      // in the line.
      const generalTid = masters.getMasterVoById(generalId)?.tid ?? 0;
      return { generalId, generalTid, playerId, playerName, country, state: stateInLine(place), level: 1 };
    });
    const enemy = MeleeManager.getInstance().getCityVo(cityId)?.country ?? 0;
    // The template id doubles as the general's id, which works because the three defenders differ.
    const garrison = this.guideDefList.map((tid, place) => {
      const owner = { playerId: NOBODY, playerName: word('garrison'), country: enemy };
      return { generalId: tid, generalTid: tid, ...owner, state: stateInLine(place), level: 1 };
    });
    // In an own city the generals stand as defenders with nobody against them; elsewhere they
    // attack the garrison.
    const [attGeneral, defGeneral] = this.isOwn(cityId) ? [[], ownLine] : [ownLine, garrison];
    return M_MELEE_CITY_INFO.of({ cityId, attGeneral, defGeneral, fightLog: this.fightLog });
  }

  private get fightLog() {
    const { guideLoseDef } = this;
    const masters = MasterManager.getInstance();
    // Counts back from now, one duel for each entry. With two beaten, the first is dated 6 s ago
    // and the second 3 s ago. The winner is the general at the front of the player's line
    // throughout.
    return guideLoseDef.map((tid, place) => ({
      time: GameManager.getInstance().clientTime - DUEL_SECONDS * (guideLoseDef.length - place),
      winPlayerName: RoleManager.getInstance().roleInfo.playerName,
      winGeneralName: masters.getMasterVoById(this.guideGeneralList[0])?.name ?? '',
      losePlayerName: word('garrison'),
      loseGeneralName: masters.getMasterConfigVo(tid)?.name ?? '',
    }));
  }

  private stateOf(place: number): MeleeGeneralState {
    // Checked first, because on the road `sourceCity` still names the city they have left.
    if (this.targetCity !== 0) return MeleeGeneralState.MOVE;
    return this.isOwn(this.sourceCity) ? MeleeGeneralState.IDLE : stateInLine(place);
  }

  private isOwn(cityId: number): boolean {
    // Reads the country that `MeleeManager` holds, so a conquest counts only after the table info
    // has been received.
    return MeleeManager.getInstance().getCityVo(cityId)?.country === this.country;
  }

  private march(cityId: number): void {
    this.targetCity = cityId;
    this.receive(this.guideArmyInfo);
    const points = MeleeManager.getInstance().getRoadList(this.sourceCity, cityId) ?? [];
    // A road of five points has four strides between them. The timer belongs to the script, so
    // ending the tutorial also stops the arrival.
    this.script.after(1000 * STRIDE_SECONDS * (points.length - 1), () => this.arrive());
  }

  private arrive(): void {
    // The target becomes the new source before it is cleared, so the next march starts from here.
    this.sourceCity = this.targetCity;
    this.targetCity = 0;
    if (!this.isOwn(this.sourceCity)) {
      // Set before the table info is built, as that marks this city as under fight.
      this.guideFightCityId = this.sourceCity;
      this.receive(this.guideTableInfo);
    }
    this.receive(this.guideArmyInfo);
  }

  private guideDelDef(): void {
    this.guideLoseDef.push(...this.guideDefList.splice(0, 1));
    // Sent before the table info. Once that has made the city the player's own, `isOwn()` would
    // move his generals to the defenders' side.
    this.receive(this.guideCityInfo);
    if (this.guideDefOver) this.receive(this.guideTableInfo);
  }

  private receive(message: ReplyMessage): void {
    SocketProxy.getInstance().receiveMsg(message.MSG, message);
  }
}
