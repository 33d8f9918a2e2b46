/*
 * Connects the underground dungeon's screens with the server. Application events open the panels,
 * events raised on `DnfManager` become requests, and answers go back into the manager, whose state
 * is also copied to the menu entry. The result of a fight takes two steps: the answer is kept when
 * it arrives, and its rewards are shown when a view asks for them.
 */
import { PreFightDnfManager } from '#battle/prebattle/kinds/underground/PreFightDnfManager';
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import type { Int8 } from '#core/codec/index';
import { singleton } from '#core/lib/singleton';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { PropsConst } from '#items/PropsConst';
import { PropsVo } from '#items/PropsVo';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import {
  C_DUP_UNDERGROUND_END_SWEEP,
  C_DUP_UNDERGROUND_FIGHT,
  C_DUP_UNDERGROUND_NEXT,
  C_DUP_UNDERGROUND_PREVIEW_SWEEP,
  C_DUP_UNDERGROUND_RESET,
  C_DUP_UNDERGROUND_SET,
  C_DUP_UNDERGROUND_START_SWEEP,
  C_DUP_UNDERGROUND_SWEEP_INFO,
  M_DUP_UNDERGROUND_END_SWEEP,
  M_DUP_UNDERGROUND_FIGHT,
  M_DUP_UNDERGROUND_NEXT,
  M_DUP_UNDERGROUND_PREVIEW_SWEEP,
  M_DUP_UNDERGROUND_RESET,
  M_DUP_UNDERGROUND_SET,
  M_DUP_UNDERGROUND_START_SWEEP,
  M_DUP_UNDERGROUND_SWEEP_INFO,
} from '#protocol';
import { Message } from '#ui/base/Message';
import { AwardUtil } from '#welfare/shared/AwardUtil';
import { GoCityConst } from '../gocity/GoCityConst';
import { GoCityMainManager } from '../gocity/GoCityMainManager';
import { closeSubPanels } from '../shared/closeSubPanels';
import { DnfManager, DnfSweepState } from './DnfManager';
import { DnfWalkController } from './DnfWalkController';
import { dnfOwnWord } from './dnfTexts';
import { DnfAwardPanel } from './panels/DnfAwardPanel';
import { DnfFightPanel } from './panels/DnfFightPanel';
import { DnfSceneUIPanel } from './panels/DnfSceneUIPanel';
import { DnfSweepPanel } from './panels/DnfSweepPanel';
import { DnfTeamPanel } from './panels/DnfTeamPanel';

const SUCCESS = 1;

/** What a success changes comes by itself. */
function tellRefusal({ result }: { result: Int8 }): void {
  if (result.value !== SUCCESS) Message.show(dnfOwnWord('refused'));
}

/** Opens the screens of the underground dungeon, and sends what they ask of floor, team, fights and sweep. */
export class DnfController extends Controller {
  private readonly manager = DnfManager.getInstance();
  /** Made at the first opening. */
  private panel: DnfSceneUIPanel | undefined;
  /**
   * The whole answer is kept because the manager receives just the result code, while
   * `playFightResult` needs the rewards and the experience as well.
   */
  private lastFight: M_DUP_UNDERGROUND_FIGHT | undefined;

  static getInstance(): DnfController {
    return singleton(DnfController);
  }

  override gameStartCallBack(): void {
    this.updateMenuEntry();
  }

  protected override listNotification(): void {
    this.on(EventName.OPEN_DNF_PANEL, this.openDungeon);
    this.on(EventName.OPEN_DNF_TEAM_PANEL, () => singleton(DnfTeamPanel).open());
    this.on(EventName.OPEN_DNF_SWEEP_PANEL, () => singleton(DnfSweepPanel).open());
    this.on(EventName.OPEN_DNF_AWARD_PANEL, () => singleton(DnfAwardPanel).open());
    this.on(EventName.OPEN_DNF_FIGHT_PANEL, ({ data }) => singleton(DnfFightPanel).showFight(data));
    this.listenToViews();
  }

  protected override registerMsgHandler(): void {
    const { manager } = this;
    this.onMsg(M_DUP_UNDERGROUND_NEXT, tellRefusal);
    this.onMsg(M_DUP_UNDERGROUND_RESET, tellRefusal);
    this.onMsg(M_DUP_UNDERGROUND_START_SWEEP, tellRefusal);
    this.onMsg(M_DUP_UNDERGROUND_SET, (message) => manager.parseTeamMsg(message));
    this.onMsg(M_DUP_UNDERGROUND_FIGHT, (message) => {
      // Stored before the manager learns the result, so that whoever reads that result finds the
      // matching message here.
      this.lastFight = message;
      manager.fightResult = message.result.value;
    });
    this.onMsg(M_DUP_UNDERGROUND_SWEEP_INFO, (message) => {
      // Parsing comes first, since `updateMenuEntry` reads the sweep state from the manager.
      manager.parseSweepInfoMsg(message);
      this.updateMenuEntry();
    });
    this.onMsg(M_DUP_UNDERGROUND_PREVIEW_SWEEP, ({ sweepAward }) => manager.setSweepAwards(sweepAward));
    this.onMsg(M_DUP_UNDERGROUND_END_SWEEP, ({ sweepAward }) =>
      ShowRewardPropPanel.showByPropsList(AwardUtil.fromMessage(sweepAward)),
    );
  }

  private listenToViews(): void {
    const { manager, socket } = this;
    // These requests carry no fields, so one loop can serve them all. REQ_SWEEP stands apart below
    // because it passes on how many times to sweep.
    const plain = [
      [DnfManager.REQ_NEXT_FLOOR, C_DUP_UNDERGROUND_NEXT],
      [DnfManager.REQ_RESET, C_DUP_UNDERGROUND_RESET],
      [DnfManager.REQ_PRE_SWEEP_AWARD, C_DUP_UNDERGROUND_PREVIEW_SWEEP],
      [DnfManager.REQ_SWEEP_AWARD, C_DUP_UNDERGROUND_END_SWEEP],
    ] as const;
    for (const [type, request] of plain) manager.addEventListener(type, () => socket.send(request.of({})), this);
    manager.addEventListener(
      DnfManager.REQ_SWEEP,
      ({ data }) => socket.send(C_DUP_UNDERGROUND_START_SWEEP.of({ times: data })),
      this,
    );
    manager.addEventListener(DnfManager.REQ_SET_GENERAL, this.saveTeam, this);
    manager.addEventListener(DnfManager.REQ_FIGHT, ({ data }) => this.fight(data), this);
    manager.addEventListener(DnfManager.REQ_PLAY_FIGHT_RESUTL, this.playFightResult, this);
  }

  private openDungeon(): void {
    // While the function is not open, nothing else happens: other panels stay, no panel is made
    // and nothing is sent.
    if (!FunctionOpenManager.getInstance().isOpen(FunctionOpenConst.FUNOPEN_DNF, true)) return;
    closeSubPanels();
    this.panel ??= new DnfSceneUIPanel();
    this.panel.open();
    DnfWalkController.getInstance().askForFloor();
    // The answer to this request also renews the menu entry, so every opening brings it up to
    // date.
    this.socket.send(C_DUP_UNDERGROUND_SWEEP_INFO.of({}));
  }

  private saveTeam(): void {
    const selection = PreFightDnfManager.getInstance();
    // Takes a copy of the chosen generals, so the message does not share its list with the
    // selection, which may go on changing.
    const generalList = [...selection.getSeletedList()];
    this.socket.send(C_DUP_UNDERGROUND_SET.of({ generalId: selection.adviserId, generalList }));
  }

  private fight(pos: number): void {
    // Clears the former result before asking, so that it cannot pass for the answer to this fight;
    // the answer sets it again.
    this.manager.fightResult = undefined;
    this.socket.send(C_DUP_UNDERGROUND_FIGHT.of({ pos }));
  }

  private playFightResult(): void {
    // Covers a lost fight as well as the time before the first answer, when `lastFight` is
    // undefined.
    if (this.lastFight?.result.value !== SUCCESS) return;
    const { award, playerExp, generalExp } = this.lastFight;
    // Experience is wrapped as items so that it appears in the same panel, after the rewards.
    // Amounts of 0 are left out: 50 for the player and 0 for the generals adds one entry.
    const gains = [new PropsVo(PropsConst.MASTER_EXP, playerExp), new PropsVo(PropsConst.GENERAL_EXP, generalExp)];
    ShowRewardPropPanel.showByPropsList([...AwardUtil.fromMessage(award), ...gains.filter(({ count }) => count > 0)]);
  }

  private updateMenuEntry(): void {
    const { sweepState } = this.manager;
    const menu = GoCityMainManager.getInstance();
    menu.setGoCityVo(GoCityConst.TYPE_DNF, sweepState);
    // The flag is 1 once the sweep has finished and 0 in any other state.
    menu.setFlagValue(GoCityConst.TYPE_DNF, Number(sweepState === DnfSweepState.FINISHED));
  }
}
