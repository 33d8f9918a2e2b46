import { GameManager } from '#core/app/GameManager';
import { mapTable } from '#core/config/readTable';
import { singleton } from '#core/lib/singleton';
import { Emitter, eventType } from '#engine';
import { PropsVo } from '#items/PropsVo';
import type {
  M_ASK_RIGHT_DOOR,
  M_BAGUA_CHALLENGE_RESULT,
  M_DUP_BAGUA_INFO,
  M_FAIL_AFTER_RE_SELECT_DOOR,
  M_PLAYER_DUP_RANK,
} from '#protocol';
import { DupGossipRankVo } from '../rank/DupGossipRankVo';
import { DupGossipAwardBaseVo } from './DupGossipAwardBaseVo';
import { DupGossipBaseVo } from './DupGossipBaseVo';

/** The door that leads up from a floor; 0 while it is not known. */
export interface RightDoor {
  floorId: number;
  doorId: number;
}

/** The player's run through the floors of the gossip dungeon, its last result, and the ranking. */
export class DupGossipManager extends Emitter {
  static readonly UPDATE_DATA = eventType('UPDATE_DATA');
  /** The right doors have come. */
  static readonly UPDATE_PASS = eventType('UPDATE_PASS');
  static readonly UPDATE_RANK = eventType('UPDATE_RANK');
  static readonly REQ_RIGHT_DOOR = eventType('REQ_RIGHT_DOOR');
  /** Asks to leave the door at which a battle was lost. */
  static readonly REQ_FAIL_SEL_DOOR = eventType('REQ_FAIL_SEL_DOOR');
  static readonly REQ_RANK = eventType('REQ_RANK');
  static readonly REQ_RESET = eventType('REQ_RESET');

  /** The server second at which the run began; 0 before its first fight, -1 while no door may be fought. */
  startTime = 0;
  floorId = 0;
  /** Above 0: the door at which a battle was lost. */
  floorState = 0;
  /** Resets left. */
  freeCount = 0;
  /** The best pass time in seconds; 0 or less for none. */
  myPassTime = 0;

  /** The last result, as a `DupGossipConst`. */
  selectResult = 0;
  newFloor = 0;
  oldFloor = 0;
  selDoorId = 0;
  /** In seconds. */
  passTime = 0;
  resultAwards: readonly PropsVo[] = [];

  rankList: readonly DupGossipRankVo[] = [];
  awardCfgList: readonly DupGossipAwardBaseVo[] = [];

  private floors = new Map<number, DupGossipBaseVo>();
  private openDoors: number[] = [];
  private triedDoors: number[] = [];
  private rightDoors: number[] = [];

  static getInstance(): DupGossipManager {
    return singleton(DupGossipManager);
  }

  /** The run has left the last floor. */
  get isPass(): boolean {
    return this.floorId > 0 && !this.floors.has(this.floorId);
  }

  /** The seconds since the run began. */
  get runTime(): number {
    return this.startTime > 0 ? Math.max(GameManager.getInstance().clientTime - this.startTime, 0) : 0;
  }

  get myRankVo(): DupGossipRankVo | undefined {
    return this.rankList.find(({ isSelf }) => isSelf);
  }

  /** One for each floor, from the lowest. */
  get rightDoorList(): RightDoor[] {
    const floorIds = [...this.floors.keys()].sort((a, b) => a - b);
    return floorIds.map((floorId) => ({ floorId, doorId: this.rightDoors[floorId - 1] ?? 0 }));
  }

  parseConfigData(table: unknown): void {
    this.floors = mapTable(table, (id, row) => new DupGossipBaseVo().parseData(id, row));
  }

  parseAwardData(table: unknown): void {
    const rows = mapTable(table, (rank, row) => new DupGossipAwardBaseVo().parseData(rank, row));
    this.awardCfgList = [...rows.values()].sort((a, b) => a.rank - b.rank);
  }

  parseInfoMsg(message: M_DUP_BAGUA_INFO): void {
    this.startTime = message.startTime;
    this.floorId = message.floorId.value;
    this.floorState = message.floorState.value;
    this.freeCount = message.leftResetTimes.value;
    this.openDoors = message.hadOpenList.map(({ value }) => value);
    this.triedDoors = message.hadTryList.map(({ value }) => value);
    this.myPassTime = message.bestPassCost;
    this.emit(DupGossipManager.UPDATE_DATA);
  }

  /** It comes before the new state, so floor and start are still those of the fight. */
  parseResultMsg({ selectResult, newFloor, doorId, floorAward }: M_BAGUA_CHALLENGE_RESULT): void {
    this.selectResult = selectResult.value;
    this.oldFloor = this.floorId;
    this.newFloor = newFloor.value;
    this.selDoorId = doorId.value;
    this.passTime = this.runTime;
    this.resultAwards = PropsVo.fromAwards(floorAward);
  }

  /** The lost door is left. Another floor's doors stay shut until its state has come. */
  parseReselectMsg({ newFloor }: M_FAIL_AFTER_RE_SELECT_DOOR): void {
    if (newFloor.value !== this.floorId) this.openDoors = [];
    this.floorId = newFloor.value;
    this.floorState = 0;
    this.emit(DupGossipManager.UPDATE_DATA);
  }

  parseRightDoorMsg({ rightList }: M_ASK_RIGHT_DOOR): void {
    this.rightDoors = rightList.map(({ value }) => value);
    this.emit(DupGossipManager.UPDATE_PASS);
  }

  parseRankMsg({ rankList }: M_PLAYER_DUP_RANK): void {
    this.rankList = DupGossipRankVo.listOf(rankList);
    this.emit(DupGossipManager.UPDATE_RANK);
  }

  getDupGossipBaseVo(floorId: number): DupGossipBaseVo | undefined {
    return this.floors.get(floorId);
  }

  getDoorName(floorId: number, doorId: number): string | undefined {
    return this.floors.get(floorId)?.getDoorBaseVo(doorId)?.name;
  }

  getDoorIsOpen(doorId: number): boolean {
    return this.openDoors.includes(doorId);
  }

  /** Whether it has been tried. */
  getDoorHasSel(doorId: number): boolean {
    return this.triedDoors.includes(doorId);
  }
}
