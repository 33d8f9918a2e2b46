/*
 * Draws the coming round from PrepFightSelectManager and turns the player's taps into events on
 * the dispatcher. active() sets the listeners, fills both sides through refresh() and then starts
 * the countdown. A general tapped among the attackers goes through choose() to the large card and
 * out as an event. Changed troops and formations come back as events, and updateTroopFormation()
 * brings them to the cards. The round begins by the button or by the end of the countdown, in both
 * cases through begin().
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { Timer } from '#core/lib/Timer';
import { RoleManager } from '#core/role/RoleManager';
import type { MasterVo } from '#generals/data/MasterVo';
import { GuideConst } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { BattleSide } from '#protocol';
import { Alert } from '#ui/base/Alert';
import { Message } from '#ui/base/Message';
import { PopPanel } from '#ui/base/PopPanel';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { FightConst } from '../../FightConst';
import { FightManager } from '../../FightManager';
import { FightType } from '../../FightType';
import { isAdviserSkillGuided } from '../adviser/adviserGuide';
import { PrepFightBattleConst } from '../PrepFightBattleConst';
import { enemyName } from './enemyName';
import { LineUpList } from './LineUpList';
import { PrepFightSelectItem } from './PrepFightSelectItem';
import { PrepFightSelectManager } from './PrepFightSelectManager';
import { PrepFightSelectShowItem } from './PrepFightSelectShowItem';
import { RoundAdviser } from './RoundAdviser';
import { roundWord } from './roundTexts';

const round = () => PrepFightSelectManager.getInstance();
const bus = () => GameDispatcher.getInstance();

/** Stands between two rounds: the player picks who fights the next, with which troop and formation, or retreats. */
export class PrepFightSelectPanel extends PopPanel {
  /** Seconds until the round begins by itself. */
  static readonly READY_TIME = 60;
  /**
   * Used instead of READY_TIME when the battle's kind is PVE and auto fight is on.
   */
  static readonly AUTO_FIGHT_READY_TIME = 5;

  beginButton: SimpleButton;
  attackAdviser: RoundAdviser;
  private defenseAdviser: RoundAdviser;
  private playerName: Label;
  private enemyName: Label;
  private attackers: LineUpList;
  private defenders: LineUpList;
  private attackCard: PrepFightSelectShowItem;
  private defenseCard: PrepFightSelectShowItem;
  private timeLabel: Label;
  /**
   * The number that the next tick will show. While the label reads 37, this already holds 36.
   */
  private secondsLeft: number;

  constructor() {
    super('', false, -1, -1, false, false, 2);
    this.setSize(1280, 720);
  }

  protected override configUI(): void {
    this.add(new Image('prepFightSkin_json.roundTop_png'), { horizontalCenter: 0 });
    this.playerName = this.add(new Label(), { x: 310, y: 8, width: 180, size: 24, textAlign: 'right' });
    this.enemyName = this.add(new Label(), { x: 800, y: 8, size: 24 });
    this.attackAdviser = this.add(new RoundAdviser(BattleSide.ATTACK), { x: 101 });
    this.defenseAdviser = this.add(new RoundAdviser(BattleSide.DEFENSE), { x: 1089 });
    this.attackers = this.add(new LineUpList(BattleSide.ATTACK), { x: 5, y: 107 });
    this.defenders = this.add(new LineUpList(BattleSide.DEFENSE), { x: 1052, y: 107 });
    this.attackCard = this.add(new PrepFightSelectShowItem(), { x: 265, y: 186 });
    this.defenseCard = this.add(new PrepFightSelectShowItem(), { x: 777, y: 186 });
    this.add(new Image('prepFightSkin_json.prepFight_15_png'), { x: 440, y: 130 });
    this.timeLabel = this.add(new Label(), { x: 540, y: 134, width: 200, size: 32, textAlign: 'center' });
    this.beginButton = this.add(new SimpleButton('prepFightSkin_json.prepFight_9_png'), { x: 524, y: 276 });
    this.beginButton.set({ width: 243, height: 186 });
    this.onTap(this.beginButton, this.begin);
    this.onTap(this.add(new SimpleButton('prepFightSkin_json.prepFight_10_png'), { x: 557, y: 601 }), this.askRetreat);
  }

  /**
   * The countdown comes last because its first tick runs at once and reads secondsLeft.
   */
  protected override active(): void {
    this.listen(round(), PrepFightSelectManager.EVENT_PREP_FIGHT_UPDATE, this.refresh);
    this.listen(this.attackers, PrepFightSelectItem.EVENT_SELECT_MASTER, ({ data }) => this.choose(data));
    this.listenBus(EventName.UPDATE_MASTER_TROOP_DATA, this.updateTroopFormation);
    this.listenBus(EventName.UPDATE_MASTER_FORMATION_DATA, this.updateTroopFormation);
    // After a lost connection the whole record tells what is in use.
    this.listenBus(EventName.UPDATE_MASTER_ATTR, this.updateTroopFormation);
    this.onReturn(this.updateTroopFormation);
    // Stopping the timer leaves secondsLeft as it is, so a reconnect goes on from the same number.
    this.listenBus(EventName.SOCKET_CLOSE, () => this.stopTimer(this.tick));
    this.listenBus(EventName.SOCKET_RECONNECT, this.runCountdown);
    this.refresh();

    const fight = FightManager.getInstance();
    const fightType = FightConst.getFightType(round().currType);
    // While that guide is needed the fight counts as PVP. The countdown below still goes by the
    // kind's own type.
    fight.fightType = GuideManager.getInstance().checkNeedGuide(GuideConst.GUIDE_INDEX_0) ? FightType.PVP : fightType;
    const isHandsOff = fightType === FightType.PVE && fight.isAutoFight;
    this.secondsLeft = isHandsOff ? PrepFightSelectPanel.AUTO_FIGHT_READY_TIME : PrepFightSelectPanel.READY_TIME;
    // tick() returns early while a guide holds it, and without this line the label would then have
    // no number.
    this.timeLabel.text = String(this.secondsLeft);
    this.runCountdown();
  }

  /**
   * Runs on opening and on each update of the round. The defender's card is filled before the
   * attacker's, because showAttacker() ends by comparing the two. The countdown is not restarted
   * here.
   */
  private refresh(): void {
    const { currType, currCityId, attMasterList, defenseList, selectId, defenseMasterId } = round();
    this.playerName.text = RoleManager.getInstance().roleInfo.playerName;
    this.enemyName.text = enemyName(currType, currCityId);
    this.attackAdviser.setSkillId(round().attackAdviserSkillId);
    this.defenseAdviser.setSkillId(round().defenAdviserSkillId);

    const defender = defenseList.find(({ id }) => id === defenseMasterId);
    this.defenders.setGenerals(defenseList);
    // Id 0 means a hidden defender: the list is concealed and the card gets no general, so it
    // shows its unknown state.
    if (defenseMasterId === 0) this.defenders.conceal();
    else this.defenders.markChosen(defenseMasterId);
    if (defenseMasterId === 0) this.defenseCard.setData(undefined, BattleSide.DEFENSE);
    else if (defender) this.defenseCard.setData(defender, BattleSide.DEFENSE);

    const attacker = attMasterList.find(({ id }) => id === selectId);
    this.attackers.setGenerals(attMasterList);
    // When selectId matches no one in the line-up, the attacker's card keeps what it had.
    if (attacker) this.showAttacker(attacker);
  }

  /**
   * The card must have its general before updateTroopFormation(), which does nothing while the
   * attacker's card is empty.
   */
  private showAttacker(general: MasterVo): void {
    this.attackers.markChosen(general.id);
    this.attackCard.setData(general, BattleSide.ATTACK);
    this.updateTroopFormation();
  }

  /**
   * The card changes at once. The manager's selectId is not written here; the id goes out with the
   * event.
   */
  private choose(general: MasterVo): void {
    this.showAttacker(general);
    bus().emit(EventName.PREP_FIGHT_SELECT_MASTER, { id: general.id });
  }

  /**
   * The attacker's card goes first: it copies the roster's current troop and formation into its
   * own general, and that same object is then the enemy for the defender's card. With a hidden
   * defender the attacker's card gets no enemy, and the other card is left alone.
   */
  private updateTroopFormation(): void {
    if (!this.attackCard.data) return;
    this.attackCard.updateTroopFormation(this.defenseCard.data);
    if (this.defenseCard.data) this.defenseCard.updateTroopFormation(this.attackCard.data);
  }

  /**
   * Serves the first start and the reconnect alike. The extra tick shows a number at once, not a
   * second later.
   */
  private runCountdown(): void {
    this.startTimer(Timer.SECOND, this.tick);
    this.tick();
  }

  /**
   * Shows the number first and lowers it afterwards. From 5 it shows 5 at once and 4, 3, 2, 1 over
   * the next four seconds; the fifth second finds 0 and begins the round, so 0 is never shown.
   * While a guide holds the round, the timer runs on but nothing is counted.
   */
  private tick(): void {
    if (GuideManager.getInstance().needToGuide(GuideConst.GUIDE_INDEX_17) || isAdviserSkillGuided()) return;
    if (this.secondsLeft > 0) this.timeLabel.text = String(this.secondsLeft--);
    else this.begin();
  }

  /**
   * The retreat question may still be open when the countdown ends, so it is closed along with the
   * panel.
   */
  private begin(): void {
    bus().emit(EventName.BEGIN_FIGHT);
    this.close();
    Alert.close();
  }

  /**
   * A running guide forbids the retreat, except on an expedition, which also has its own question.
   */
  private askRetreat(): void {
    const isExpedition = round().currType === PrepFightBattleConst.BATTLE_TYPE_DUP_EXPEDITION;
    if (!isExpedition && GuideManager.getInstance().nomalGuideId > 0) {
      Message.show(roundWord('notDuringGuide'));
      return;
    }
    Alert.ask({
      text: roundWord(isExpedition ? 'askRetreatFromExpedition' : 'askRetreat'),
      okLabel: roundWord('retreat'),
      noLabel: roundWord('cancel'),
      // The round may have begun by itself while the question stood open. The panel is then closed
      // already, and a late answer must not retreat.
      onOk: () => {
        if (!this.isPop) return;
        // First, so that what waits for the battle's end finds the screen free.
        this.close();
        bus().emit(EventName.BATTLE_RETREAT);
      },
    });
  }
}
