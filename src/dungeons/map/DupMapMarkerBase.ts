import { Image } from '#core/lib/Image';
import { Box, type Point } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Effect } from '#ui/effect/Effect';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import { DupMainManager } from '../main/DupMainManager';
import type { StageState } from '../main/DupVo';
import { DIM_BLUE } from '../stageParts/looks';
import type { DupMapStageBaseVo } from './DupMapStageBaseVo';

const SWORDS = 10028;
const NAME_WIDTH = 130;
const NAME_COLORS = { current: ColorUtil.ORANGE_NUM, passed: ColorUtil.WHITE_NUM, locked: DIM_BLUE };

/** Where the parts lie that every marker has. A chapter's final stage is larger than the others. */
export interface MarkerPlaces {
  name: Point;
  lock: Point;
  swords: Point;
}

/** A stage on a chapter's map: its picture, its name, a lock while it is ahead and swords while it is to be fought. */
export abstract class DupMapMarkerBase<Stage extends DupMapStageBaseVo = DupMapStageBaseVo> extends BaseContainer {
  /** Takes the tap. A subclass draws its picture here. */
  gFace: Box;
  protected gLock: Image;
  protected gStage: Stage | undefined;
  private namePlate: Box;
  private nameLabel: Label;
  private effectGroup: Box;
  private swords: Effect | undefined;
  private swordsPlace: Point | undefined;

  updateInfo(stage: Stage): void {
    this.gStage = stage;
    const state = this.stateOf(stage);
    const places = this.draw(stage, state);
    const look = state === 'current' && !this.isWithinReach(stage) ? 'locked' : state;
    this.namePlate.set(places.name);
    this.nameLabel.set({ text: stage.name, textColor: NAME_COLORS[look] });
    this.gLock.set({ ...places.lock, visible: state === 'locked' });
    this.swordsPlace = look === 'current' ? places.swords : undefined;
    this.playEffect();
  }

  playEffect(): void {
    this.resetEffect();
    const place = this.swordsPlace;
    if (place && this.onStage)
      this.swords = this.startEffect(Effect.createEffect(SWORDS), place.x, place.y, this.effectGroup);
  }

  resetEffect(): void {
    this.swords?.cancel();
    this.swords = undefined;
  }

  /** A `DupConst` kind. */
  protected abstract get dupType(): number;

  /** Draws what is the kind's own. */
  protected abstract draw(stage: Stage, state: StageState): MarkerPlaces;

  protected abstract tapped(stage: Stage, state: StageState): void;

  /** False while something else than the stages before it keeps the player from it. */
  protected isWithinReach(_stage: Stage): boolean {
    return true;
  }

  protected override configUI(): void {
    this.touchEnabled = false;
    const body = this.add(new Box());
    this.gFace = body.add(new Box());
    this.namePlate = body.add(new Box());
    this.namePlate.add(new Image('bgSkin_json.bg_11_png', [65, 9, 1, 1]), { width: NAME_WIDTH, height: 31 });
    this.nameLabel = this.namePlate.add(new Label(), { y: 4, width: NAME_WIDTH, size: 22, textAlign: 'center' });
    this.nameLabel.set(Label.OUTLINED);
    this.gLock = body.add(new Image('dupHeroSkin_json.dupHero_9_png'), { centered: true, touchable: false });
    this.effectGroup = this.add(new Box(), { touchable: false });
    this.onTap(body, () => this.gStage && this.tapped(this.gStage, this.stateOf(this.gStage)));
  }

  protected override active(): void {
    this.playEffect();
  }

  private stateOf({ id }: Stage): StageState {
    return DupMainManager.getInstance().getDupVoByType(this.dupType)?.stateOf(id) ?? 'locked';
  }
}
