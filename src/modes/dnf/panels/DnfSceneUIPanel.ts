/*
 * Puts the dungeon scene under a layer of controls, both spread over the whole stage. Events from
 * the dungeon, privilege and shop managers lead to updateData and updateDots, which read the
 * current state afresh and need no event data. Buttons mostly raise events that ask for other
 * panels, and refuse while the team is walking. A lost team opens the fail view, but not before a
 * quick fight still on show has been closed.
 */
import { DnfActManager } from '#activities/ranked/dnf/DnfActManager';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { singleton } from '#core/lib/singleton';
import { DnfMallManager } from '#economy/dnfMall/DnfMallManager';
import { Box, type DataEventType, Row, stage } from '#engine';
import { PRIVILEGE_TYPE } from '#protocol';
import { HelpTipView } from '#ui/base/HelpTipView';
import { Message } from '#ui/base/Message';
import { PanelStrip } from '#ui/base/PanelStrip';
import { PopPanel } from '#ui/base/PopPanel';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { CheckBox } from '#ui/widgets/CheckBox';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { PrivilegeManager } from '#welfare/privilege/PrivilegeManager';
import { DnfManager, DnfSweepState } from '../DnfManager';
import { dnfWord } from '../dnfTexts';
import { DnfScene } from '../map/DnfScene';
import { DnfFailView } from './DnfFailView';
import { DnfFightPanel } from './DnfFightPanel';
import { DnfFloorInfo } from './DnfFloorInfo';
import { DnfSweepStrip } from './DnfSweepStrip';

const MARGIN = 20;
const DOT_SHIFT = 12;
/**
 * On floor 1 openSweep answers with a message; from floor 2 on it opens the sweep panel.
 */
const FIRST_SWEPT_FLOOR = 2;

/** The underground dungeon: the floor under the team, and the controls over it. */
export class DnfSceneUIPanel extends PopPanel {
  private scene: DnfScene;
  /** As large as the stage, so that its parts keep to the edges. */
  private hud: Box;
  private sweepButton: SimpleButton;
  private sweepNote: Label;
  private shopButton: SimpleButton;
  private actTip: Image;

  constructor() {
    super('', false, -1, 1, false, true, -1);
    this.setSize(1280, 720);
    this.setImgTitle('dnf');
  }

  moveToCenterCity(): void {
    this.scene.moveToCenterCity();
  }

  protected override configUI(): void {
    this.scene = this.add(new DnfScene());
    // Added after the scene and so drawn over it. As it covers the whole stage, it must not take
    // touches itself, or the scene below would get none.
    this.hud = this.add(new Box(), { touchEnabled: false });
    this.hud.add(new DnfFloorInfo(), { left: MARGIN, top: PanelStrip.HEIGHT + MARGIN });
    this.actTip = this.hud.add(new Image('dnfSkin_json.dnfActTip_png'), { horizontalCenter: 0, top: 60 });
    this.actTip.touchable = false;
    const help = this.hud.add(new SimpleButton('btnSkin_json.btn_18_png'), { right: 14, top: 84 });
    this.onTap(help, () => HelpTipView.show(dnfWord('rules')));
    this.addButtons();
    this.addAutoFightBox();
  }

  protected override active(): void {
    const manager = DnfManager.getInstance();
    this.listen(manager, DnfManager.INIT_TILE, this.moveToCenterCity);
    this.listen(manager, DnfManager.UPDATE_PANEL_INFO, this.updateData);
    this.listen(manager, DnfManager.UPDATE_SWEEP_INFO, this.updateData);
    this.listen(manager, DnfManager.FLAG_VALUE_CHANGE, this.updateDots);
    this.listen(PrivilegeManager.getInstance(), PrivilegeManager.PANEL_UPDATE, this.updateData);
    this.listen(DnfMallManager.getInstance(), DnfMallManager.UPDATE_DATA, this.updateData);
    this.listen(manager, DnfManager.UPDATE_TEAM, this.showIfLost);
    // The second chance for a loss that came during a quick fight: showIfLost held it back then,
    // and is asked again when that panel closes.
    this.listen(PopPanelManager.getInstance(), PopPanelManager.PANEL_CLOSE_EVENT, ({ data }) => {
      if (data instanceof DnfFightPanel) this.showIfLost();
    });
    // The listeners tell of later changes alone, so the present state is drawn by hand.
    this.updateData();
    this.updateDots();
    this.moveToCenterCity();
  }

  protected override deActive(): void {
    DnfManager.getInstance().emit(DnfManager.CHANGE_MOVE_STATE);
  }

  protected override onResizeHandler(): void {
    super.onResizeHandler();
    // Both parts are children of the panel and move with it, so its own position is subtracted to
    // bring them to the stage's corner. With the panel at x 100 they stand at x -100 and, with the
    // stage's width, reach from edge to edge.
    for (const part of [this.scene, this.hud]) {
      part.set({ x: -this.x, y: -this.y, width: stage.width, height: stage.height });
    }
  }

  private addButtons(): void {
    const row = this.hud.add(new Row({ gap: 24 }), { right: MARGIN, bottom: MARGIN });
    // Gives the buttons of the row one common guard. isDnfIng is read at the moment of the tap, so
    // a button works again as soon as the walk is over.
    const addButton = (name: string, tapped: () => void) => {
      const button = row.add(new SimpleButton(`dnfSkin_json.${name}_png`));
      // The team must not change, nor anything else happen, under its feet.
      this.onTap(button, () => (DnfManager.getInstance().isDnfIng ? Message.show(dnfWord('isWalking')) : tapped()));
      return button;
    };
    this.shopButton = addButton('shopBtn', () => raise(EventName.OPEN_DNF_SHOP_PANEL));
    this.sweepButton = addButton('sweepBtn', () => this.openSweep());
    addButton('teamBtn', () => raise(EventName.OPEN_DNF_TEAM_PANEL));
    this.sweepButton.addChildInBtn(new DnfSweepStrip(), { horizontalCenter: 0, bottom: 28 });
    this.sweepNote = this.hud.add(new Label(dnfWord('sweepNeedsPrivilege')), { right: MARGIN, bottom: 150, size: 20 });
    this.sweepNote.set({ ...Label.OUTLINED, touchable: false });
  }

  private addAutoFightBox(): void {
    const manager = DnfManager.getInstance();
    const box = this.hud.add(new CheckBox(dnfWord('autoFight')), { left: MARGIN, bottom: MARGIN });
    box.textField.set(Label.OUTLINED);
    box.onlySelected = manager.isAutoFight;
    // Added after the box has taken its state from the manager, so that this first setting is not
    // written back. From here on a change by the player goes to the manager, which keeps it for
    // the next fights.
    box.addEventListener(CheckBox.CHANGE, () => {
      manager.isAutoFight = box.selected;
    });
  }

  private updateData(): void {
    const isPrivileged = PrivilegeManager.getInstance().isHasActive(PRIVILEGE_TYPE.DNF);
    // Shown in the case where a tap on the sweep button leads to the privilege panel: no sweep
    // under way or finished, and no privilege.
    this.sweepNote.visible = DnfManager.getInstance().sweepState === DnfSweepState.NONE && !isPrivileged;
    // Hiding alone would leave a hole in the row, so the button leaves the layout as well.
    this.shopButton.inLayout = this.shopButton.visible = DnfMallManager.getInstance().canBuy;
    this.actTip.visible = DnfActManager.getInstance().isOpen;
  }

  private updateDots(): void {
    const manager = DnfManager.getInstance();
    this.sweepButton.setBubble(manager.getFlagValue(DnfManager.FLAG_SWEEP) === 1, DOT_SHIFT);
    this.shopButton.setBubble(manager.getFlagValue(DnfManager.FLAG_SHOP) === 1);
  }

  /**
   * The order of the tests matters. A running or finished sweep comes first, so its awards can
   * still be opened when the privilege has run out. Privilege and floor count just for a new
   * sweep.
   */
  private openSweep(): void {
    const { sweepState, floor } = DnfManager.getInstance();
    if (sweepState === DnfSweepState.RUNNING) Message.show(dnfWord('sweepRuns'));
    else if (sweepState === DnfSweepState.FINISHED) raise(EventName.OPEN_DNF_AWARD_PANEL);
    else if (!PrivilegeManager.getInstance().isHasActive(PRIVILEGE_TYPE.DNF)) {
      GameDispatcher.getInstance().emit(EventName.OPEN_PRIVILEGE_PANEL, PRIVILEGE_TYPE.DNF);
    } else if (floor < FIRST_SWEPT_FLOOR) Message.show(dnfWord('sweepNeedsFloor'));
    else raise(EventName.OPEN_DNF_SWEEP_PANEL);
  }

  /** Not over the quick fight that decided it. */
  private showIfLost(): void {
    // While the fight panel is up this does nothing, so a loss is not given away before the log
    // has told it.
    if (DnfManager.getInstance().isTeamLost && !singleton(DnfFightPanel).isPop) singleton(DnfFailView).open();
  }
}

/**
 * A const is usable only after this line has run; the uses above sit in handlers and methods,
 * which are called later.
 */
const raise = (type: DataEventType) => GameDispatcher.getInstance().emit(type);
