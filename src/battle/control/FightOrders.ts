/*
 * Turns events of the player into states on FightManager, which hold separately for the general
 * and the soldiers of the attacking side. Plain orders come from a table and go through `give`;
 * skills go through `cast` to FightCasts. Both drop what arrives while no fight is running, and
 * both tell the guide, which may be holding the fight until the player acts.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import type { DataEventType, Listener } from '#engine';
import type { SkillVo } from '#generals/data/skills/SkillVo';
import { Message } from '#ui/base/Message';
import { FightManager } from '../FightManager';
import { FightState } from '../FightState';
import type { Livething } from '../field/Livething';
import { SceneItemManager } from '../field/SceneItemManager';
import { word } from './controlTexts';
import type { FightCasts } from './FightCasts';
import type { FightGuide } from './FightGuide';
import { tutorialSteps } from './tutorialSteps';

/**
 * A field left out keeps that half's present state, so an order to the soldiers does not disturb
 * the general.
 */
interface Order {
  general?: FightState;
  soldiers?: FightState;
}

const { IDLE, ATTACK, BACK } = FightState;

/**
 * The order for all to stand is not in this table, because the opening tutorial may refuse it.
 */
const ORDERS: readonly [DataEventType<void>, Order][] = [
  [EventName.FIGHT_ORDER_SOLDIER_GO, { soldiers: ATTACK }],
  [EventName.FIGHT_ORDER_SOLDIER_STAND, { soldiers: IDLE }],
  [EventName.FIGHT_ORDER_HERO_GO, { general: ATTACK }],
  [EventName.FIGHT_ORDER_HERO_STAND, { general: IDLE }],
  [EventName.FIGHT_ORDER_HERO_BACK, { general: BACK }],
  [EventName.FIGHT_ORDER_ALL_GO, { general: ATTACK, soldiers: ATTACK }],
  [EventName.FIGHT_ORDER_ESCAPE, { general: BACK, soldiers: BACK }],
];

/** Carries out what the player asks of the attacking side: orders, skills and auto-fight. */
export class FightOrders {
  private readonly manager = FightManager.getInstance();

  constructor(
    private readonly guide: FightGuide,
    private readonly casts: FightCasts,
  ) {}

  /**
   * The caller owns the listeners returned and has to cancel them; nothing here keeps them.
   */
  listen(): Listener[] {
    const bus = GameDispatcher.getInstance();
    const bodies = SceneItemManager.getInstance();
    return [
      ...ORDERS.map(([type, order]) => bus.addEventListener(type, () => this.give(order), this)),
      bus.addEventListener(EventName.FIGHT_ORDER_ALL_STAND, this.onAllStand, this),
      bus.addEventListener(EventName.USE_SKILL, ({ data }) => this.cast(bodies.attackMaster, data), this),
      bus.addEventListener(EventName.SUBMASTER_USE_SKILL, ({ data }) => this.cast(bodies.attackSubMaster, data), this),
      // The players ask for their hits themselves.
      bus.addEventListener(EventName.FIGHT_REQUEST_CALC, () => {}, this),
      // The scene's controller steps the rate.
      bus.addEventListener(EventName.REQUEST_CHANGE_FIGHT_PLAY_SPEED, () => this.guide.closeGuide(), this),
      this.manager.addEventListener(FightManager.AUTO_FIGHT_CHANGE, this.onAutoFightChange, this),
    ];
  }

  /** The defenders advance at once; the attackers wait for the player, unless they fight by themselves. */
  giveFirstOrders(): void {
    const { manager } = this;
    manager.attackMasterState = manager.attackSoldierState = IDLE;
    manager.defenseMasterState = manager.defenseSoldierState = ATTACK;
    // Emitted even though the setting has not changed, so that `onAutoFightChange` sends the
    // soldiers off if the side is on auto. This needs `listen` to have run and `isFighting` to be
    // set, or the soldiers stay idle.
    manager.emit(FightManager.AUTO_FIGHT_CHANGE);
  }

  private give({ general, soldiers }: Order): void {
    if (!this.manager.isFighting) return;
    // Compared with undefined, not tested for truth, so a state with the value 0 would count as an
    // order too.
    if (general !== undefined) this.manager.attackMasterState = general;
    if (soldiers !== undefined) this.manager.attackSoldierState = soldiers;
    this.guide.closeGuide();
  }

  private onAllStand(): void {
    if (tutorialSteps.isInOpening) Message.show(word('noHaltInTutorial'));
    else this.give({ general: IDLE, soldiers: IDLE });
  }

  private cast(caster: Livething | undefined, skill: SkillVo): void {
    if (!caster || !this.manager.isFighting) return;
    // Comes before the cast, so a held fight is released even when `playAttack` then refuses the
    // skill.
    this.guide.closeGuide();
    this.casts.playAttack(caster, skill);
  }

  /** When the general advances is up to his own brain; but he stops a retreat, which would lose the fight. */
  private onAutoFightChange(): void {
    const { isAttackerAuto, attackMasterState } = this.manager;
    const general = attackMasterState === BACK ? IDLE : undefined;
    // With auto on, a retreating general becomes idle while one who attacks keeps attacking. With
    // auto off, the empty order changes no state but still reaches the guide.
    this.give(isAttackerAuto ? { general, soldiers: ATTACK } : {});
  }
}
