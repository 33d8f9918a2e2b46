/*
 * Lays out one pop-up for three outcomes and picks between them when it opens. `configUI` builds
 * both the group for a climb and the group for a pass, and `active` shows the one that fits
 * `selectResult` and fills in the texts and awards. Labels of the hidden group are written too,
 * which does no harm and saves a branch.
 */
import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { TimeUtil } from '#ui/util/TimeUtil';
import type { ImageFront } from '#ui/widgets/ImageFront';
import { Label } from '#ui/widgets/Label';
import { NamedAwardRow } from '../../shared/NamedAwardRow';
import { DupGossipConst } from '../DupGossipConst';
import { DupGossipManager } from '../DupGossipManager';
import { word } from '../gossipTexts';
import { DupGossipBasePanel, MIDDLE } from './DupGossipBasePanel';

const { RESULT_CLIMBED, RESULT_CLIMBED_AGAIN, RESULT_PASSED } = DupGossipConst;
/**
 * The distance from the start of one award to the start of the next, with AWARD_GAP the empty part
 * of it.
 */
const AWARD_STEP = 155;
const AWARD_GAP = 43;
const LINE = { x: MIDDLE - 300, width: 600, size: 24, textAlign: 'center', textColor: ColorUtil.ORANGE_NUM } as const;

/** Tells to which floor the right door has led, or that the maze is passed, and what it gave. */
export class DupGossipWinPanel extends DupGossipBasePanel {
  private riseGroup: Box;
  private floorNumber: ImageFront;
  private passGroup: Box;
  private passTime: Label;
  private doorLine: Label;
  private awards: NamedAwardRow;
  private stamp: Image;

  constructor() {
    super(380);
  }

  protected override configUI(): void {
    super.configUI();
    this.addGround(560, 'dupGossip_json.winTitle_png');
    this.gBgGp.add(new Image('dupGossip_json.getAward_png'), { x: MIDDLE, y: 180, centered: true });
    this.riseGroup = this.gBgGp.add(new Box());
    this.riseGroup.add(new Image('dupGossip_json.upFont_png'), { x: 290, y: 30 });
    this.floorNumber = this.addFloorNumber(this.riseGroup, 37);
    this.passGroup = this.gBgGp.add(new Box());
    this.passGroup.add(new Image('dupGossip_json.passFont_png'), { x: MIDDLE, y: 48, centered: true });
    this.passTime = this.passGroup.add(new Label(), { y: 120, ...LINE });
    // It has no y here because that depends on the outcome; `active` sets it.
    this.doorLine = this.gBgGp.add(new Label(), LINE);
    // The awards go on the panel itself, since the art group takes no touches. The stamp is added
    // after them to lie on top, and lets touches through.
    this.awards = this.add(new NamedAwardRow(AWARD_STEP), { y: 210 });
    this.stamp = this.add(new Image('dupGossip_json.hasGet_png'), { x: 720, y: 200, scale: 1.5, touchable: false });
  }

  protected override active(): void {
    super.active();
    const manager = DupGossipManager.getInstance();
    const { selectResult, oldFloor, selDoorId, passTime, resultAwards } = manager;
    // The door belongs to the floor that was just left, so it is looked up with `oldFloor`, not
    // with the floor reached.
    const door = manager.getDoorName(oldFloor, selDoorId) ?? '';
    this.riseGroup.visible = selectResult === RESULT_CLIMBED || selectResult === RESULT_CLIMBED_AGAIN;
    this.passGroup.visible = selectResult === RESULT_PASSED;
    // The stamp for awards already received shows only on a repeated climb.
    this.stamp.visible = selectResult === RESULT_CLIMBED_AGAIN;
    this.drawNewFloor(this.floorNumber, 691);
    this.passTime.text = word('passTime') + TimeUtil.seconds2Common(passTime);
    this.doorLine.htmlText = word('onFloor', oldFloor) + HtmlUtil.white(word('throughDoor')) + door;
    this.doorLine.y = this.passGroup.visible ? 83 : 95;
    this.awards.setItems(resultAwards);
    // The last award has no gap after it, so one gap is taken off before halving. Three awards are
    // 3 * 155 - 43 = 422 wide and start at 530 - 211 = 319.
    this.awards.x = MIDDLE - (AWARD_STEP * resultAwards.length - AWARD_GAP) / 2;
  }
}
