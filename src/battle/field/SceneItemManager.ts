import { singleton } from '#core/lib/singleton';
import { type Box, Emitter, eventType } from '#engine';
import { FightLayerManager } from './FightLayerManager';
import type { Livething } from './Livething';
import { MapManager } from './MapManager';

/** The bodies on the battlefield, and whatever else is drawn among them in depth order. */
export class SceneItemManager extends Emitter {
  static readonly ADD_THING = eventType<Livething>('ADD_THING');

  attackMaster: Livething | undefined;
  defensiveMaster: Livething | undefined;
  attackSubMaster: Livething | undefined;
  defensiveSubMaster: Livething | undefined;
  private hurtEffects = 0;
  private bodies = new Map<number, Livething>();
  private isInIdOrder = true;
  private stepList: readonly Livething[] = [];
  /** The fallen too: AIs and skills may still point at them, so none is reused before the battle is over. */
  private enlisted: Livething[] = [];

  static getInstance(): SceneItemManager {
    return singleton(SceneItemManager);
  }

  /** How many hurt effects play on soldiers. */
  static get hurtEffCount(): number {
    return SceneItemManager.getInstance().hurtEffects;
  }

  static set hurtEffCount(count: number) {
    SceneItemManager.getInstance().hurtEffects = Math.max(count, 0);
  }

  /** By unit id, in rising order. */
  get livethingDic(): ReadonlyMap<number, Livething> {
    if (!this.isInIdOrder) this.bodies = new Map([...this.bodies].sort(([a], [b]) => a - b));
    this.isInIdOrder = true;
    return this.bodies;
  }

  /** In the order of their spawning. The list is replaced, never changed: a walk over it has its copy for free. */
  get stepElementList(): readonly Livething[] {
    return this.stepList;
  }

  /** From the back to the front, as of the last frame. */
  get sortElementList(): readonly Box[] {
    return FightLayerManager.unitLayer.children;
  }

  addElement(body: Livething): void {
    const { id, isMaster, isSubMaster, isAttacker } = body.vo;
    if (this.bodies.has(id)) return;
    this.addSortElement(body);
    this.stepList = [...this.stepList, body];
    this.enlisted.push(body);
    this.bodies.set(id, body);
    this.isInIdOrder = false;
    if (isMaster) this[isAttacker ? 'attackMaster' : 'defensiveMaster'] = body;
    else if (isSubMaster) this[isAttacker ? 'attackSubMaster' : 'defensiveSubMaster'] = body;
    this.emit(SceneItemManager.ADD_THING, body);
  }

  /** The body no longer takes part. It stays in sight until it leaves its parent, so that it can fade. */
  removeElement(body: Livething): void {
    if (!this.hasElement(body)) return;
    this.bodies.delete(body.vo.id);
    this.stepList = this.stepList.filter((it) => it !== body);
  }

  hasElement(body: Livething): boolean {
    return this.bodies.get(body.vo.id) === body;
  }

  getLivethingById(id: number): Livething | undefined {
    return this.bodies.get(id);
  }

  getLivethingByTilePos(column: number, row: number): Livething | undefined {
    const locker = MapManager.getInstance().getMapTileVo(column, row)?.locker;
    return locker && this.bodies.get(locker.id);
  }

  /** The general whom this body fights against. */
  getAttackMaster(body: Livething): Livething | undefined {
    return body.vo.isAttacker ? this.defensiveMaster : this.attackMaster;
  }

  getMyMaster(body: Livething): Livething | undefined {
    return body.vo.isAttacker ? this.attackMaster : this.defensiveMaster;
  }

  /** An effect that has already ended is left out. */
  addSortElement(element: Box & { readonly live?: boolean }): void {
    const layer = FightLayerManager.unitLayer;
    if (element.parent !== layer && element.live !== false) layer.addChild(element);
  }

  removeSortElement(element: Box): void {
    FightLayerManager.unitLayer.removeChild(element);
  }

  reset(): void {
    this.bodies = new Map();
    this.stepList = [];
    for (const body of this.enlisted.splice(0)) body.reset();
    this.attackMaster = this.defensiveMaster = this.attackSubMaster = this.defensiveSubMaster = undefined;
  }
}
