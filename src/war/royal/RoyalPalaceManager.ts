import { singleton } from '#core/lib/singleton';
import { Emitter, eventType } from '#engine';
import type { M_ROYAL_PALACE_INFO } from '#protocol';

/** The state of the royal palace. */
export class RoyalPalaceManager extends Emitter {
  static readonly EVENT_GUILD_ENEMY_UPDATE = eventType('EVENT_GUILD_ENEMY_UPDATE');

  /** The guild that the king has named as the enemy; "0" for none. */
  enemyGuildId = '0';

  static getInstance(): RoyalPalaceManager {
    return singleton(RoyalPalaceManager);
  }

  parseInfo({ enemyId }: M_ROYAL_PALACE_INFO): void {
    const enemy = enemyId.toString();
    if (enemy === this.enemyGuildId) return;
    this.enemyGuildId = enemy;
    this.emit(RoyalPalaceManager.EVENT_GUILD_ENEMY_UPDATE);
  }

  /** That guild is the named enemy. */
  isEnemy(guildId: string): boolean {
    return this.enemyGuildId !== '0' && this.enemyGuildId === guildId;
  }
}
