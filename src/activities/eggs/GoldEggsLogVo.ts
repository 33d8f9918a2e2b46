import { PropsVo } from '#items/PropsVo';
import type { PropAwardSocketVo, UpdateDiceLogSocketVo } from '#protocol';

/** One item that a player won. */
export class GoldEggsLogVo {
  /** In server seconds. */
  readonly time: number;
  /** As decimal text. */
  readonly playerId: string;
  readonly playerName: string;
  readonly award: PropsVo;

  constructor({ time, playerId, name }: UpdateDiceLogSocketVo, award: PropAwardSocketVo) {
    this.time = time;
    this.playerId = playerId.toString();
    this.playerName = name;
    this.award = new PropsVo().setPropAwardMsgData(award);
  }
}
