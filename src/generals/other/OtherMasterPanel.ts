/*
 * Shows one general in the information view, with buttons for awakening effects and god cloth
 * where these apply. `setMasterVo` is the way in: it accepts a full record or a template, and
 * either shows it or asks for another player's general. The buttons hold no general of their own
 * but read the one in the view when tapped.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { singleton } from '#core/lib/singleton';
import { PopPanel } from '#ui/base/PopPanel';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import type { MasterConfigVo } from '../data/MasterConfigVo';
import { MasterManager } from '../data/MasterManager';
import { MasterVo } from '../data/MasterVo';
import { awakenTid } from './awakenTid';
import { OtherMasterInfoView } from './OtherMasterInfoView';
import { word } from './otherTexts';

/** Shows any general, or a template, read-only. Other features reach it by `ItemTips.open('master', ...)`. */
export class OtherMasterPanel extends PopPanel {
  private infoView: OtherMasterInfoView;
  private awakenButton: SimpleButton;
  private godClothButton: SimpleButton;

  constructor() {
    super('', true, 2, 1, true, false);
    this.setSize(920, 683);
    this.setImgTitle('lookMasterInfo');
    this.setInnerBg(875, 584, 22, 76);
  }

  static getInstance(): OtherMasterPanel {
    return singleton(OtherMasterPanel);
  }

  /** With a player id the general is only asked for, and shown when it arrives. */
  setMasterVo(record: MasterVo | MasterConfigVo | undefined, playerId?: string): void {
    if (!record) return;
    const general = record instanceof MasterVo ? record : MasterVo.fromConfig(record);
    // The panel doesn't open here. The controller hears the answer and comes back through
    // `ItemTips` without a player id, which leads to the display below.
    if (playerId) {
      GameDispatcher.getInstance().emit(EventName.SEND_OTHER_MASTER_INFO, { playerId, generalId: general.id });
      return;
    }
    // Lifts a level of 0 to 1. For a `MasterVo` this writes to the caller's own object, as no copy
    // is made.
    general.level = Math.max(general.level, 1);
    this.infoView.setMasterVo(general);
    this.open();
    this.awakenButton.visible = MasterManager.getInstance().checkIsCanAwaken(awakenTid(general.tid));
    // At least one piece is needed, so the popup behind this button doesn't open on five empty
    // cells.
    this.godClothButton.visible = general.equipList.some(({ isGodCloth }) => isGodCloth);
  }

  protected override configUI(): void {
    const bus = GameDispatcher.getInstance();
    this.infoView = this.add(new OtherMasterInfoView(), { x: 30, y: 40 });
    this.awakenButton = this.addButton(word('awakeningEffects'), 753, ({ tid }) =>
      bus.emit(EventName.OPEN_OTHER_MASTER_AWAKEN_PANEL, { masterTid: tid }),
    );
    this.godClothButton = this.addButton(word('viewGodArmour'), 620, (general) =>
      bus.emit(EventName.OPEN_OTHER_MASTER_GOD_CLOTH_PANEL, general),
    );
  }

  private addButton(label: string, x: number, act: (general: MasterVo) => void): SimpleButton {
    const button = new SimpleButton('btnSkin_json.btn_20_png', label);
    this.onTap(button, () => {
      // Looked up on each tap, so the same handler serves whichever general is shown at the time.
      const general = this.infoView.getMasterVo();
      if (general) act(general);
    });
    return this.add(button, { x, y: 84, width: 125, height: 50, labelSize: 22 });
  }
}
