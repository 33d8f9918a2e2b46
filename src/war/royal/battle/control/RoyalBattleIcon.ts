import { ActivityIconConst } from '#city/ActivityIconConst';
import { ActivityIconManager } from '#city/ActivityIconManager';
import type { CountdownIconBase } from '#city/hud/icons/CountdownIconBase';
import { MainUIManager } from '#city/MainUIManager';
import { MAP_TYPE } from '#city/MapConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { RoyalBattleState } from '#protocol';
import { languageTexts } from '#ui/util/languageTexts';
import { IconLabel } from '../../../common/IconLabel';
import { RoyalBattleManager } from '../../RoyalBattleManager';

const word = languageTexts({ ready: 101484, gathering: 1300, roundRuns: 1301, roundComes: 1302 });

const SORT_ID = ActivityIconConst.SORT_ID_ROYAL_BATTLE;
/** The icons of the country map have room below their countdown, those at the top right have not. */
const LABEL_Y = { below: 110, across: 26 };
const WAR_ICON = ActivityIconConst.ICON_WAR_ROYAL_BATTLE;

/** The way to the royal battle while it is on: among the icons of the country map there, else at the top right. */
export class RoyalBattleIcon {
  private readonly label = new IconLabel();

  listen(): void {
    const bus = GameDispatcher.getInstance();
    for (const type of [EventName.ACTIVITY_ICON_INIT_COMPLETE, EventName.WAR_ICON_INIT_COMPLETE]) {
      bus.addEventListener(type, this.update, this);
    }
    // The login's pushes come before it is known which functions are open.
    bus.addEventListener(EventName.FUNCTION_ADD, this.update, this);
    // Once the HUD has changed its map too.
    bus.addEventListener(EventName.ENTER_NEW_MAP, this.update, this);
    const open = () => bus.emit(EventName.OPEN_ROYAL_BATTLE);
    ActivityIconManager.getInstance().onTap(SORT_ID, open, this);
  }

  update(): void {
    const icons = ActivityIconManager.getInstance();
    if (!icons.activityIconInitComplete) return;
    const isOpen =
      RoyalBattleManager.getInstance().isOpen &&
      FunctionOpenManager.getInstance().isOpen(FunctionOpenConst.FUNOPEN_COUNTRY_WAR);
    const isOnWarMap = MainUIManager.getInstance().curMapType === MAP_TYPE.COUNTRY_WAR;
    const groupEvent = isOpen && isOnWarMap ? EventName.ADD_COUNTRY_WAR_ICON : EventName.REMOVE_COUNTRY_WAR_ICON;
    GameDispatcher.getInstance().emit(groupEvent, WAR_ICON);
    if (!isOpen || isOnWarMap) icons.disposeIcon(SORT_ID);
    else icons.addRightUpIcon(icons.createIcon(ActivityIconConst.RES_ID_ROYAL_BATTLE, SORT_ID));
    const shown = isOnWarMap ? MainUIManager.getInstance().getIcon(WAR_ICON) : icons.getRightUpIconByIndex(SORT_ID);
    this.label.y = isOnWarMap ? LABEL_Y.below : LABEL_Y.across;
    if (isOpen && shown) this.mark(shown as CountdownIconBase);
    else this.label.removeFromParent();
  }

  /** What goes on, until when, and a dot while a round is fought. */
  private mark(icon: CountdownIconBase): void {
    const { state, nextTime, round, roundState, roundTime } = RoyalBattleManager.getInstance();
    icon.lastSeconds = state === RoyalBattleState.READY ? nextTime : roundTime;
    if (state === RoyalBattleState.ROUNDS && roundState !== 0) icon.showTipIcon();
    else icon.hidTipIcon();
    this.label.text = word(phaseOf(state, round));
    icon.addChild(this.label);
  }
}

function phaseOf(state: number, round: number): Parameters<typeof word>[0] {
  if (state === RoyalBattleState.READY) return 'ready';
  if (state === RoyalBattleState.GATHERING) return 'gathering';
  return round === 0 ? 'roundComes' : 'roundRuns';
}
