import { RoleManager } from '#core/role/RoleManager';
import type { WudaoLogSocketVo } from '#protocol';

const nameOf = (name: string, serverId: number) => RoleManager.getInstance().getSerPlayerName(name, serverId);

/** A past fight of the player's, as attacker or defender. */
export class BiWuLogVo {
  id = 0;
  /** Server seconds. */
  time = 0;
  /** 1: the attacker won. */
  result = 0;
  /** The 64-bit id as decimal text. */
  attPlayerId = '';
  /** Both names carry the number of the server. Players wrote them: escape them before they enter markup. */
  attPlayerName = '';
  defPlayerName = '';
  attScoreOld = 0;
  /** 0 or less after a loss. */
  attAddScore = 0;
  defScoreOld = 0;
  /** What the defender lost. */
  defDecScore = 0;

  /** The player attacked. */
  get isAtter(): boolean {
    return this.attPlayerId === RoleManager.getInstance().roleInfo.playerID;
  }

  parseMsgData(message: WudaoLogSocketVo): this {
    const { id, time, attScoreOld, attAddScore, defScoreOld, defDecScore } = message;
    Object.assign(this, { id, time, attScoreOld, attAddScore, defScoreOld, defDecScore });
    this.result = message.attResult.value;
    this.attPlayerId = message.attPlayerId.toString();
    this.attPlayerName = nameOf(message.attPlayerName, message.attGameId);
    this.defPlayerName = nameOf(message.defPlayerName, message.defGameId);
    return this;
  }
}
