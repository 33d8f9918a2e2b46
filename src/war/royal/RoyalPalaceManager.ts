import { singleton } from '#core/lib/singleton';
import { RoleManager } from '#core/role/RoleManager';
import { Emitter, eventType } from '#engine';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { type M_ROYAL_PALACE_INFO, NOBODY } from '#protocol';
import { GuildManager } from '#social/GuildManager';
import { MeleeEnterConst } from '../melee/enter/MeleeEnterConst';
import { MeleeEnterManager } from '../melee/enter/MeleeEnterManager';

const NOT_YET = 0;

/** The state of the royal palace. */
export class RoyalPalaceManager extends Emitter {
  static readonly EVENT_INFO_UPDATE = eventType('EVENT_INFO_UPDATE');
  static readonly EVENT_GUILD_ENEMY_UPDATE = eventType('EVENT_GUILD_ENEMY_UPDATE');
  static readonly SACRIFICE_CHANGE = eventType('SACRIFICE_CHANGE');

  /** The king's player id; empty before the first word of the server. */
  kingId = '';
  kingName = '';
  guildId = NOBODY;
  guildName = '';
  /** The guild that the king has named as the enemy; "0" for none, empty before the first word of the server. */
  enemyGuildId = '';
  enemyGuildName = '';
  /** 0 while today's award of the king's guild waits to be claimed. */
  dailyState = NOT_YET;
  /** 0 while the player may still worship. */
  worshipState = NOT_YET;
  /** At 0 the palace is offered only during the royal battle. */
  season = 0;
  /** The king is still to be reminded that he may name an enemy. */
  isShowEnemyRed = true;
  /** Today's sacrifice has been made; `sacrificeList` holds its cities. */
  isSacrificed = false;

  private gSacrificeList: readonly number[] = [];

  static getInstance(): RoyalPalaceManager {
    return singleton(RoyalPalaceManager);
  }

  /** The cities that the king has chosen for the sacrifice. */
  get sacrificeList(): readonly number[] {
    return this.gSacrificeList;
  }

  set sacrificeList(cityIds: readonly number[]) {
    this.gSacrificeList = cityIds;
    this.emit(RoyalPalaceManager.SACRIFICE_CHANGE);
  }

  get isKing(): boolean {
    return this.kingId !== '' && this.kingId === RoleManager.getInstance().roleInfo.playerID;
  }

  get hasEnemy(): boolean {
    return this.enemyGuildId !== '' && this.enemyGuildId !== NOBODY;
  }

  /** The player belongs to the king's guild. */
  get isOfKingsGuild(): boolean {
    return GuildManager.getInstance().isOwn(this.guildId);
  }

  get dailyHasAward(): boolean {
    return this.dailyState === NOT_YET && this.isOfKingsGuild;
  }

  get worshipHasAward(): boolean {
    return this.worshipState === NOT_YET;
  }

  get showEnemyRed(): boolean {
    return this.isKing && !this.hasEnemy && this.isShowEnemyRed;
  }

  /** Something waits for the player in the palace. */
  get hasAward(): boolean {
    if (!FunctionOpenManager.getInstance().isOpen(FunctionOpenConst.FUNOPEN_COUNTRY_WAR)) return false;
    return this.dailyHasAward || this.worshipHasAward || this.showEnemyRed;
  }

  parseRoyalPalaceInfoMsg(info: M_ROYAL_PALACE_INFO): void {
    this.kingId = info.kingId.toString();
    this.kingName = info.kingName;
    this.guildId = info.guildId.toString();
    this.guildName = info.guildName;
    const enemy = info.enemyId.toString();
    const isOtherEnemy = enemy !== this.enemyGuildId;
    this.enemyGuildId = enemy;
    this.enemyGuildName = info.enemyName;
    this.dailyState = info.dailyState.value;
    this.worshipState = info.worshipState.value;
    this.season = info.season.value;
    this.updateSacrifice(info.sacrificeList.map(({ value }) => value));
    if (isOtherEnemy) this.emit(RoyalPalaceManager.EVENT_GUILD_ENEMY_UPDATE);
    this.emit(RoyalPalaceManager.EVENT_INFO_UPDATE);
    this.updateWorldFlag();
  }

  /** Has the world button say whether something waits here. */
  updateWorldFlag(): void {
    MeleeEnterManager.getInstance().setFlagValue(MeleeEnterConst.WAR, Number(this.hasAward));
  }

  /** That guild is the named enemy. */
  isEnemy(guildId: string): boolean {
    return this.hasEnemy && this.enemyGuildId === guildId;
  }

  /** What the king has chosen, but not yet sacrificed, stays. */
  private updateSacrifice(cityIds: readonly number[]): void {
    const wasSacrificed = this.isSacrificed;
    this.isSacrificed = cityIds.length > 0;
    if (this.isSacrificed || wasSacrificed) this.sacrificeList = cityIds;
  }
}
