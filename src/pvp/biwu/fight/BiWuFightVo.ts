import { PreFightBiWuManager } from '#battle/prebattle/kinds/pvp/PreFightBiWuManager';
import { RoleManager } from '#core/role/RoleManager';
import { clock, Emitter, eventType } from '#engine';
import { ATTACK_WON, BattleSide, type M_WUDAO_CHALLENGE_PRE, type M_WUDAO_CHALLENGE_START } from '#protocol';
import { contestMaster } from '../../shared/shownMaster';
import { BiWuChallengeVo } from '../BiWuChallengeVo';
import { BiWuConst } from '../BiWuConst';
import { word } from '../biWuTexts';
import { BiWuFightArmyVo } from './BiWuFightArmyVo';

const ROWS = Array.from({ length: BiWuConst.ROW }, (_, index) => index + 1);
/** Whoever loses so many rows has lost the fight. */
const LOST_ROWS = 3;

const makeArmies = (playerId: string, isAttack: boolean) =>
  ROWS.map((row) => new BiWuFightArmyVo(playerId, isAttack, row));

/** The fight at hand: both sides, their armies row by row, and the server's verdict, which the exchanges play out. */
export class BiWuFightVo extends Emitter {
  /** An army has lost hit points: `id` is the army's, `hp` the loss as a negative number. */
  static readonly HURT = eventType<{ id: string; hp: number }>('HURT');

  /** Always the player. */
  attChallengeVo = new BiWuChallengeVo();
  defChallengeVo = new BiWuChallengeVo();
  /** The advisers' general ids. */
  attAdviser = 0;
  defAdviser = 0;
  /** Entry i stands in row i + 1. */
  attArmyList = makeArmies('', true);
  defArmyList = makeArmies('', false);
  isWin = false;
  oldScore = 0;
  newScore = 0;
  /** The contest coins won. */
  wuDao = 0;
  private isDecided = false;

  /** `rival` is the defender, if he is still on offer. */
  setData(message: M_WUDAO_CHALLENGE_PRE, rival?: BiWuChallengeVo): void {
    const { roleInfo } = RoleManager.getInstance();
    const { playerID: ownId, serverId, playerName, playerAvatarId, headFrame: playerHeadFrame } = roleInfo;
    const own = { playerId: ownId, serverId, playerName, playerAvatarId, playerHeadFrame };
    const rivalId = message.playerId.toString();
    this.attChallengeVo = Object.assign(new BiWuChallengeVo(), own, { rank: message.attRank.unsigned });
    this.defChallengeVo = Object.assign(new BiWuChallengeVo(), rival ?? { playerName: word('unknownRival') }, {
      playerId: rivalId,
      rank: message.defRank.unsigned,
    });
    this.attAdviser = message.attGeneralCounselor;
    this.defAdviser = message.defGeneralCounselor;
    this.attArmyList = makeArmies(ownId, true);
    this.defArmyList = makeArmies(rivalId, false);
    this.fieldOwn(message.attGeneralList);
    this.fieldRivals(message.defGeneralList);
  }

  /** Row i takes the i-th general of the army selection. */
  updateSelMaster(): void {
    this.fieldOwn(PreFightBiWuManager.getInstance().getSeletedList());
  }

  /** Takes the verdict; all armies are whole again. */
  resultUpdate(message: M_WUDAO_CHALLENGE_START): void {
    this.isDecided = false;
    this.isWin = message.result.value === ATTACK_WON;
    this.oldScore = message.oldScore;
    this.newScore = message.newScore;
    this.wuDao = message.addWudaoCoin.unsigned;
    this.fieldOwn(message.attGeneralList.map(({ generalId, tid }) => (tid ? generalId : 0)));
    this.fieldRivals(message.defGeneralList);
    for (const [index, attacker] of this.attArmyList.entries()) {
      attacker.isWin = message.resultList.at(index)?.value === BattleSide.ATTACK;
      this.defArmyList[index].isWin = !attacker.isWin;
    }
  }

  /** The walk is over: from now on the armies can strike. */
  engage(): void {
    for (const army of [...this.attArmyList, ...this.defArmyList]) army.isFight = true;
  }

  /** One exchange in every row that is due. True once: when it has decided the fight. */
  updateHurt(): boolean {
    const isStruck = this.attArmyList.map((attacker, index) => {
      const isDue = attacker.canAttack && !this.defArmyList[index].isDead;
      if (isDue) this.hurt(attacker);
      return isDue;
    });
    for (const [index, defender] of this.defArmyList.entries()) {
      if (isStruck[index] && defender.canAttack) this.hurt(defender);
    }
    const isBeaten = [this.attArmyList, this.defArmyList].some(
      (side) => side.filter(({ isDead }) => isDead).length >= LOST_ROWS,
    );
    if (this.isDecided || !isBeaten) return false;
    this.isDecided = true;
    return true;
  }

  private hurt(army: BiWuFightArmyVo): void {
    const { randomHurt } = army;
    army.lastAttackTime = clock.now;
    army.hp = Math.max(army.hp - randomHurt, 0);
    this.emit(BiWuFightVo.HURT, { id: army.id, hp: -randomHurt });
  }

  private fieldOwn(generalIds: readonly number[]): void {
    for (const [index, army] of this.attArmyList.entries()) army.masterId = generalIds.at(index) ?? 0;
  }

  private fieldRivals(generals: M_WUDAO_CHALLENGE_PRE['defGeneralList']): void {
    for (const [index, army] of this.defArmyList.entries()) {
      const general = generals.at(index);
      army.masterVo = general && contestMaster(general);
    }
  }
}
