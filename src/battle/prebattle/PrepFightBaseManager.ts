import { CityMapManager } from '#city/cityMap/CityMapManager';
import { Emitter, eventType } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import type { MasterVo } from '#generals/data/MasterVo';
import type { M_BATTLE_DEFUAL_GENERAL } from '#protocol';
import { Message } from '#ui/base/Message';
import { type PrepWord, prepWord } from './prepTexts';
import { isLeaderPickGuided } from './selectionGuides';
import { slotCities } from './slotCities';

/** What a tap asks for. */
export const TeamChange = { REMOVE: 0, ADD: 1 } as const;

/** The filter that lets every general pass. */
export const ANY: readonly number[] = [0];

const passes = (filter: readonly number[], value: number) => filter[0] === 0 || filter.includes(value);

/** The army that is being chosen for one kind of battle: its generals in order, its adviser and its price. */
export class PrepFightBaseManager extends Emitter {
  /** The default team has arrived, or the kind has rebuilt its selection from its feature. */
  static readonly EVENT_DEFUALT_MASTER_UPDATE = eventType('EVENT_DEFUALT_MASTER_UPDATE');
  /** After every request that was not refused, also one that changed nothing. */
  static readonly SELECT_MASTER_CHANGE = eventType('SELECT_MASTER_CHANGE');
  /** A panel asks for a `TeamChange`. */
  static readonly SEND_TAP_CHANGE_MASTER = eventType<{ id: number; state: number }>('SEND_TAP_CHANGE_MASTER');
  static readonly ADVISERID_CHANGE = eventType('ADVISERID_CHANGE');

  /** The target: a city, stage, building, tile, rank or boss; 0 for none. */
  currCity = 0;
  isSweep = false;
  sweepTimes = 1;
  /** Entry i fills slot i. */
  protected gSelectedList: number[] = [];
  /** How the kind words its refusals. Without `twin`, two forms of one general may go together. */
  protected readonly refusals: { full: PrepWord; twin?: PrepWord } = { full: 'teamFull', twin: 'twinChosen' };
  private adviser = 0;

  /** @param battleType A `PrepFightBattleConst`. */
  constructor(public battleType: number) {
    super();
  }

  /** The open slots: one, and one more for each slot city that is passed. */
  get maxExpeCount(): number {
    return 1 + slotCities().filter((cityId) => CityMapManager.getInstance().getCityIdIsPass(cityId)).length;
  }

  get costFood(): number {
    return 0;
  }

  /** 0 for none. */
  get adviserId(): number {
    return this.storedAdviser;
  }

  set adviserId(id: number) {
    if (id === this.storedAdviser) return;
    this.storedAdviser = id;
    this.emit(PrepFightBaseManager.ADVISERID_CHANGE);
  }

  /** The list itself: copy it to keep it. */
  getSeletedList(): readonly number[] {
    return this.gSelectedList;
  }

  setSeletedList(list: readonly number[]): void {
    this.gSelectedList = [...list];
  }

  /** The roster's own records. All of them get this kind's marks, also those that a filter leaves out. */
  getMasterShowList(countries = ANY, types = ANY, sexes = ANY, clearSelection = false): MasterVo[] {
    if (clearSelection) this.gSelectedList = [];
    const roster = MasterManager.getInstance().getMasterList();
    for (const general of roster) {
      general.isSelected = this.gSelectedList.includes(general.id);
      general.battleType = this.battleType;
      general.cityId = this.currCity;
    }
    return roster
      .filter(
        ({ camp, masterType, sex }) => passes(countries, camp) && passes(types, masterType) && passes(sexes, sex + 1),
      )
      .filter((general) => this.isListed(general))
      .sort((a, b) => this.rankOf(a) - this.rankOf(b) || MasterManager.getInstance().sortTabListFunc(a, b));
  }

  expeFightMasterChange(generalId: number, state: number): void {
    const isChosen = this.gSelectedList.includes(generalId);
    let refusal: string | undefined;
    if (state === TeamChange.REMOVE && isChosen) refusal = this.removeGeneral(generalId);
    else if (state === TeamChange.ADD && !isChosen) refusal = this.addGeneral(generalId);
    if (refusal === undefined) this.emit(PrepFightBaseManager.SELECT_MASTER_CHANGE);
    else Message.show(refusal);
  }

  parseBattleDefualMasterMsg({ masterId, generalId }: M_BATTLE_DEFUAL_GENERAL): void {
    this.setDefaultTeam(masterId, generalId);
  }

  /** Where the adviser is kept; a kind whose feature holds it overrides both accessors. */
  protected get storedAdviser(): number {
    return this.adviser;
  }

  protected set storedAdviser(id: number) {
    this.adviser = id;
  }

  /** Whether a general who joins goes before the others. */
  protected get joinsInFront(): boolean {
    return false;
  }

  /** Takes a team as it comes, from the server or from the kind's feature. */
  protected setDefaultTeam(generalIds: readonly number[], adviserId = this.adviserId): void {
    this.setSeletedList(generalIds);
    this.adviserId = adviserId;
    this.emit(PrepFightBaseManager.EVENT_DEFUALT_MASTER_UPDATE);
  }

  protected isListed(_general: MasterVo): boolean {
    return true;
  }

  /** Lower ranks are listed first, equal ones in the roster's order. */
  protected rankOf(_general: MasterVo): number {
    return 0;
  }

  /** Returns the words of its refusal, if it refuses. */
  protected addGeneral(generalId: number): string | undefined {
    const { full, twin } = this.refusals;
    const isFull = this.gSelectedList.length >= this.maxExpeCount;
    if (isLeaderPickGuided()) {
      if (isFull) this.gSelectedList.pop();
      this.gSelectedList.unshift(generalId);
      return undefined;
    }
    if (isFull) return prepWord(full);
    if (twin && this.hasTwinOf(generalId)) return prepWord(twin);
    if (this.joinsInFront) this.gSelectedList.unshift(generalId);
    else this.gSelectedList.push(generalId);
    return undefined;
  }

  /** Returns the words of its refusal, if it refuses. */
  protected removeGeneral(generalId: number): string | undefined {
    this.gSelectedList.splice(this.gSelectedList.indexOf(generalId), 1);
    return undefined;
  }

  private hasTwinOf(generalId: number): boolean {
    const baseOf = (id: number) => MasterManager.getInstance().getMasterVoById(id)?.baseMasterTid;
    return this.gSelectedList.some((id) => baseOf(id) === baseOf(generalId));
  }
}
