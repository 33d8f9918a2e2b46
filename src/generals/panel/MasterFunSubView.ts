/*
 * Decides which function tabs a general gets, which of them refuse and why, and which carry a dot.
 * Data events end in refresh, which rebuilds the bar only when the set of tabs has changed and
 * then renews the lock texts and dots for the current general. Taps end in choose, which either
 * announces the new tab or puts the old one back and gives the reason. The keys of lockLabels are
 * the tabs on show, in bar order, and the other methods rely on that.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { RoleManager } from '#core/role/RoleManager';
import { RoleVo } from '#core/role/RoleVo';
import { SysParamConst } from '#core/role/SysParamConst';
import { SysParamManager } from '#core/role/SysParamManager';
import { type Emitter, type EventType, eventType, type GameEvent } from '#engine';
import { RoleEquipManager } from '#equipment/forge/RoleEquipManager';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { BagManager } from '#items/BagManager';
import { SubMasterManager } from '#subgenerals/roster/SubMasterManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Message } from '#ui/base/Message';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import type { StateButton } from '#ui/widgets/StateButton';
import { TabBar } from '#ui/widgets/TabBar';
import { TabData } from '#ui/widgets/TabData';
import { AdviserManager } from '../data/growth/AdviserManager';
import { MasterTuPoManager } from '../data/growth/MasterTuPoManager';
import { MasterConst } from '../data/MasterConst';
import { MasterFunType } from '../data/MasterFunType';
import { MasterManager } from '../data/MasterManager';
import { MasterFlagManager } from '../flags/MasterFlagManager';
import { panelWord, type Word, word } from './panelTexts';

const NONE = -1;
const BAR_HEIGHT = 570;
const TAB_PICTURES = ['btnSkin_json.btn_4_png', 'btnSkin_json.btn_5_png'] as const;
const NAMES: Record<number, Word | undefined> = {
  [MasterFunType.XINGXI]: 'info',
  [MasterFunType.JUEXING]: 'awaken',
  [MasterFunType.BINGZHONG]: 'troops',
  [MasterFunType.JINJIE]: 'advance',
  [MasterFunType.XIULIAN]: 'train',
  [MasterFunType.FETTER]: 'fetter',
  [MasterFunType.TUPO]: 'breakThrough',
  [MasterFunType.GODCLOTH]: 'godArmour',
  [MasterFunType.UPQUAILTY]: 'upQuality',
};

/** An event about one general or, without a payload, about all. */
type GeneralEvent = GameEvent<{ masterId: number } | undefined>;

/** The column of function tabs at the right of the general panel, with their locks and red dots. */
export class MasterFunSubView extends BaseContainer {
  /** The player has chosen a tab that is open. */
  static readonly CHANGE_FUN_TYPE = eventType<{ type: MasterFunType }>('CHANGE_FUN_TYPE');

  /** Lies on the portrait, and leads to the troops tab. */
  troopBtn: SimpleButton;
  private bar: TabBar;
  /**
   * The tab in force. After a tap the bar has already turned, so a refusal needs this to find the
   * way back.
   */
  private funType: number;
  private masterId: number;
  private lockLabels: Map<number, Label>;

  get type(): number {
    return this.funType;
  }

  /** Selects without an event; a tab that is not shown leaves none selected. */
  set type(value: number) {
    this.funType = value;
    this.bar.setUnSelecte();
    this.bar.changePageOnly(value);
    this.bar.revealSelected();
    // The quality-up tab has no portrait for it to lie on.
    this.troopBtn.visible = value !== MasterFunType.UPQUAILTY && this.lockLabels.has(MasterFunType.BINGZHONG);
  }

  get id(): number {
    return this.masterId;
  }

  /** A change from one general to another goes back to the first tab. */
  set id(masterId: number) {
    // The first general after NONE does not reset the tab, so a type set beforehand survives.
    if (this.masterId !== NONE && this.masterId !== masterId) this.type = this.bar.getPageByIndex(0) ?? NONE;
    // Has to precede the refresh, whose checks all read the general from here.
    this.masterId = masterId;
    this.refresh();
  }

  getTabBtnByFunType(type: number): StateButton<number> | undefined {
    // Gives undefined for a tab that the present general does not have.
    return this.bar.getTabBtns().find(({ page }) => page === type);
  }

  getNameByType(type: number): string {
    const name = NAMES[type];
    return name ? word(name) : '';
  }

  /** Buttons that stay are kept, since a tutorial may be pointing at one. */
  checkTabOpen(): void {
    const shown = MasterConst.funTabTypeList.filter((type) => MasterConst.getFunTabIsShow(type, this.masterId));
    // The joined keys also differ when only the order does. A tab that is merely locked is still
    // on show, so a change of its lock alone rebuilds nothing.
    if (shown.join() !== [...this.lockLabels.keys()].join()) this.buildTabs(shown);
    this.setOpenLv();
  }

  setOpenLv(): void {
    // The empty text wipes the label of a tab that has opened since.
    for (const [type, label] of this.lockLabels) label.text = this.whyLocked(type) ?? '';
  }

  checkTabBubble(type: number): void {
    const general = MasterManager.getInstance().getMasterVoById(this.masterId);
    // Without a record of the general the dots stay as they were.
    if (!general) return;
    const hasDot = MasterFlagManager.getInstance().checkTabFlag(general, type);
    this.bar.setTipIconByPage(type, hasDot, -5);
    if (type !== MasterFunType.BINGZHONG) return;
    this.troopBtn.setBubble(hasDot);
  }

  protected override configUI(): void {
    this.set({ width: 117, height: 570, touchEnabled: false });
    this.funType = this.masterId = NONE;
    // Must exist before checkTabOpen below, which compares its keys with the tabs wanted.
    this.lockLabels = new Map();
    this.troopBtn = this.add(new SimpleButton('master_json.btn_troop_png'), {
      x: -850,
      y: 430,
      width: 103,
      height: 84,
    });
    // Takes the same way as a tap on the tab, so a locked troops tab refuses here too.
    this.onTap(this.troopBtn, () => this.choose(MasterFunType.BINGZHONG));
    this.bar = this.add(new TabBar(8, false));
    this.bar.setScrollerSize(117, BAR_HEIGHT, true);
    this.bar.addEventListener(TabBar.TAB_CHANGE, () => this.choose(this.bar.page ?? NONE));
    this.checkTabOpen();
  }

  protected override active(): void {
    const role = RoleManager.getInstance().roleInfo;
    // These sources concern the player as a whole, so they refresh whichever general is selected.
    this.listen(BagManager.getInstance(), BagManager.BAG_UPDATE, this.refresh);
    this.listen(role, RoleVo.CHANGE_MONEY, this.refresh);
    this.listen(role, RoleVo.CHANGE_PLAYER_LVL, this.refresh);
    this.listen(RoleEquipManager.getInstance(), RoleEquipManager.EQUIP_UPDATE, this.refresh);
    this.listen(SubMasterManager.getInstance(), SubMasterManager.UPDATE_DATA, this.refresh);
    this.listenBus(EventName.FUNCTION_ADD, this.refresh);
    this.follow(GameDispatcher.getInstance(), [
      EventName.UPDATE_MASTER_ATTR,
      EventName.UPDATE_ATTR_DAN_DATA,
      EventName.CHANGE_MASTER_LVL,
      EventName.UPDATE_AWAKEN_MATERIAL,
      EventName.UPDATE_UPQUALITY_MATERIAL,
      EventName.UPDATE_MASTER_UP_QUALITY,
      EventName.CHANGE_MASTER_STEPUP,
      EventName.UPDATE_MASTER_TROOP_ATTR,
      EventName.UPDATE_MASTER_TROOP_DATA,
      EventName.UPDATE_MASTER_FORMATION_ATTR,
      EventName.UPDATE_MASTER_FORMATION_DATA,
      EventName.UPDATE_XIULIAN_POINT_DATA,
    ]);
    const { UPDATE_AWAKEN, UPDATE_OFFICER, UPDATE_OFFICER_EXP, UPDATE_FETTER } = MasterManager;
    this.follow(MasterManager.getInstance(), [UPDATE_AWAKEN, UPDATE_OFFICER, UPDATE_OFFICER_EXP, UPDATE_FETTER]);
    this.follow(AdviserManager.getInstance(), [AdviserManager.UPDATE_ADVISER_LVL]);
    this.follow(MasterTuPoManager.getInstance(), [MasterTuPoManager.UPDATE_TUPO, MasterTuPoManager.BACK_TUPO_SKILL_UP]);
  }

  protected override deActive(): void {
    this.bar.scrollPos = 0;
    // Forgetting the general makes the next one count as the first, which leaves the tab alone.
    this.funType = this.masterId = NONE;
  }

  private follow(source: Emitter, types: string[]): void {
    for (const type of types) {
      // The names come as plain strings, so the cast supplies the payload's shape. A payload
      // without a masterId would match no general and be ignored.
      this.listen(source, type as EventType<GeneralEvent>, ({ data }) => {
        if (!data || data.masterId === this.masterId) this.refresh();
      });
    }
  }

  private refresh(): void {
    this.checkTabOpen();
    // Runs after the check, so that freshly built buttons get their dots again.
    for (const type of this.lockLabels.keys()) this.checkTabBubble(type);
  }

  private buildTabs(types: readonly number[]): void {
    // Mirrored: the pictures are those of a bar on the left.
    const tab = (type: number) =>
      new TabData(111, 72, this.getNameByType(type), ...TAB_PICTURES, true, 26, false, type);
    this.bar.setTabs(types.map(tab));
    // The old labels hung on the old buttons. The new buttons come in the order of the types
    // given, so the index pairs them.
    this.lockLabels.clear();
    for (const [index, button] of this.bar.getTabBtns().entries()) {
      const label = button.add(new Label(), { x: -4, y: 49, width: 108, size: 16, textAlign: 'center' });
      label.textColor = ColorUtil.RED_NUM;
      this.lockLabels.set(types[index], label);
    }
    // Selects the tab again on the new buttons. It comes last because the setter asks lockLabels
    // whether the troops tab exists.
    this.type = this.funType;
  }

  private whyLocked(type: number): string | undefined {
    // Undefined means open. The function's own gate is asked first; with the function open and a
    // masterLv of 85, a general below that gets the text for level 85.
    if (!MasterConst.getFunTabIsOpen(type, this.masterId)) {
      const gate = FunctionOpenManager.getInstance().getFunctionOpenVo(MasterConst.getFunOpenType(type));
      // No level of the general opens what the player has not reached.
      return gate?.isOpened ? word('opensAtLevel', gate.masterLv) : panelWord('closed');
    }
    // Only the quality-up tab has a second condition. With 3 needed, an awakening of 2 refuses and
    // 3 passes; a general without a record is not refused here.
    if (type !== MasterFunType.UPQUAILTY) return undefined;
    const general = MasterManager.getInstance().getMasterVoById(this.masterId);
    const needed = SysParamManager.numberOf(SysParamConst.UPQUALITY_AWAKEN_LVL);
    return general && general.awakenLv < needed ? word('opensAtAwakening', needed) : undefined;
  }

  private choose(type: number): void {
    const refusal = this.whyLocked(type);
    // Assigned in both cases, since after a refusal the bar must be turned back to the tab in
    // force.
    this.type = refusal === undefined ? type : this.funType;
    // The type is set by now, so a listener that reads it sees the new tab.
    if (refusal === undefined) this.emit(MasterFunSubView.CHANGE_FUN_TYPE, { type });
    else refuse(type, refusal);
  }
}

/** A function that is still closed gives its own reason, for which the tab's label has no room. */
function refuse(type: number, label: string): void {
  // A missing or open gate leaves the label's text as the message, for instance the level that the
  // general lacks.
  const functions = FunctionOpenManager.getInstance();
  const gate = functions.getFunctionOpenVo(MasterConst.getFunOpenType(type));
  if (gate && !gate.isOpened) functions.isOpen(gate.id, true);
  else Message.show(label);
}
