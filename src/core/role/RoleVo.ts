import { type DataEventType, Emitter, eventType } from '#engine';

/** The player's record. Setting a field raises its event here; listeners read the record. */
export class RoleVo extends Emitter {
  static readonly CHANGE_PLAYER_NAME = eventType('CHANGE_PLAYER_NAME');
  static readonly CHANGE_PLAYER_HEAD = eventType('CHANGE_PLAYER_HEAD');
  static readonly CHANGE_PLAYER_LVL = eventType('CHANGE_PLAYER_LVL');
  /** Carries the new fighting power minus the old. */
  static readonly CHANGE_PLAYER_FIGHT = eventType<number>('CHANGE_PLAYER_FIGHT');
  static readonly CHANGE_PLAYER_EXP = eventType('CHANGE_PLAYER_EXP');
  static readonly CHANGE_VIP_LVL = eventType('CHANGE_VIP_LVL');
  static readonly CHANGE_VIP_EXP = eventType('CHANGE_VIP_EXP');
  static readonly CHANGE_DAILY_RECHARGE = eventType('CHANGE_DAILY_RECHARGE');
  /** Any currency. Features raise it by hand after paying with a currency that is a bag item. */
  static readonly CHANGE_MONEY = eventType('CHANGE_MONEY');
  static readonly CHANGE_SILVER_COIN = eventType('CHANGE_SILVER_COIN');
  static readonly CHANGE_FOOD_GRASS = eventType('CHANGE_FOOD_GRASS');
  static readonly CHANGE_HONOR = eventType('CHANGE_HONOR');
  static readonly CHANGE_FEATS = eventType('CHANGE_FEATS');
  static readonly CHANGE_EXPEDITION = eventType('CHANGE_EXPEDITION');
  static readonly CHANGE_GUILD_CONTRIBUTION = eventType('CHANGE_GUILD_CONTRIBUTION');
  static readonly CHANGE_DREAM = eventType('CHANGE_DREAM');
  static readonly CHANGE_ASHRAM = eventType('CHANGE_ASHRAM');
  static readonly CHANGE_HEAD_FRAME = eventType('CHANGE_HEAD_FRAME');
  static readonly CHANGE_TITLE = eventType('CHANGE_TITLE');

  isOpenGM = false;
  /** The 64-bit id as decimal text. */
  playerID = '';
  serverId = 0;
  playerJob = 0;
  /** Experience needed for the next level, as decimal text. */
  playerMaxExp = '';
  conveyorStone: number | undefined;
  countryContribution: number | undefined;

  // These announce their changes: see the constructor.
  /** Written by a player: escape it before it enters markup. */
  playerName: string;
  playerAvatarId: number;
  playerLvl: number;
  /** Decimal text. */
  playerExp: string;
  playerVipLvl: number;
  playerVipExp: number;
  dailyRecharge: number;
  headFrame: number;
  title: number;
  goldCoin: number;
  silverCoin: number;
  foodGrass: number;
  honor: number;
  feats: number;
  soul: number;
  spar: number;
  expedition: number;
  horseEssence: number;
  guildContribution: number;
  /** Break-through points. */
  tuPo: number;
  /** Mirage points. */
  dream: number;
  /** Palace silver. */
  royalMoney: number;
  /** Martial points. */
  wuDao: number;
  /** Training points. */
  ashram: number;

  private fight = 0;

  constructor() {
    super();
    this.announce('playerName', String, RoleVo.CHANGE_PLAYER_NAME);
    this.announce('playerAvatarId', Number, RoleVo.CHANGE_PLAYER_HEAD);
    this.announce('playerLvl', Number, RoleVo.CHANGE_PLAYER_LVL);
    this.announce('playerExp', String, RoleVo.CHANGE_PLAYER_EXP);
    this.announce('playerVipLvl', Number, RoleVo.CHANGE_VIP_LVL);
    this.announce('playerVipExp', Number, RoleVo.CHANGE_VIP_EXP);
    this.announce('dailyRecharge', Number, RoleVo.CHANGE_DAILY_RECHARGE);
    this.announce('headFrame', Number, RoleVo.CHANGE_HEAD_FRAME);
    this.announce('title', Number, RoleVo.CHANGE_TITLE);

    const money = (field: keyof RoleVo, ...own: DataEventType[]) =>
      this.announce(field, Number, ...own, RoleVo.CHANGE_MONEY);
    money('silverCoin', RoleVo.CHANGE_SILVER_COIN);
    money('foodGrass', RoleVo.CHANGE_FOOD_GRASS);
    money('honor', RoleVo.CHANGE_HONOR);
    money('feats', RoleVo.CHANGE_FEATS);
    money('expedition', RoleVo.CHANGE_EXPEDITION);
    money('guildContribution', RoleVo.CHANGE_GUILD_CONTRIBUTION);
    money('dream', RoleVo.CHANGE_DREAM);
    money('ashram', RoleVo.CHANGE_ASHRAM);
    for (const field of ['goldCoin', 'soul', 'spar', 'horseEssence', 'tuPo', 'royalMoney', 'wuDao'] as const) {
      money(field);
    }
  }

  get playerFight(): number {
    return this.fight;
  }

  set playerFight(value: number) {
    const gain = Number(value) - this.fight;
    this.fight = Number(value);
    this.emit(RoleVo.CHANGE_PLAYER_FIGHT, gain);
  }

  /** Makes a field raise events when set. It converts, because a 64-bit push brings an amount as text. */
  private announce(field: keyof RoleVo, convert: (value: unknown) => unknown, ...events: DataEventType[]): void {
    let current = convert('');
    Object.defineProperty(this, field, {
      enumerable: true,
      get: () => current,
      set: (value) => {
        current = convert(value);
        for (const event of events) this.emit(event);
      },
    });
  }
}
