import { singleton } from '#core/lib/singleton';
import { Emitter, eventType } from '#engine';

/** The player's guild. The guild screens raise their requests on it. */
export class GuildManager extends Emitter {
  /** Give a member a post. */
  static readonly REQ_WEI_PAI = eventType<{ playerId: string; job: number }>('REQ_WEI_PAI');
  /** Hand the leadership to a member. */
  static readonly REQ_SHAN_RANG = eventType<{ playerId: string }>('REQ_SHAN_RANG');
  static readonly REQ_KICKOUT_GUILD = eventType<{ playerId: string }>('REQ_KICKOUT_GUILD');
  /** Impeach the leader. */
  static readonly REQ_TAN_HE = eventType('REQ_TAN_HE');

  static getInstance(): GuildManager {
    return singleton(GuildManager);
  }
}
