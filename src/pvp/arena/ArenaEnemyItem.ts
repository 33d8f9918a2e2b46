/*
 * Shows one opponent as a card that is built once and refilled whenever its data changes. Every
 * refill drops the selection and sets all five team slots, so nothing of the former opponent
 * stays. A press darkens the card and puts listeners on the stage; the list of those listeners is
 * what the release, a new press and the deactivation use to undo it.
 */
import { Image } from '#core/lib/Image';
import { SlidingCellBase } from '#economy/SlidingCellBase';
import { Box, ColorFilter, captured, GameTouch, type Listener, stage } from '#engine';
import type { MasterVo } from '#generals/data/MasterVo';
import { MasterHeadGrid } from '#generals/shared/MasterHeadGrid';
import { ImageFront } from '#ui/widgets/ImageFront';
import { Label } from '#ui/widgets/Label';
import { RoleHead } from '#ui/widgets/RoleHead';
import { stretched } from '#ui/widgets/stretched';
import type { ArenaEnemyVo } from './ArenaEnemyVo';

const SLOTS = 5;
const SLOT_STEP = 85;
/**
 * Scales red, green and blue by 0.8 and leaves alpha alone: a channel of 200 becomes 160.
 */
const DARK = new ColorFilter([0.8, 0, 0, 0, 0, 0, 0.8, 0, 0, 0, 0, 0, 0.8, 0, 0, 0, 0, 0, 1, 0]);

/** A place in an opponent's team. */
interface Slot {
  head: MasterHeadGrid;
  emptyBox: Image;
}

/** An opponent on offer: head, name, rank and defence team. It shows the press; the panel hears the tap. */
export class ArenaEnemyItem extends SlidingCellBase<ArenaEnemyVo> {
  private head: RoleHead;
  private nameLabel: Label;
  private rank: ImageFront;
  private slots: Slot[];
  private frame: Image;
  private releases: Listener[];

  /**
   * The frame is made in configUI, so this must not be set earlier.
   */
  set select(value: boolean) {
    this.frame.visible = value;
  }

  protected override configUI(): void {
    super.configUI();
    const content = this.gContent;
    this.set({ width: 745, height: 124, touchChildren: false });
    // Must be an array before the first press or deactivation, since brighten splices it.
    this.releases = [];
    content.add(stretched('card'), { width: 745, height: 124 });
    this.head = content.add(new RoleHead(), { x: 14, y: 12 });
    content.add(new Image('bgSkin_json.bg_11_png'), { x: 122, y: 16, width: 176, height: 34 });
    this.nameLabel = content.add(new Label(), { x: 122, y: 22, width: 176, size: 22, textAlign: 'center' });
    const rankRow = content.add(new Box(), { x: 130, y: 66, scale: 0.8 });
    rankRow.add(new Image('arenaSkin_json.arena_rank_png'));
    this.rank = rankRow.add(new ImageFront('', 'front_vip', -40), { x: 74, y: 4 });
    const team = content.add(new Box(), { x: 306, y: 8 });
    team.add(new Image('arenaSkin_json.arena_5_png'), { width: 430, height: 18 });
    this.slots = Array.from({ length: SLOTS }, (_, index) => addSlot(team, SLOT_STEP * index));
    const frame = stretched('selection');
    this.frame = content.add(frame, { x: -4, y: -4, width: 753, height: 132, visible: false });
    this.addEventListener(GameTouch.BEGIN, this.darken, this);
  }

  protected override dataChanged(): void {
    const { playerName, playerAvatarId, palyerHeadFrame, rank, defMaster } = this.data;
    this.select = false;
    this.head.headId = playerAvatarId;
    this.head.setFrame(palyerHeadFrame);
    this.nameLabel.text = playerName;
    this.rank.setText(rank);
    // A team of three gives undefined for the last two slots, which are then drawn empty; generals
    // past the fifth are not shown.
    for (const [index, slot] of this.slots.entries()) fillSlot(slot, defMaster.at(index));
  }

  protected override deActive(): void {
    super.deActive();
    // A card taken away while pressed would otherwise stay dark and leave its listeners on the
    // stage.
    this.brighten();
  }

  /** Until the finger lifts, wherever that is. */
  private darken(): void {
    // A second press without a release in between would otherwise overwrite the list and lose the
    // listeners still attached.
    this.brighten();
    this.addFilter(DARK);
    this.releases = [GameTouch.END, GameTouch.CANCEL, GameTouch.RELEASE_OUTSIDE].map((type) =>
      stage.addEventListener(captured(type), this.brighten, this),
    );
  }

  private brighten(): void {
    // Emptying the list as it is read makes a repeated call harmless; whichever of the three
    // events comes first cancels the other two as well.
    for (const listener of this.releases.splice(0)) listener.cancel();
    this.removeFilter(DARK);
  }
}

function addSlot(team: Box, x: number): Slot {
  const emptyBox = team.add(new Image('itemSkin_json.item_box_1_png'), { x: x + 2, y: 24, scale: 0.75 });
  return { emptyBox, head: team.add(new MasterHeadGrid(), { x, y: 22, scale: 0.8 }) };
}

function fillSlot({ head, emptyBox }: Slot, general: MasterVo | undefined): void {
  emptyBox.visible = !general;
  head.visible = general !== undefined;
  // Comes before the early return, so that a slot which becomes empty is reset too.
  head.reset();
  if (!general) return;
  head.showLvlAndStar(general);
  head.showColorLvl(general);
}
