/*
 * Draws the fight from the shared record and decides nothing itself. reload() clears the field and
 * fills the heads; at MOVE each general gets an army that walks in, and at FIGHT the rows are
 * searched for pairs to set clashing. HURT events then name an army by id, and the map plays the
 * blow on it and its opponent. Armies and clash effects belong to this map, which removes them on
 * reload and on leaving the stage.
 */
import { PreFightBiWuManager } from '#battle/prebattle/kinds/pvp/PreFightBiWuManager';
import { Image } from '#core/lib/Image';
import { Box, type GameEvent } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Effect } from '#ui/effect/Effect';
import { BiWuConst } from '../BiWuConst';
import { BiWuManager } from '../BiWuManager';
import { BiWuArmy } from './BiWuArmy';
import type { BiWuFightArmyVo } from './BiWuFightArmyVo';
import { BiWuFightState } from './BiWuFightState';
import { BiWuFightVo } from './BiWuFightVo';
import { BiWuHeadItem } from './BiWuHeadItem';
import { BiWuPlayerHeadItem } from './BiWuPlayerHeadItem';
import type { RowHeadBase } from './RowHeadBase';

/** The middle of the field, which every stage shows. */
const FIELD = { width: 1280, height: 720 };
/** On all sides, for a larger stage. */
const MARGIN = { x: 160, y: 120 };
/**
 * Shared by heads and armies, so that a general's head stays level with his row. With five rows
 * the column is 5 * 121 = 605 high and ends at 112 + 605 = 717, just inside the field's 720.
 */
const ROW_STEP = 121;
const HEADS = { y: 112, width: 235, height: BiWuConst.ROW * ROW_STEP };
/** Below the first row's upper edge. */
const FEET_Y = 106;
/**
 * For the attackers; the defenders start at 1280 - 330 = 950.
 */
const START_X = 330;
const ENTRY_EFFECT = 70002;
const CLASH_EFFECT = 10028;
/**
 * `x` is how far from the middle an army halts, and also the way from an army to the clash. `y`
 * lifts the clash above the feet.
 */
const CLASH = { x: 90, y: -100 };

const manager = () => BiWuManager.getInstance();
const selection = () => PreFightBiWuManager.getInstance();

/** The battlefield with its five rows, the armies on it, and the generals of both sides down the edges. */
export class BiWuFightMap extends BaseContainer {
  /** Row 1 first, so that lower rows cover higher ones. */
  private rowLayers: Box[];
  /**
   * Added after the row layers, so effects cover the armies of every row.
   */
  private effectLayer: Box;
  private headGroups: Box[];
  private attHeads: BiWuHeadItem[];
  private defHeads: BiWuPlayerHeadItem[];
  private armies: BiWuArmy[];
  /** By row. */
  private clashes: Map<number, Effect>;

  /** Shows the line-up of the record as it is now. */
  reload(): void {
    this.removeArmies();
    this.initHead();
  }

  protected override configUI(): void {
    this.armies = [];
    this.clashes = new Map();
    const field = this.add(new Box(), { ...FIELD, horizontalCenter: 0, verticalCenter: 0 });
    field.add(new Image('biWuField_jpg'), { x: -MARGIN.x, y: -MARGIN.y });
    this.rowLayers = Array.from({ length: BiWuConst.ROW }, () => field.add(new Box(), { touchable: false }));
    this.effectLayer = field.add(new Box(), { touchable: false });
    this.attHeads = Array.from({ length: BiWuConst.ROW }, () => new BiWuHeadItem());
    this.defHeads = Array.from({ length: BiWuConst.ROW }, () => new BiWuPlayerHeadItem());
    this.headGroups = [this.addHeads(this.attHeads), this.addHeads(this.defHeads)];
    // The columns hang on the map's edges and not on the field, so on a wider stage they move
    // outwards while the armies keep their places.
    this.headGroups[0].left = 0;
    this.headGroups[1].right = 0;
  }

  protected override active(): void {
    const { fightVo } = manager();
    this.listen(fightVo, BiWuFightVo.HURT, this.onHurt);
    this.listen(manager(), BiWuManager.UPDATE_FIGHT_STATE, this.onUpdateState);
    this.listen(selection(), PreFightBiWuManager.SELECT_MASTER_FINISH, this.showAttackers);
    this.reload();
  }

  protected override deActive(): void {
    this.removeArmies();
  }

  private addHeads(heads: RowHeadBase[]): Box {
    // Turns the column's top edge into an offset from the middle, so that it follows the centred
    // field at any stage height: with five rows 112 + 302.5 - 360 = 54.5.
    const verticalCenter = HEADS.y + HEADS.height / 2 - FIELD.height / 2;
    const group = this.add(new Box(), {
      width: HEADS.width,
      height: HEADS.height,
      verticalCenter,
      touchEnabled: false,
    });
    const look = { width: HEADS.width, height: HEADS.height, touchable: false };
    group.add(new Image('biWu_json.headsBg_png', [8, 8, 4, 4]), look);
    for (const [index, head] of heads.entries()) group.add(head, { y: ROW_STEP * index + 3 });
    return group;
  }

  private initHead(): void {
    selection().updateDefualMaster();
    const open = selection().maxExpeCount;
    const { defArmyList } = manager().fightVo;
    // With 3 open places, indexes 0 to 2 are free and rows 4 and 5 are locked. The rival's heads
    // get the same limit.
    for (const [index, head] of this.attHeads.entries()) head.isLock = index >= open;
    for (const [index, head] of this.defHeads.entries()) {
      head.isLock = index >= open;
      head.setData(defArmyList[index]);
    }
    this.showAttackers();
  }

  private showAttackers(): void {
    // The list is read from the record at each call, because the record's setData() replaces its
    // arrays.
    for (const [index, head] of this.attHeads.entries()) head.setData(manager().fightVo.attArmyList[index]);
  }

  private onUpdateState(): void {
    const { fightState, fightVo } = manager();
    if (fightState === BiWuFightState.MOVE) {
      for (const army of [...fightVo.attArmyList, ...fightVo.defArmyList]) if (army.masterVo) this.addArmy(army);
    } else if (fightState === BiWuFightState.FIGHT) {
      // onUpdateRowEff() counts armies with `isFight`, which the course sets through engage() on
      // this same event. That has to happen first, or no clash would start here.
      for (let row = 1; row <= BiWuConst.ROW; row++) this.onUpdateRowEff(row);
    }
  }

  /** The army appears at its edge and walks to the middle of its row. */
  private addArmy(vo: BiWuFightArmyVo): void {
    const army = new BiWuArmy(vo);
    const x = vo.isAttack ? START_X : FIELD.width - START_X;
    // The feet of row 1 are at 112 + 0 + 106 = 218, those of row 5 at 112 + 484 + 106 = 702.
    const y = HEADS.y + ROW_STEP * (vo.row - 1) + FEET_Y;
    army.addEventListener(BiWuArmy.MOVE_CHANGE, () => this.onUpdateRowEff(vo.row), this);
    army.addEventListener(BiWuArmy.DEAD, () => this.removeArmy(army), this);
    this.armies.push(army);
    this.rowLayers[vo.row - 1].add(army, { x, y });
    this.startEffect(Effect.createEffect(ENTRY_EFFECT), x, y, this.effectLayer).set({ scaleX: 2, scaleY: 1.5 });
    army.fadeIn();
    // Attackers halt at 640 - 90 = 550, defenders at 640 + 90 = 730. The course waits the same
    // MOVE_TIME before it lets the fight begin.
    army.moveToCenter(FIELD.width / 2 - (vo.isAttack ? CLASH.x : -CLASH.x), BiWuConst.MOVE_TIME);
  }

  /** Blades clash where two armies stand face to face. */
  private onUpdateRowEff(row: number): void {
    const fighting = this.armies.filter(({ vo, isMoving }) => vo.row === row && vo.isFight && !vo.isDead && !isMoving);
    // A clash needs both armies. When one falls or moves, the effect is reset and its entry
    // deleted, so that a later pair could start a new one.
    if (fighting.length < 2) {
      this.clashes.get(row)?.reset();
      this.clashes.delete(row);
    } else if (!this.clashes.has(row)) {
      // Either army will do, as both lead to the same point: 550 + 90 and 730 - 90 are both 640.
      const [{ x, y, vo }] = fighting;
      const clashX = x + (vo.isAttack ? CLASH.x : -CLASH.x);
      this.clashes.set(row, this.startEffect(Effect.createEffect(CLASH_EFFECT), clashX, y + CLASH.y, this.effectLayer));
    }
  }

  /** The other army of the row has dealt the blow. */
  private onHurt({ data: { id, hp } }: GameEvent<{ id: string; hp: number }>): void {
    const hurt = this.armies.find(({ vo }) => vo.id === id);
    // An army may already be gone from the field when its event comes; then there is nothing to
    // play.
    if (!hurt) return;
    hurt.showHurt(hp);
    this.armies.find(({ vo }) => vo.row === hurt.vo.row && vo !== hurt.vo)?.strike();
    // The record lowers the hit points before it emits HURT, so a fallen army already counts as
    // dead here and its row's clash ends with the blow.
    this.onUpdateRowEff(hurt.vo.row);
  }

  private removeArmy(army: BiWuArmy): void {
    this.armies = this.armies.filter((it) => it !== army);
    army.dispose();
  }

  private removeArmies(): void {
    for (const effect of this.clashes.values()) effect.reset();
    this.clashes.clear();
    // splice(0) empties the list before the first dispose(), so no lookup can find an army that is
    // being taken down.
    for (const army of this.armies.splice(0)) army.dispose();
  }
}
