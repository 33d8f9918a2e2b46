import { CityMapManager } from '#city/cityMap/CityMapManager';
import { MainUIManager } from '#city/MainUIManager';
import { raw } from '#core/config/raw';
import { readTable } from '#core/config/readTable';
import { log } from '#core/lib/log';
import { singleton } from '#core/lib/singleton';
import { RoleManager } from '#core/role/RoleManager';
import { Emitter } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import { Message } from '#ui/base/Message';
import { languageTexts } from '#ui/util/languageTexts';
import { FUNCTION_OPEN_ROW, FunctionOpenVo } from './FunctionOpenVo';

const word = languageTexts({
  needsLevel: 597,
  needsCity: 633,
  needsLevelAndCity: 634,
  functionClosed: 1363,
  functionOpened: 100853,
  needsWorldLevel: [100854, 100855],
  needsGeneralLevel: [100856, 100855],
});

/** Knows which functions of the game are open for the player: the gate before every panel, button and link. */
export class FunctionOpenManager extends Emitter {
  /** By function id. */
  openConfigData = new Map<number, FunctionOpenVo>();
  /** The server's list of open functions has been applied. */
  openListDataInitComplete = false;
  /** A battle, its result and the shows after it add their "am I on screen?" here; openings wait for them. */
  readonly screenHolders: (() => boolean)[] = [];
  /** Open, and still to be presented; in order of arrival. */
  readonly waitIds = new Set<number>();
  /** From the opening of a function's presentation to the end of the pause after it. */
  isShowing = false;

  private ownersByUiCode = new Map<number, { id: number }>();

  static getInstance(): FunctionOpenManager {
    return singleton(FunctionOpenManager);
  }

  /** A function is being presented, or waits to be; its guide may follow. */
  get isPresenting(): boolean {
    return this.isShowing || this.waitIds.size > 0;
  }

  parseConfigData(table: unknown): void {
    const rows = [...readTable(table, FUNCTION_OPEN_ROW)];
    this.openConfigData = new Map(rows.map(([id, row]) => [id, new FunctionOpenVo(id).parse(row)]));
  }

  parseUICodeConfigData(table: unknown): void {
    this.ownersByUiCode = readTable(table, { id: raw.number });
  }

  getFunctionOpenVo(funId: number): FunctionOpenVo | null {
    return this.openConfigData.get(funId) ?? null;
  }

  /** The closed functions whose conditions are met. The current city is the next to attack, 0 after the last. */
  getOpenFunctionIds(playerLv: number, currentCityId: number, worldLv: number): number[] {
    const isPassed = (cityId: number) => currentCityId === 0 || cityId < currentCityId;
    return [...this.openConfigData.values()]
      .filter((vo) => !vo.isOpened && vo.openLv <= playerLv && vo.worldLv <= worldLv && isPassed(vo.cityId))
      .map((vo) => vo.id);
  }

  setFunctionOpen(funId: number): void {
    const vo = this.getFunctionOpenVo(funId);
    if (!vo) return;
    vo.isOpened = true;
    log.info(word('functionOpened') + vo.name);
  }

  /** With `showMsg` a refusal tells the player why. `masterId` names the general, for functions of a general. */
  isOpen(funId: number, showMsg = false, masterId = 0): boolean {
    const vo = this.getFunctionOpenVo(funId);
    if (!vo) return false;
    if (showMsg && vo.openLv >= FunctionOpenVo.UNAVAILABLE_LV) {
      Message.show(word('functionClosed'));
      return false;
    }
    if (!vo.isOpened) {
      if (showMsg) Message.show(whyClosed(vo));
      return false;
    }
    const master = masterId > 0 ? MasterManager.getInstance().getMasterVoById(masterId) : null;
    if (!master || vo.masterLv <= master.level) return true;
    if (showMsg) Message.show(word('needsGeneralLevel', vo.masterLv));
    return false;
  }

  /** A jump code that no function owns is always open. */
  isOpenByUiCode(uiCode: number, showMsg = false): boolean {
    const funId = this.ownersByUiCode.get(uiCode)?.id;
    return !funId || this.isOpen(funId, showMsg);
  }

  /** The open functions that own an activity icon. */
  getRightupIconList(): FunctionOpenVo[] {
    return [...this.openConfigData.values()].filter((vo) => vo.isOpened && vo.upResId !== 0 && vo.upSortId !== 0);
  }

  /** A bar button or building that no function owns is always open. */
  isDownIconOpen(iconId: number): boolean {
    return [...this.openConfigData.values()].find((vo) => vo.downId !== 0 && vo.downId === iconId)?.isOpened ?? true;
  }
}

/** The first unmet condition; empty when only the server's word is missing. */
function whyClosed({ cityId, openLv, worldLv }: FunctionOpenVo): string {
  if (cityId > 0) {
    const city = CityMapManager.getInstance().getCityMapBaseVoById(cityId);
    if (!city) return '';
    if (openLv > 1) return word('needsLevelAndCity', openLv, city.regionId, city.name);
    return word('needsCity', city.regionId, city.name);
  }
  if (openLv > RoleManager.getInstance().roleInfo.playerLvl) return word('needsLevel', openLv);
  return worldLv > MainUIManager.getInstance().worldLevel ? word('needsWorldLevel', worldLv) : '';
}
