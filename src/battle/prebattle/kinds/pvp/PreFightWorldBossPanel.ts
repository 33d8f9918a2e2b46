/*
 * Shows the army against the boss and lets the player change and confirm it. Each opening starts
 * from the list that the boss's manager holds, while the picks go to the server through the
 * controller. Confirming therefore starts the challenge, if one was asked for, with the held list
 * and not with the picks on the screen.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { WorldBossManager } from '#pvp/worldBoss/WorldBossManager';
import { Message } from '#ui/base/Message';
import { CheckBox } from '#ui/widgets/CheckBox';
import { PrepFightBasePanel } from '../../PrepFightBasePanel';
import { kindWord } from '../kindTexts';
import type { PreFightWorldBossManager } from './PreFightWorldBossManager';

/** The army selection of the world boss. */
export class PreFightWorldBossPanel extends PrepFightBasePanel<PreFightWorldBossManager> {
  /**
   * The controller sets this anew right after it opens the panel, so the answer of an earlier
   * opening does not linger.
   */
  private isChallengeAfterClose: boolean;
  private checkBox: CheckBox;

  constructor(manager: PreFightWorldBossManager) {
    // The label stays empty because `configUI` gives the button a picture of its own.
    super(manager, { confirmLabel: '', listHeight: 270 });
  }

  /** Whether the confirmation starts the challenge. */
  setFlag(isChallengeAfterClose: boolean): void {
    this.isChallengeAfterClose = isChallengeAfterClose;
  }

  protected override configUI(): void {
    super.configUI();
    this.gBtnFight.source = 'btnTxtSkin_json.btn_confirm_png';
    this.gContent.add(new Image('prepFightSkin_json.remindStrip_png'), { x: 26, y: 420 });
    this.checkBox = this.gContent.add(new CheckBox(kindWord('keepBossArmy')), { x: 654, y: 420 });
  }

  protected override active(): void {
    super.active();
    this.listen(this.checkBox, CheckBox.CHANGE, this.onCheckBoxChangeHandler);
  }

  protected override setDataProvider(): void {
    // Replaces whatever an earlier opening left in the selection.
    this.gMgr.setSeletedList(this.gMgr.getFightMasterList());
    this.dataProvider = this.gMgr.getMasterShowList();
  }

  /** A filter lasts until the next pick. */
  protected override updateDataProvider(): void {
    super.updateDataProvider(this.gMgr.getMasterShowList());
  }

  /** The challenge is fought by the army that the server holds. */
  protected override onFightTapHandler(): void {
    const masterIdList = this.gMgr.getFightMasterList();
    // Either list can be empty without the other. With one general picked and the held list still
    // empty, the lengths are 1 and 0: the message appears and the panel stays open.
    if (masterIdList.length === 0 || this.gMgr.getSeletedList().length === 0) {
      Message.show(kindWord('noBossArmy'));
      return;
    }
    if (this.isChallengeAfterClose) {
      // Without boss data the id falls back to 0, and the event still goes out.
      const cityId = WorldBossManager.getInstance().getBossPanelData()?.bossId ?? 0;
      const { battleType } = this.gMgr;
      GameDispatcher.getInstance().emit(EventName.PREP_FIGHT_SELECT_OVER, { cityId, battleType, masterIdList });
    }
    this.close();
  }

  private onCheckBoxChangeHandler(): void {
    // The meaning is turned round: a ticked box sets `isRemind` to false.
    this.gMgr.isRemind = !this.checkBox.selected;
  }
}
