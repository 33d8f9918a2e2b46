/*
 * Fills the stage with a backdrop, a general's portrait and name on either side, and a progress
 * emblem in the middle. `configUI` builds these parts, `setData` then puts the round's two
 * generals into them, and progress events from the bus move the emblem.
 */
import { EventName } from '#core/app/EventName';
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import type { M_BATTLE_ROUND_START } from '#protocol';
import { Backdrop } from '#ui/base/Backdrop';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Label } from '#ui/widgets/Label';
import { FightManager } from '../FightManager';
import { VSLoading } from '../screens/VSLoading';

const PORTRAIT = { width: 308, height: 480 };
/** From the middle of the stage to that of a portrait. */
const SPREAD = 360;

interface Side {
  readonly portrait: Image;
  readonly name: Label;
}

/** Covers the stage while a round's pictures load: both generals, and between them the emblem that fills. */
export class FightLoadingView extends BaseContainer {
  private attacker: Side;
  private defender: Side;
  private emblem: VSLoading;

  /**
   * Needs the sides that `configUI` has built: before that there is no portrait or label to fill.
   */
  setData({ attack, defense }: M_BATTLE_ROUND_START): void {
    showGeneral(this.attacker, attack.tid);
    showGeneral(this.defender, defense.tid);
  }

  protected override configUI(): void {
    this.set({ percentWidth: 100, percentHeight: 100 });
    this.add(new Backdrop(1));
    this.add(new Image('fightScene_json.loading_bg_png'), { percentWidth: 100, percentHeight: 100 });
    // With centres 360 pixels either way and portraits 308 wide, the inner edges lie 206 from the
    // middle, which leaves 412 pixels for the emblem.
    this.attacker = this.addSide(-SPREAD);
    this.defender = this.addSide(SPREAD);
    this.emblem = this.add(new VSLoading(), { horizontalCenter: 0, verticalCenter: 0 });
  }

  protected override active(): void {
    this.listenBus(EventName.FIGHT_LOAD_PROGRESS, ({ data }) => this.emblem.setP(data));
  }

  private addSide(horizontalCenter: number): Side {
    const side = this.add(new Box(), { ...PORTRAIT, horizontalCenter, verticalCenter: -32 });
    // Added before the portrait, so that it is drawn behind it and shows only as a border of about
    // 20 pixels.
    const frame = new Image('bgSkin_json.bg_panel_2_png', [30, 30, 10, 10]);
    side.add(frame, { left: -20, right: -20, top: -19, bottom: -19 });
    const portrait = side.add(new Image(), PORTRAIT);
    const plate = side.add(new Box(), { width: 340, height: 60, horizontalCenter: 0, y: PORTRAIT.height + 24 });
    plate.add(new Image('fightScene_json.loading_name_png'));
    return { portrait, name: plate.add(new Label(), { size: 30, horizontalCenter: 0, verticalCenter: 0 }) };
  }
}

/**
 * Writes both fields even for a tid without a config, so that the general of an earlier round does
 * not stay on show.
 */
function showGeneral({ portrait, name }: Side, tid: number): void {
  const general = FightManager.configDataProxy.getMasterConfigVo(tid);
  portrait.source = general ? UrlManager.getMasterBodyUrl(general.pic) : '';
  name.htmlText = general?.colorName ?? '';
}
