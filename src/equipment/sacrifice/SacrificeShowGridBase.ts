import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import { StarCount } from '#generals/shared/StarCount';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { StringUtil } from '#ui/util/StringUtil';
import { CellPools } from '#ui/widgets/cell/CellPools';
import { Label } from '#ui/widgets/Label';
import type { Requirement } from './SacrificeCostVo';
import type { SacrificeManagerBase } from './SacrificeManagerBase';

const SIDE = 84;
const NAME_SIZE = 18;

/** How a requirement reads. */
export interface RequirementLook {
  star: number;
  name: string;
  /** The quality whose colour the name has. */
  color: number;
}

/** The pooled cell of one requirement: what it asks for, and how much of that is chosen. */
export abstract class SacrificeShowGridBase<Need extends Requirement = Requirement> extends BaseContainer {
  /** 112 x 112 before it is scaled; a subclass adds its own heads here. */
  protected face: Box;
  private generic: Box;
  private stars: StarCount;
  private countLabel: Label;
  private nameLabel: Label;
  private need: Need;

  protected abstract get manager(): SacrificeManagerBase<{ id: number }, Need>;

  static getGrid<Grid>(this: new () => Grid): Grid {
    // biome-ignore lint/complexity/noThisInStatic: each subclass has a pool of its own
    return CellPools.of(this).take();
  }

  setData(need: Need): void {
    this.need = need;
    this.generic.removeChildren();
    const { star, name, color } = this.draw(need);
    this.stars.count = star;
    this.nameLabel.htmlText = StringUtil.getPropsName(HtmlUtil.quality(name, color), NAME_SIZE);
    this.updateBubble();
  }

  updateBubble(): void {
    const { manager, need } = this;
    const chosen = manager.getSelectCount(need.index);
    this.countLabel.htmlText = HtmlUtil.condition(`${chosen}/${need.count}`, chosen >= need.count);
    ThingTipManager.setTipIcon(this, chosen < need.count && manager.canSelFlag(need), 62, -6);
  }

  override dispose(): void {
    this.removeFromParent();
    ThingTipManager.setTipIcon(this, false);
    CellPools.release(this);
  }

  protected override configUI(): void {
    this.set({ width: SIDE, height: SIDE, touchChildren: false });
    this.face = this.add(new Box(), { scale: 0.75 });
    this.generic = this.face.add(new Box());
    this.stars = this.add(new StarCount(), { x: -2, y: -2, scale: 0.8 });
    this.countLabel = this.add(new Label(), { ...Label.OUTLINED, y: 57, width: 75, size: 18, textAlign: 'right' });
    this.nameLabel = this.add(new Label(), { x: -33, y: 83, width: 150, size: NAME_SIZE, textAlign: 'center' });
    this.nameLabel.touchable = false;
    this.onTap(this, () => this.openMaterial(this.need));
  }

  /** For `draw`: a picture that stands for anything of a kind, on the ground of a quality if one is given. */
  protected drawGeneric(picture: string, color = 0): void {
    const middle = { centered: true, x: 56, y: 56 };
    this.generic.add(new Image('itemSkin_json.item_box_1_png'), middle);
    this.generic.add(new Image(`itemSkin_json.item_bg_${color > 0 ? `color_${color}` : 1}_jpg`), middle);
    this.generic.add(new Image(picture), middle);
    if (color > 0) this.generic.add(new Image(`itemSkin_json.item_box_color_${color}_png`), middle);
  }

  /** Draws the face. */
  protected abstract draw(need: Need): RequirementLook;

  /** Raises the event that opens the material panel. */
  protected abstract openMaterial(need: Need): void;
}
