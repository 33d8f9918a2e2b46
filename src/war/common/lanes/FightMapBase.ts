/*
 * Keeps the drawn armies of one field in step with its record. When the view becomes active, the
 * subclass supplies the record, listeners are put on it, and the armies already in it are drawn;
 * later joins, retreats and blows arrive as its events. The bodies report walking and death
 * through events of their own. Joins, retreats, walks and deaths each lead to a new look at the
 * lane's clash marker, which depends on who is in the dictionary and stands still.
 */
import { FlyTextUtil } from '#battle/shared/FlyTextUtil';
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { Box, type Scroller } from '#engine';
import { BattleSide, FightHurtType } from '#protocol';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Effect } from '#ui/effect/Effect';
import { Label } from '#ui/widgets/Label';
import { Army } from './Army';
import type { FightArmyVo } from './FightArmyVo';
import { FightBaseVo } from './FightBaseVo';
import { FightSceneEffectLayer } from './FightSceneEffectLayer';

const FIELD_PICTURE = 9001;
const FIELD = 2001;
/**
 * Lanes count from 1, so the layer of a lane is found at its number minus one.
 */
const ROWS = [1, 2, 3];
const CLASH_EFFECT = 10028;
const JOIN_EFFECT = 70002;
/**
 * The number over a struck army waits this long after its attack has begun to play.
 */
const HURT_MS = 500;
const HURT_HEIGHT = 110;

/** The badges of those who queue lean outwards, as the lanes do. */
const BADGES = [
  { side: BattleSide.ATTACK, x: 225, y: 180, lean: -55 },
  { side: BattleSide.DEFENSE, x: 1800, y: 170, lean: 55 },
];
const BADGE_SCALES = [0.8, 0.9, 1];
const BADGE_DISTANCE = 100;

/** The lanes of a city with their armies, drawn from the record of the field. */
export abstract class FightMapBase extends BaseContainer {
  protected gFightVo: FightBaseVo | undefined;
  /**
   * By id, the armies that still count. A retreating one leaves at once, though its body stays in
   * the lane's layer while it walks off.
   */
  private gArmyDic: Map<number, Army>;
  /** By lane, where two enemies stand face to face. */
  private gAttEffDic: Map<number, Effect>;
  private rowLayers: Box[];
  private effectLayer: Box;
  private banners: FightSceneEffectLayer;
  private badges: { side: BattleSide; row: number; label: Label }[];

  constructor(private readonly scroller: Scroller) {
    super();
  }

  /** After a re-entry: the record holds other armies. */
  reload(): void {
    // The listeners on the record stay as they are; only bodies and markers are made anew. An
    // inactive view has no record and just ends up empty.
    this.clearArmies();
    if (this.gFightVo) this.initArmy();
  }

  /** Takes the field that the player watches. */
  protected abstract setFightVo(): void;

  protected override configUI(): void {
    this.gArmyDic = new Map();
    this.gAttEffDic = new Map();
    this.badges = [];
    this.add(new Image(UrlManager.getFightSceneFrontMapURL(FIELD_PICTURE)));
    this.banners = this.add(new FightSceneEffectLayer());
    const layer = () => this.add(new Box(), { touchable: false, inLayout: false });
    this.rowLayers = ROWS.map(layer);
    this.effectLayer = layer();
    for (const { side, x, y, lean } of BADGES) {
      const group = layer().set({ x, y });
      for (const [index, row] of ROWS.entries()) {
        // Offsets are within the group: the third attacker badge lies at -110, 200, which is 115,
        // 380 on the field, at full scale.
        const badge = group.add(new Box(), { x: lean * index, y: BADGE_DISTANCE * index, scale: BADGE_SCALES[index] });
        badge.add(new Image('countryWarFight_json.fightMap_9_png'));
        const label = badge.add(new Label(), { y: 4, width: 52, size: 22, textAlign: 'center' });
        this.badges.push({ side, row, label });
      }
    }
  }

  protected override active(): void {
    // A running scroll is stopped first, so that it cannot carry the view away from 0 again.
    this.scroller.stopAnimation();
    this.scroller.scrollH = 0;
    this.banners.setMapId(FIELD);
    // Has to come before the record is read; if the subclass sets none, no army is drawn and
    // nothing is listened to.
    this.setFightVo();
    const field = this.gFightVo;
    if (!field) return;
    this.listen(field, FightBaseVo.ADD_ARMY, ({ data }) => this.join(data));
    this.listen(field, FightBaseVo.DEL_ARMY, ({ data }) => this.leave(data));
    this.listen(field, FightBaseVo.WAIT_COUNT_CHANGE, this.updateWaitCount);
    this.listen(field, FightBaseVo.HURT, ({ data }) => this.showHurt(data.id, data.hp));
    this.initArmy();
  }

  protected override deActive(): void {
    this.clearArmies();
    FlyTextUtil.resetAll();
    this.gFightVo = undefined;
  }

  private initArmy(): void {
    for (const vo of this.gFightVo?.armyList ?? []) this.addArmy(vo);
    // Only after all armies are in, since a clash needs both of its sides.
    for (const row of ROWS) this.updateRowEff(row);
    this.updateWaitCount();
  }

  private clearArmies(): void {
    this.gArmyDic.clear();
    // Those who walk off are no longer in the dictionary.
    for (const layer of this.rowLayers) {
      // Walks over a copy, because discarding a body may change the list of children.
      for (const army of [...layer.children]) if (army instanceof Army) this.discard(army);
    }
    for (const effect of this.gAttEffDic.values()) effect.reset();
    this.gAttEffDic.clear();
  }

  private addArmy(vo: FightArmyVo): Army {
    const army = Army.create(vo);
    this.gArmyDic.set(vo.id, army);
    army.addEventListener(Army.MOVE_CHANGE, this.onMoveChange, this);
    army.addEventListener(Army.DEAD, this.onDead, this);
    // The row must be 1 to 3; there is no layer for another.
    return this.rowLayers[vo.row - 1].addChild(army);
  }

  /**
   * Needs the same methods and the same context as in addArmy. A body can serve another army
   * later, and handlers left on it would then answer for the wrong one.
   */
  private forget(army: Army): void {
    army.removeEventListener(Army.MOVE_CHANGE, this.onMoveChange, this);
    army.removeEventListener(Army.DEAD, this.onDead, this);
  }

  private discard(army: Army): void {
    this.forget(army);
    army.dispose();
  }

  private join(vo: FightArmyVo): void {
    // The queues are read again even if the army is already drawn and the rest is skipped.
    this.updateWaitCount();
    if (this.gArmyDic.has(vo.id)) return;
    const army = this.addArmy(vo);
    this.startEffect(Effect.createEffect(JOIN_EFFECT), army.x, army.y, this.effectLayer).set({
      scaleX: 2,
      scaleY: 1.5,
    });
    army.fadeIn();
    this.updateRowEff(vo.row);
  }

  private leave(id: number): void {
    const army = this.gArmyDic.get(id);
    if (!army) return;
    // Out of the dictionary before the lane is looked at, so that the clash ends when the retreat
    // begins and not when the walk is over.
    this.gArmyDic.delete(id);
    this.forget(army);
    army.backToCity();
    this.updateRowEff(army.vo.row);
  }

  private showHurt(id: number, hp: number): void {
    const army = this.gArmyDic.get(id);
    if (!army) return;
    army.playAttack();
    const { vo } = army;
    // The check is on the body and not on the dictionary, so an army that has begun its retreat in
    // the meantime can still show its number.
    this.startTimeout(HURT_MS, () => {
      // By then the body may serve another army.
      if (army.vo !== vo || !army.parent) return;
      FlyTextUtil.fly(this.effectLayer, { x: army.x, y: army.y - HURT_HEIGHT }, FightHurtType.HP, hp);
    });
  }

  private onMoveChange({ data }: { data: FightArmyVo }): void {
    this.updateRowEff(data.row);
  }

  private onDead({ target }: { target: unknown }): void {
    if (!(target instanceof Army)) return;
    // Kept before the body is discarded, as its lane is still needed afterwards.
    const { vo } = target;
    this.updateWaitCount();
    this.gArmyDic.delete(vo.id);
    this.discard(target);
    this.updateRowEff(vo.row);
  }

  private updateWaitCount(): void {
    for (const { side, row, label } of this.badges) label.text = String(this.gFightVo?.getWaitCount(side, row) ?? 0);
  }

  /** A clash that goes on stays where it was first marked. */
  private updateRowEff(row: number): void {
    // Acts only when a clash begins or ends; if clash and marker agree, nothing is touched.
    const clashing = this.findClash(row);
    const marker = this.gAttEffDic.get(row);
    if (clashing && !marker) {
      // Shifts the marker from the army towards its enemy: for an attacker at x 450 it is placed
      // at 530.
      const x = clashing.x + (clashing.vo.isAttack ? 80 : -80);
      const effect = this.startEffect(Effect.createEffect(CLASH_EFFECT), x, clashing.y - 130, this.effectLayer);
      this.gAttEffDic.set(row, effect);
    } else if (!clashing && marker) {
      marker.reset();
      this.gAttEffDic.delete(row);
    }
  }

  /** The army with the lowest id that stands before an enemy. */
  private findClash(row: number): Army | undefined {
    // Sorted by id, since the dictionary keeps the order of arrival and the choice should not hang
    // on that. Walking and dead armies cannot clash.
    const standing = [...this.gArmyDic.values()]
      .filter(({ vo, isMoving }) => vo.row === row && !vo.isDead && !isMoving)
      .sort((a, b) => a.vo.id - b.vo.id);
    // Attackers look to the next higher cell, defenders to the next lower: an attacker in 4 and a
    // defender in 5 face each other.
    const faces = ({ isAttack, cell }: FightArmyVo, other: FightArmyVo) =>
      other.isAttack !== isAttack && other.cell === cell + (isAttack ? 1 : -1);
    return standing.find((army) => standing.some((other) => faces(army.vo, other.vo)));
  }
}
