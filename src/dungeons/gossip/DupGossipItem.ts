/*
 * Draws one door of the ring and decides what a tap on it does. Its shade is both picture and
 * lock: the update derives it from the run in the manager, and the highlight and the tap then go
 * by it alone. A door therefore reacts to a change of the run only once it has been updated.
 */
import { Image } from '#core/lib/Image';
import { Box, captured, GameTouch, stage } from '#engine';
import { PrepFightBattleConst } from '#protocol';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Message } from '#ui/base/Message';
import { openSelection } from '../stageParts/controls';
import { DupGossipConst } from './DupGossipConst';
import { DupGossipManager } from './DupGossipManager';
import { word } from './gossipTexts';

/** The upper left corners of the doors' pictures on the screen, clockwise from the top. */
const POS = [
  [518, 111],
  [658, 130],
  [710, 275],
  [659, 414],
  [519, 467],
  [374, 415],
  [354, 275],
  [373, 130],
] as const;
const DEGREES_PER_DOOR = 45;
const MARKER_DISTANCE = 166;

/** One door of the ring. Its origin is the ring's centre. */
export class DupGossipItem extends BaseContainer {
  static readonly CENTRE = { x: 620, y: 380 };

  readonly picture: Image;
  readonly highlight: Image;
  /** Over a door that takes no tap. */
  readonly shade: Image;
  /** On a door that was tried. */
  readonly marker: Image;

  /** @param doorId From 1. */
  constructor(private readonly doorId: number) {
    super();
    const { CENTRE } = DupGossipItem;
    const [x, y] = POS[doorId - 1];
    const rotation = DEGREES_PER_DOOR * (doorId - 1);
    const radians = (rotation * Math.PI) / 180;
    this.touchEnabled = false;
    // The corners are screen positions, so the centre is taken off: door 1 at 518, 111 lands at
    // -102, -269.
    const place = { x: x - CENTRE.x, y: y - CENTRE.y, pixelHitTest: true };
    this.picture = this.add(new Image(`dupGossip_json.door_${doorId}_png`), place);
    const wedge = this.add(new Box(), { anchorOffsetX: 103, anchorOffsetY: 266, rotation, touchable: false });
    this.highlight = wedge.add(new Image('dupGossip_json.select_png'), { visible: false });
    this.shade = wedge.add(new Image('dupGossip_json.mask_png'), { visible: false });
    // Set on a circle around the centre, with 0 degrees at the top and y pointing down, hence the
    // minus. Door 1 gets 0, -166 and door 3, at 90 degrees, gets 166, 0.
    this.marker = this.add(new Image('dupGossip_json.hasSel_png'), {
      x: MARKER_DISTANCE * Math.sin(radians),
      y: -MARKER_DISTANCE * Math.cos(radians),
      anchorOffsetX: 55,
      anchorOffsetY: 43,
      visible: false,
      touchable: false,
    });
    this.onTap(this.picture, this.choose);
  }

  updateData(): void {
    const manager = DupGossipManager.getInstance();
    const { isPass, floorState } = manager;
    const isOpen = manager.getDoorIsOpen(this.doorId);
    const isTried = manager.getDoorHasSel(this.doorId);
    const isHeld = floorState > 0;
    // After a lost battle only that door stays free: a state of 3 shades all but door 3, even
    // though it was tried. Otherwise a door must be open and untried. Once the run has passed, all
    // are shaded.
    this.shade.visible = isPass || (isHeld ? floorState !== this.doorId : !isOpen || isTried);
    this.marker.visible = !isPass && !isHeld && isOpen && isTried;
    if (this.shade.visible || isHeld) this.release();
  }

  protected override active(): void {
    this.listen(this.picture, GameTouch.BEGIN, () => {
      this.highlight.visible = !this.shade.visible;
    });
    for (const end of [GameTouch.END, GameTouch.RELEASE_OUTSIDE]) this.listen(this.picture, end, this.release);
    // Heard on the stage, since a finger that has slid off the picture no longer moves over it and
    // the highlight would stay.
    this.listen(stage, captured(GameTouch.MOVE), ({ target }) => {
      if (target !== this.picture) this.release();
    });
  }

  protected override deActive(): void {
    this.release();
  }

  private release(): void {
    this.highlight.visible = false;
  }

  private choose(): void {
    if (this.shade.visible) return;
    const manager = DupGossipManager.getInstance();
    // A held floor comes first: the one door without a shade is then the lost one, and tapping it
    // asks to leave it instead of fighting.
    if (manager.floorState > 0) manager.emit(DupGossipManager.REQ_FAIL_SEL_DOOR);
    else if (manager.startTime === DupGossipConst.CLOSED) Message.show(word('doorsClosed'));
    else openSelection(PrepFightBattleConst.BATTLE_TYPE_DUP_GOSSIP, this.doorId);
  }
}
