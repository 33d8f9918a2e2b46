import { FightManager } from '#battle/FightManager';
import { singleton } from '#core/lib/singleton';
import { type Box, Emitter, eventType } from '#engine';
import type { PropsVo } from '#items/PropsVo';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { ActivityIconPosType } from './ActivityIconConst';
import { MAP_TYPE, UI_TYPE } from './MapConst';

const { MAIN, RIGH_DOWN, LEFE_UP, TASK } = UI_TYPE;

const PARTS_BY_MAP: Record<MAP_TYPE, readonly UI_TYPE[]> = {
  [MAP_TYPE.MAIN_CITY]: [MAIN, LEFE_UP, RIGH_DOWN, TASK],
  [MAP_TYPE.CITY_MAP]: [MAIN, LEFE_UP, RIGH_DOWN, TASK],
  [MAP_TYPE.INTERIOR]: [MAIN, RIGH_DOWN],
  [MAP_TYPE.ROYAL_BATTLE]: [MAIN, RIGH_DOWN],
  [MAP_TYPE.COUNTRY_WAR]: [MAIN, LEFE_UP, RIGH_DOWN, UI_TYPE.COUNTRY_WAR],
  [MAP_TYPE.MELEE]: [MAIN, LEFE_UP, RIGH_DOWN, UI_TYPE.MELEE_ICON],
  [MAP_TYPE.DEFENSE]: [MAIN, LEFE_UP, RIGH_DOWN, UI_TYPE.DEFENSE_ICON],
  [MAP_TYPE.SAND_TABLE]: [MAIN],
};

/** The state of the main screen: the current map, the parts shown, and which view stands for which icon id. */
export class MainUIManager extends Emitter {
  /** With `isSwitch`, the bars and the activity icons unfold (true) or fold (false). */
  static readonly UI_SHOW_CHANGE = eventType<{ isSwitch?: boolean } | undefined>('UI_SHOW_CHANGE');
  static readonly WORLD_LEVEL_CHANGE = eventType('WORLD_LEVEL_CHANGE');
  static readonly MAINUI_INIT_COMPLATE = eventType('MAINUI_INIT_COMPLATE');
  /** The wars' awards behind the world button may have changed. */
  static readonly WORLD_AWARD_CHANGE = eventType('WORLD_AWARD_CHANGE');

  curMapType = MAP_TYPE.MAIN_CITY;
  /** A level-up that waits for the end of a battle result, or is shown after one. */
  lvUpAwardList: PropsVo[] | null = null;
  addLv = 0;
  /** The VIP gifts that wait, kept for the head view, which does not listen while it is off the stage. */
  vipBubbleNum = 0;

  private readonly icons = new Map<number, Box>();
  private shownParts = PARTS_BY_MAP[this.curMapType];
  private gWorldLevel = 0;
  private gInitComplete = false;

  static getInstance(): MainUIManager {
    return singleton(MainUIManager);
  }

  get hasMainUIShow(): boolean {
    return this.getUIIsShow(MAIN);
  }

  /** A building of the main city wants attention. */
  get isFlag(): boolean {
    return ThingTipManager.getInstance().getIsFlagByTypes([ActivityIconPosType.CITY]);
  }

  get worldLevel(): number {
    return this.gWorldLevel;
  }

  set worldLevel(value: number) {
    if (value === this.gWorldLevel) return;
    this.gWorldLevel = value;
    this.emit(MainUIManager.WORLD_LEVEL_CHANGE);
  }

  /** The bars have been laid out for the first time. */
  get mainuiInitComplete(): boolean {
    return this.gInitComplete;
  }

  set mainuiInitComplete(value: boolean) {
    this.gInitComplete = value;
    if (value) this.emit(MainUIManager.MAINUI_INIT_COMPLATE);
  }

  /** From a battle's first round until its result has left the screen: a level-up waits for that. */
  isBattleResultShown(): boolean {
    return !FightManager.getInstance().isShowResultOver;
  }

  /** A later view for the same id replaces the earlier one. */
  registerIcon(iconId: number, view: Box): void {
    this.icons.set(iconId, view);
  }

  /** The view stays registered while it is not shown: ask for its `parent`. */
  getIcon(iconId: number): Box | undefined {
    return this.icons.get(iconId);
  }

  getUIIsShow(part: UI_TYPE): boolean {
    return this.shownParts.includes(part);
  }

  /** Shows the parts that belong to the current map. */
  setUIShow(): void {
    this.shownParts = PARTS_BY_MAP[this.curMapType] ?? this.shownParts;
    this.emit(MainUIManager.UI_SHOW_CHANGE, undefined);
  }

  /** Hides every part, for a battle; `setUIShow` brings them back. */
  closeAllUI(): void {
    this.shownParts = [];
    this.emit(MainUIManager.UI_SHOW_CHANGE, undefined);
  }

  /** Unfolds (true) or folds the bars and the activity icons together. */
  switchUI(isSwitch: boolean): void {
    this.emit(MainUIManager.UI_SHOW_CHANGE, { isSwitch });
  }
}
