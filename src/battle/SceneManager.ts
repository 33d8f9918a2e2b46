import { singleton } from '#core/lib/singleton';
import { eventType } from '#engine';
import type { M_BATTLE_ROUND_START } from '#protocol';
import { AttConst } from './AttConst';
import { FightRenderTimer } from './control/FightRenderTimer';
import { FightUtil } from './FightUtil';
import { ArmiesBase } from './field/ArmiesBase';
import { Army } from './field/Army';
import type { LivethingVo } from './field/LivethingVo';
import { MapManager } from './field/MapManager';

const SPAWNS_PER_FRAME = 10;

/** The state of the battle field: both armies' records, their spawning, and the play rate. */
export class SceneManager extends ArmiesBase {
  /** The unit needs a body. */
  static readonly ADD_THING = eventType<LivethingVo>('ADD_THING');
  /** All units of the start have been spawned. */
  static readonly THING_INIT_COMPLETE = eventType('THING_INIT_COMPLETE');
  static readonly MASTER_DEAD = eventType<LivethingVo>('MASTER_DEAD');
  /** A soldier has fallen, joined or changed sides. */
  static readonly SOLDIER_NUM_CHANGE = eventType('SOLDIER_NUM_CHANGE');

  /** Start messages bring none yet. */
  attackerSubMaster: LivethingVo | undefined;
  /** Every unit of this battle, in the order of spawning. */
  thingList: LivethingVo[] = [];
  initComplete = false;
  protected attacker = new Army(true);
  protected defender = new Army(false);
  private readonly units = new Map<number, LivethingVo>();
  private waiting: LivethingVo[] = [];

  static getInstance(): SceneManager {
    return singleton(SceneManager);
  }

  /** Whether a battle stands on the field. */
  get hasBattle(): boolean {
    return this.attacker.master !== undefined;
  }

  /** Sets both armies up and spawns them over the next frames, in an order drawn from the battle's seed. */
  setUp(start: M_BATTLE_ROUND_START): void {
    const { attacker, defender } = this;
    const generals = [
      attacker.setUp(start.attack, start.attTitleId, start.attCounsellorSkillId),
      defender.setUp(start.defense, start.defTitleId, start.defCounsellorSkillId),
    ];
    attacker.deploy();
    defender.deploy();
    this.waiting = [...generals, ...attacker.soldiers, ...defender.soldiers];
    for (const unit of this.waiting) this.units.set(unit.id, unit);
    this.countSoldiers();
    FightUtil.randomArray(this.waiting);
    FightRenderTimer.add(1, 0, this, this.spawnNext);
  }

  /** The fallen are found too. */
  getLivethingVo(id: number): LivethingVo | undefined {
    return this.units.get(id);
  }

  /** Brings a soldier into the running battle, on its birth tile. A full side refuses it. */
  addThing(soldier: LivethingVo): void {
    if (!this.getArmy(soldier.isAttacker).enlist(soldier)) return;
    this.units.set(soldier.id, soldier);
    this.spawn(soldier);
    this.countSoldiers();
  }

  /** For a record whose hit points have reached 0. */
  removeThing(unit: LivethingVo): void {
    if (unit.isMaster) this.emit(SceneManager.MASTER_DEAD, unit);
    else this.countSoldiers();
  }

  /** A soldier goes over to the other side. */
  thingChangeCamp(soldier: LivethingVo): void {
    const { soldiers } = this.getArmy(soldier.isAttacker);
    const index = soldiers.indexOf(soldier);
    if (index < 0) return;
    soldiers.splice(index, 1);
    this.getArmy(!soldier.isAttacker).soldiers.push(soldier);
    soldier.isAttacker = !soldier.isAttacker;
    this.countSoldiers();
  }

  override reset(): void {
    super.reset();
    FightRenderTimer.remove(this, this.spawnNext);
    MapManager.getInstance().reset();
    this.attacker = new Army(true);
    this.defender = new Army(false);
    this.attackerSubMaster = undefined;
    this.units.clear();
    this.waiting = [];
    this.thingList = [];
    this.initComplete = false;
  }

  private spawnNext(): void {
    for (let count = 0; count < SPAWNS_PER_FRAME; count++) {
      const unit = this.waiting.pop();
      if (unit) this.spawn(unit);
      // A general's body is enough work for one frame.
      if (!unit || unit.isMaster) break;
    }
    if (this.waiting.length > 0) return;
    this.initComplete = true;
    FightRenderTimer.remove(this, this.spawnNext);
    this.emit(SceneManager.THING_INIT_COMPLETE);
  }

  private spawn(unit: LivethingVo): void {
    this.emit(SceneManager.ADD_THING, unit);
    this.thingList.push(unit);
  }

  private countSoldiers(): void {
    for (const army of [this.attacker, this.defender]) army.master?.setAtt(AttConst.ATTR_ARMY_NOW, army.soldierNum);
    this.emit(SceneManager.SOLDIER_NUM_CHANGE);
  }
}
