import { LivethingVo } from '#battle/field/LivethingVo';
import { DirState } from '#battle/shared/DirState';
import { MasterLivething } from '#battle/shared/MasterLivething';
import { PoseState } from '#battle/shared/PoseState';
import { SoldierLivething } from '#battle/shared/SoldierLivething';
import { Pool } from '#core/lib/Pool';
import { singleton } from '#core/lib/singleton';
import { Box, eventType, stopTweens, type Tween } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import { TroopManager } from '#generals/data/troops/TroopManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import { CountryWarConst } from '../../country/CountryWarConst';
import { ArmyTags } from './ArmyTags';
import { FightArmyVo } from './FightArmyVo';

const { MAX_COL, convert2TilePos } = CountryWarConst;
/** Outside the lane, at the defenders' end. */
const LAST_CELL = MAX_COL + 1;

const WALK_MS = 2000;
const FADE_MS = 1000;
/** The fallen lie for so long before they fade. */
const FALL_MS = 700;

const SOLDIERS = 9;
const TROOP = 1;
/** Stands for a leader that the table lacks. */
const UNKNOWN_LEADER = 1075;
const LEADER_X = 130;
/** The block stands this far behind its cell's middle, so that the leader has room. */
const BLOCK_SHIFT = 35;

/** By lane, from the farthest: nearer armies are larger. */
const LOOKS = [
  { figures: 0.56, name: 0.8, tagsY: -78 },
  { figures: 0.63, name: 0.9, tagsY: -80 },
  { figures: 0.7, name: 1, tagsY: -91 },
];

class IdleArmies extends Pool<Army> {
  constructor() {
    super(() => new Army());
  }
}

/** An army on a lane: its leader before nine soldiers. It moves while it is on the stage, and `dispose` pools it. */
export class Army extends BaseContainer {
  /** A walk has begun or ended; carries the army's record. */
  static readonly MOVE_CHANGE = eventType<FightArmyVo>('MOVE_CHANGE');
  /** It has fallen and faded. */
  static readonly DEAD = eventType('DEAD');

  vo: FightArmyVo;
  /** It walks between two cells. */
  isMoving: boolean;
  private isLeaving: boolean;
  private figures: Box;
  private bodies: (MasterLivething | SoldierLivething)[];
  private tags: ArmyTags;
  private walk: Tween | undefined;

  static get CACHE(): Pool<Army> {
    return singleton(IdleArmies);
  }

  /** One at the end of a lane comes in from outside. */
  static create(vo: FightArmyVo): Army {
    const army = Army.CACHE.take();
    army.create(vo);
    return army;
  }

  playAttack(): void {
    if (this.vo.isDead) return;
    for (const body of this.bodies) body.doAttack();
  }

  fadeIn(): void {
    this.figures.alpha = 0;
    this.startTween(this.figures).to({ alpha: 1 }, FADE_MS);
  }

  /** It has left the battle alive: it walks off the lane, fades and returns to the pool by itself. */
  backToCity(): void {
    this.isLeaving = true;
    this.turn(DirState.RIGHT);
    this.moveToCell(LAST_CELL);
  }

  override dispose(): void {
    this.removeFromParent();
    for (const body of this.bodies.splice(0)) body.reset();
    this.figures.alpha = 1;
    this.isMoving = this.isLeaving = false;
    this.walk = undefined;
    Army.CACHE.release(this);
  }

  protected override configUI(): void {
    this.touchable = this.isMoving = this.isLeaving = false;
    this.bodies = [];
    this.figures = this.add(new Box());
    this.tags = this.add(new ArmyTags());
  }

  protected override active(): void {
    const { vo } = this;
    this.listen(vo, FightArmyVo.CELL_CHANGE, ({ data: left }) => {
      this.turn(left < vo.cell ? DirState.RIGHT : DirState.LEFT);
      this.isLeaving = false;
      this.moveToCell(vo.cell);
    });
    this.listen(vo, FightArmyVo.HP_CHANGE, this.updateHp);
    this.startFrameTimer(1, () => {
      for (const body of this.bodies) body.step();
    });
    if (vo.isDead) this.fall();
    else if (vo.cell !== startCellOf(vo)) this.moveToCell(vo.cell);
  }

  private create(vo: FightArmyVo): void {
    this.vo = vo;
    const look = LOOKS[vo.row - 1] ?? LOOKS[0];
    this.buildFigures();
    this.figures.set({ scale: look.figures, x: vo.isAttack ? -BLOCK_SHIFT : BLOCK_SHIFT });
    this.tags.y = look.tagsY;
    this.tags.show(vo, look.name);
    const { x, y } = convert2TilePos(vo.row, startCellOf(vo));
    this.move(x, y);
  }

  private buildFigures(): void {
    const { isAttack, masterList } = this.vo;
    const record = () => Object.assign(new LivethingVo(), { isAttacker: isAttack });
    const troop = TroopManager.getInstance().getTroopConfigVo(TROOP);
    for (let index = 0; troop && index < SOLDIERS; index++) {
      const [column, rank] = [index % 3, Math.floor(index / 3)];
      const vo = record();
      vo.setSoldierBaseData(troop);
      this.addBody(SoldierLivething.create(vo, false, true), 35 * (column - 1) - 5 * rank, 27 * (rank - 1));
    }
    const masters = MasterManager.getInstance();
    const leader = masters.getMasterConfigVo(masterList[0]) ?? masters.getMasterConfigVo(UNKNOWN_LEADER);
    if (!leader) return;
    const vo = record();
    vo.setMasterBaseData(leader);
    this.addBody(MasterLivething.create(vo, false, true), isAttack ? LEADER_X : -LEADER_X, 0);
  }

  private addBody(body: MasterLivething | SoldierLivething, x: number, y: number): void {
    this.bodies.push(this.figures.addChild(body));
    body.move(x, y);
  }

  private turn(dir: DirState): void {
    for (const body of this.bodies) body.dir = dir;
  }

  private takePose(pose: PoseState): void {
    for (const body of this.bodies) body.poseState = pose;
  }

  /** In the same time whatever the distance. */
  private moveToCell(cell: number): void {
    this.walk?.cancel();
    this.takePose(PoseState.MOVE);
    this.isMoving = true;
    const { x } = convert2TilePos(this.vo.row, cell);
    this.walk = this.startTween<Army>(this).to({ x }, WALK_MS).call(this.moveComplete, this);
    this.emit(Army.MOVE_CHANGE, this.vo);
  }

  private moveComplete(): void {
    this.isMoving = false;
    this.takePose(PoseState.STAND);
    this.emit(Army.MOVE_CHANGE, this.vo);
    if (this.isLeaving) this.fadeOut();
  }

  private updateHp(): void {
    this.tags.updateHp(this.vo);
    if (this.vo.isDead) this.fall();
  }

  private fall(): void {
    this.walk?.cancel();
    this.isMoving = false;
    this.takePose(PoseState.DEAD);
    this.startTimeout(FALL_MS, this.fadeOut);
  }

  private fadeOut(): void {
    stopTweens(this.figures);
    this.startTween(this.figures).to({ alpha: 0 }, FADE_MS).call(this.vanish, this);
  }

  private vanish(): void {
    if (this.isLeaving) this.dispose();
    else this.emit(Army.DEAD);
  }
}

function startCellOf({ cell }: FightArmyVo): number {
  if (cell === 1) return 0;
  return cell === MAX_COL ? LAST_CELL : cell;
}
