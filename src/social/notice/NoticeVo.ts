import { GameManager } from '#core/app/GameManager';
import { RoleManager } from '#core/role/RoleManager';
import type { M_SYSTEM_HEARSAY } from '#protocol';
import { LinkHelp } from '../chat/LinkHelp';
import { NoticeParamVo } from './NoticeParamVo';

/** One announcement of the server. */
export class NoticeVo {
  /** A chat channel. */
  readonly channel: number;
  /** A `HearsayLocation`; any other value is nowhere. */
  readonly location: number;
  /** What the links in the text refer to. */
  readonly params: readonly NoticeParamVo[];
  /** Marked-up text. */
  readonly msg: string;
  /** The player whom it is about. */
  private readonly targetId: string;
  /** Server seconds. */
  private readonly endTime: number;

  constructor({ channel, location, params, msg, targetId, endTime }: M_SYSTEM_HEARSAY) {
    this.channel = channel.value;
    this.location = location.value;
    this.params = params.map((param) => new NoticeParamVo(param));
    this.msg = LinkHelp.parseParamList(msg, this.params);
    this.targetId = targetId.toString();
    this.endTime = endTime;
  }

  /** Too late for the banner. The player whom it is about sees it all the same. */
  get isOver(): boolean {
    return (
      GameManager.getInstance().clientTime >= this.endTime &&
      this.targetId !== RoleManager.getInstance().roleInfo.playerID
    );
  }
}
