/*
 * Keeps the entry icon at the top right, with its countdown, state label and dot, in step with
 * DefenseManager. listen() connects the handlers to the bus and the managers; they take nothing
 * from the event itself and read the managers afresh. update() is the full pass and runs down
 * through updateDot() and updateMapIcons() to updateBonus(), while smaller changes call the last
 * two kinds of step directly. The two labels live as long as this object and are moved on and off
 * the current icons.
 */
import { ActivityIconConst } from '#city/ActivityIconConst';
import { ActivityIconManager } from '#city/ActivityIconManager';
import { MainUIManager } from '#city/MainUIManager';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { setIconDot } from '#core/app/setIconDot';
import { DefenseStateType } from '#protocol';
import { languageTexts } from '#ui/util/languageTexts';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { IconLabel } from '../../common/IconLabel';
import { DefenseManager } from '../DefenseManager';
import { DefenseGuessManager } from '../guess/DefenseGuessManager';

const word = languageTexts({ ready: 100407, fight: 100408, bonus: 100409 });

const { SORT_ID_DEFENSE, RES_ID_DEFENSE, ICON_DEFENSE_ADDITION, ICON_DEFENSE_CITY_AWARD } = ActivityIconConst;

/** The icons of the city defense: the way to it at the top right, and those on its map that come and go. */
export class DefenseIcon {
  private readonly defense = DefenseManager.getInstance();
  private readonly stateLabel = new IconLabel();
  private readonly bonusLabel = new IconLabel();

  listen(): void {
    const { defense } = this;
    const bus = GameDispatcher.getInstance();
    // The login tells of the event before it is known which functions are open.
    bus.addEventListener(EventName.ACTIVITY_ICON_INIT_COMPLETE, this.update, this);
    bus.addEventListener(EventName.FUNCTION_ADD, this.update, this);
    bus.addEventListener(EventName.DEFENSE_ICON_INIT_COMPLETE, this.updateBonus, this);
    for (const type of [DefenseManager.EVENT_CENTER_CITY_UPDATE, DefenseManager.EVENT_PLAYER_INFO_UPDATE]) {
      defense.addEventListener(type, this.updateBonus, this);
    }
    defense.addEventListener(DefenseManager.EVENT_PLAYER_INFO_UPDATE, this.updateDot, this);
    defense.addEventListener(DefenseManager.UPDATE_DEFENSE_CITY_AWARD_PANEL, this.updateDot, this);
    DefenseGuessManager.getInstance().addEventListener(DefenseGuessManager.EVENT_INFO_UPDATE, this.updateDot, this);
    const open = () => OpenLinkUtil.openByEvent(EventName.OPEN_DEFENSE_ENTER_PANEL);
    ActivityIconManager.getInstance().onTap(SORT_ID_DEFENSE, open, this);
  }

  /**
   * Returns early until the icon bar is ready. ACTIVITY_ICON_INIT_COMPLETE calls it again, so a
   * start message that came sooner is not lost.
   */
  update(): void {
    const icons = ActivityIconManager.getInstance();
    if (!icons.activityIconInitComplete) return;
    const { isOpen, lastSeconds, actState } = this.defense;
    if (isOpen) {
      const icon = icons.createIcon(RES_ID_DEFENSE, SORT_ID_DEFENSE, true);
      icons.addRightUpIcon(icon);
      icon.lastSeconds = lastSeconds;
      // Any open state other than Ready gets the fight label.
      this.stateLabel.text = word(actState === DefenseStateType.Ready ? 'ready' : 'fight');
      icon.addChild(this.stateLabel);
      this.updateDot();
    } else {
      // Taken off before the icon is disposed, because the same label goes onto the next icon.
      this.stateLabel.removeFromParent();
      icons.disposeIcon(SORT_ID_DEFENSE);
    }
    this.updateMapIcons();
  }

  private updateDot(): void {
    const { isOpen, hasCityAward } = this.defense;
    // A closed event puts the dot out even if an award or a bet is still waiting.
    const isDue = isOpen && (hasCityAward || DefenseGuessManager.getInstance().canBet);
    setIconDot({ upId: SORT_ID_DEFENSE }, isDue);
  }

  /**
   * Start alone brings these icons; in Ready they are told to go, just as in UnOpen. The label
   * follows last, since the icon that carries it may just have come or gone.
   */
  private updateMapIcons(): void {
    const isFight = this.defense.actState === DefenseStateType.Start;
    const change = isFight ? EventName.ADD_DEFENSE_ICON : EventName.REMOVE_DEFENSE_ICON;
    for (const icon of [ICON_DEFENSE_CITY_AWARD, ICON_DEFENSE_ADDITION])
      GameDispatcher.getInstance().emit(change, icon);
    this.updateBonus();
  }

  /** Marks the bonus that the country has while it holds the centre. */
  private updateBonus(): void {
    const icon = MainUIManager.getInstance().getIcon(ICON_DEFENSE_ADDITION);
    this.bonusLabel.text = word('bonus');
    if (icon && this.defense.holdsCenter) icon.addChild(this.bonusLabel);
    else this.bonusLabel.removeFromParent();
  }
}
