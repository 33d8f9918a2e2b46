import { PropsVo } from '#items/PropsVo';
import type { KaifuMineLogSocketVo } from '#protocol';

/** What a player found in a maze. */
export class MazeLogVo {
  /** In server seconds. */
  readonly time: number;
  readonly playerName: string;
  readonly award: PropsVo;

  constructor({ time, playerName, itemTid, itemNum }: KaifuMineLogSocketVo) {
    this.time = time;
    this.playerName = playerName;
    this.award = new PropsVo(itemTid, itemNum);
  }
}
