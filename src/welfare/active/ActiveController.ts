/*
 * Connects the activeness panel, the server and the button on the main screen. Claims reach it as
 * bus events and go out through the socket; the replies fill ActiveManager or show awards. After
 * the manager has taken in new data, the button's dot is set from it. When a guide for this
 * function is due, it also clears the screen and points at the button, whose tap goes through the
 * same open event as other callers use.
 */
import { ActivityIconConst } from '#city/ActivityIconConst';
import { MainUIManager } from '#city/MainUIManager';
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { setIconDot } from '#core/app/setIconDot';
import { singleton } from '#core/lib/singleton';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { GuideManager } from '#guide/GuideManager';
import { ArrowDir } from '#guide/GuideShowVo';
import { GuideUtil } from '#guide/GuideUtil';
import { PropAwardTip } from '#items/shared/PropAwardTip';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import {
  C_GAIN_ACTIVE_AWARD,
  C_GAIN_ACTIVE_BOX,
  M_ACTIVE_PANEL_INFO,
  M_GAIN_ACTIVE_AWARD,
  M_GAIN_ACTIVE_BOX,
  M_UPDATE_ACTIVE_INFO,
} from '#protocol';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { AwardUtil } from '../shared/AwardUtil';
import { ActiveManager } from './ActiveManager';
import { ActivePanel } from './ActivePanel';

/**
 * A function and not a constant, because the running guide changes and must be asked for each
 * time.
 */
const isGuided = () => GuideManager.getInstance().checkGuideByFunId(FunctionOpenConst.FUNOPEN_ACTIVE);

/** Follows the day's activeness, claims its entries and boxes, keeps its button's dot, and leads a player there. */
export class ActiveController extends Controller {
  private readonly manager = ActiveManager.getInstance();

  static getInstance(): ActiveController {
    return singleton(ActiveController);
  }

  protected override listNotification(): void {
    const { socket } = this;
    this.on(EventName.OPEN_ACTIVE_PANEL, ({ data }) => this.openPanelHandler(data?.isAutoClose));
    this.on(EventName.SEND_GET_ACTIVE_BOX, ({ data }) => socket.send(C_GAIN_ACTIVE_BOX.of({ boxId: data.id })));
    this.on(EventName.SEND_GET_ACTIVE_AWARD, ({ data }) => socket.send(C_GAIN_ACTIVE_AWARD.of({ activeId: data.id })));
    this.on(EventName.FUNCTION_OPEN_FLY_ICON_COMPLETE, this.nomalGuideIcon);
    GuideManager.getInstance().addEventListener(GuideManager.NOMAL_GUIDE_CHANGE, this.nomalGuideIcon, this);
  }

  protected override registerMsgHandler(): void {
    // Waits for the tables, since the entries of the message look up their configuration rows
    // while they are parsed.
    this.onMsgAfterConfig(M_ACTIVE_PANEL_INFO, (message) => {
      this.manager.parseActiveInfoMsg(message);
      // Comes after the parsing, because the dot is judged from what the manager then holds.
      this.onUpdateFlagHandler();
    });
    this.onMsgAfterConfig(M_UPDATE_ACTIVE_INFO, (message) => {
      this.manager.parseActiveUpdateMsg(message);
      this.onUpdateFlagHandler();
    });
    this.onMsgAfterConfig(M_GAIN_ACTIVE_BOX, ({ boxAward }) => {
      ShowRewardPropPanel.showByPropsList(AwardUtil.fromMessage(boxAward));
      this.onUpdateFlagHandler();
    });
    // The award of a single entry appears as a passing tip; a box, above, opens the reward panel
    // instead.
    this.onMsgAfterConfig(M_GAIN_ACTIVE_AWARD, ({ activeAward }) =>
      PropAwardTip.setPropsList(AwardUtil.fromMessage(activeAward)),
    );
  }

  /**
   * With the auto-close flag the event works as a switch: it closes a panel that is showing and
   * opens one that is not. Without the flag, or without any data, it opens in either case.
   */
  private openPanelHandler(isAutoClose = false): void {
    if (!FunctionOpenManager.getInstance().isOpen(FunctionOpenConst.FUNOPEN_ACTIVE, true)) return;
    const panel = singleton(ActivePanel);
    if (isAutoClose && panel.isPop) {
      panel.close();
      return;
    }
    panel.open();
    // Sent only after the panel has been opened, and only while the guide is at this function.
    if (isGuided()) this.dispatcher.emit(EventName.SEND_NOMAL_GUIDE_ID);
  }

  private onUpdateFlagHandler(): void {
    setIconDot({ downId: ActivityIconConst.ICON_ACTIVE }, this.manager.checkHasFlag);
  }

  /**
   * Runs at every change of guide and after every flown icon, so it leaves at once unless the
   * guide is for activeness.
   */
  private nomalGuideIcon(): void {
    if (!isGuided()) return;
    // Popups are closed first, so that none of them covers the button that the arrow is to point
    // at.
    PopPanelManager.getInstance().closeAll();
    const hud = MainUIManager.getInstance();
    const button = hud.getIcon(ActivityIconConst.ICON_ACTIVE);
    // The icon may not exist or not be on display; then there is nothing to point at, though the
    // popups are closed by now.
    if (!button?.parent) return;
    hud.switchUI(true);
    // Emitted without data, so the tap opens the panel and never closes it.
    const touchCB = () => this.dispatcher.emit(EventName.OPEN_ACTIVE_PANEL);
    GuideUtil.pointAt(button, { arrowDir: ArrowDir.RIGHT, touchCB });
  }
}
