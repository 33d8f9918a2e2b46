import { CityMapManager } from '#city/cityMap/CityMapManager';
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { SoundConst } from '#core/lib/SoundConst';
import { SoundUtil } from '#core/lib/SoundUtil';
import { singleton } from '#core/lib/singleton';
import { MasterManager } from '#generals/data/MasterManager';
import { GuideConst } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { ArrowDir } from '#guide/GuideShowVo';
import { GuideUtil } from '#guide/GuideUtil';
import { StoryConst } from '#guide/story/StoryConst';
import { SkillTips } from '#items/shared/SkillTips';
import { C_BATTLE_RETREAT, C_BATTLE_ROUND_START, M_BATTLE_READY, M_BATTLE_ROUND_CALC } from '#protocol';
import { ArenaManager } from '#pvp/arena/ArenaManager';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { FightManager } from '../../FightManager';
import { guideAdviserSkill, isAdviserSkillGuided } from '../adviser/adviserGuide';
import { closeAttackGuide, guideRound, tellOfSecondRound } from '../campaign/attackGuide';
import { KIND_CONTROLLERS } from '../kindControllers';
import { PrepFightSelectManager } from './PrepFightSelectManager';
import { PrepFightSelectPanel } from './PrepFightSelectPanel';

/** The troop and the formation of a general who is not in the roster. */
const FIRST_KIND = 1;

/** Leads a battle from round to round: opens the round panel, and sends the general of the round or the retreat. */
export class PrepFightSelectController extends Controller {
  private readonly manager = PrepFightSelectManager.getInstance();
  private panel: PrepFightSelectPanel | undefined;
  /** The round has been asked for, and its field has not come. */
  private isAwaitingRound = false;

  static getInstance(): PrepFightSelectController {
    return singleton(PrepFightSelectController);
  }

  override init(): void {
    super.init();
    for (const kind of KIND_CONTROLLERS) kind.getInstance().init();
  }

  protected override listNotification(): void {
    this.on(EventName.BEGIN_FIGHT, this.beginRound);
    this.on(EventName.BATTLE_RETREAT, this.retreat);
    this.on(EventName.PREP_FIGHT_SELECT_MASTER, ({ data }) => {
      this.manager.selectId = data.id;
      this.showGuide();
    });
    this.on(EventName.FIGHT_DATA_COMPLETE, () => {
      this.isAwaitingRound = false;
    });
    this.on(EventName.SOCKET_RECONNECT, () => {
      this.offerRoundAgain();
      if (this.panel?.isPop) this.askForLearnedTroops();
    });
    this.on(EventName.COMPLETE_FIGHT, this.forgetBattle);
    this.on(EventName.SOCKET_RECONNECT_FAIL, this.forgetBattle);
    this.on(EventName.CLOSE_STORY, ({ data }) => {
      if (data === StoryConst.STORY_INDEX_16) this.showGuide();
    });
    this.on(EventName.GUIDE_TO_PRE_SELECT_FIGHT, this.guideNomal);
  }

  protected override registerMsgHandler(): void {
    this.onMsg(M_BATTLE_READY, this.onBattleReady);
    this.onMsg(M_BATTLE_ROUND_CALC, () => this.dispatcher.emit(EventName.EXIT_FIGHT_SCENE));
  }

  /** A player this new to the campaign or the arena still gets a light pointer at the begin button. */
  private get isNovice(): boolean {
    return CityMapManager.getInstance().isGuideCity || ArenaManager.getInstance().myRank === 0;
  }

  private onBattleReady(message: M_BATTLE_READY): void {
    FightManager.getInstance().isAllFighting = true;
    PopPanelManager.getInstance().closeAll();
    this.manager.parseBattleReadyMsg(message);
    this.askForLearnedTroops();
    SkillTips.close();
    this.panel ??= new PrepFightSelectPanel();
    this.panel.open();
    SoundUtil.playBgMusic(SoundConst.BATTLE);
    if (!tellOfSecondRound()) this.showGuide();
    this.guideNomal();
  }

  /** A roster that came as summaries knows neither what a general has learned nor what it uses. */
  private askForLearnedTroops(): void {
    for (const { id } of this.manager.attMasterList) {
      const isSummary = MasterManager.getInstance().getMasterVoById(id)?.isPreData;
      if (isSummary) this.dispatcher.emit(EventName.REQ_MASTER_DETAIL_DATA, { masterId: id });
    }
  }

  private beginRound(): void {
    const { selectId: generalId, attMasterList } = this.manager;
    const general = MasterManager.getInstance().getMasterVoById(generalId);
    // A summary has the template's troop and formation; those in use are on his card.
    const card = general?.isPreData ? attMasterList.find(({ id }) => id === generalId) : undefined;
    const soldier = card?.curTroopLearnVo?.id ?? general?.curTroopId ?? FIRST_KIND;
    const formation = card?.curFormationLearnVo?.id ?? general?.curFormationId ?? FIRST_KIND;
    this.socket.send(C_BATTLE_ROUND_START.of({ generalId, formation, soldier }));
    this.isAwaitingRound = true;
    closeAttackGuide();
    if (this.isNovice) this.dispatcher.emit(EventName.CLOSE_GUIDE);
  }

  /** The request or its answer went with the connection, and the battle would wait for ever. */
  private offerRoundAgain(): void {
    if (!this.isAwaitingRound) return;
    this.isAwaitingRound = false;
    this.panel?.open();
    this.showGuide();
    this.guideNomal();
  }

  private retreat(): void {
    this.socket.send(C_BATTLE_RETREAT.of({ cityId: this.manager.currCityId }));
    this.manager.selectId = 0;
    if (this.isNovice) this.dispatcher.emit(EventName.CLOSE_GUIDE);
  }

  private forgetBattle(): void {
    this.manager.selectId = 0;
    this.isAwaitingRound = false;
    this.panel?.close();
  }

  private showGuide(): void {
    if (!this.panel?.isPop) return;
    guideRound(this.panel.beginButton);
    guideAdviserSkill(this.panel.attackAdviser.cell);
  }

  private guideNomal(): void {
    if (GuideManager.getInstance().needToGuide(GuideConst.GUIDE_INDEX_18) || isAdviserSkillGuided()) return;
    if (!this.panel?.isPop || !this.isNovice) return;
    // On the panel, it lies below the troop chooser and the question before a retreat.
    GuideUtil.pointAt(this.panel.beginButton, { arrowDir: ArrowDir.UP, lockView: false, thisParent: this.panel });
  }
}
