/*
 * Paints a skill button and decides nothing: the owning button calls the setters and switches
 * `lock` directly. `configUI` stacks the layers once, later ones on top, so the shade dims icon
 * and ring but not the lock, name or cost. The setters are independent, so a new skill leaves the
 * shade, cost colour and lock as they were until the owner updates them.
 */
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { Box, Shape } from '#engine';
import type { SkillVo } from '#generals/data/skills/SkillVo';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';

const R = 47;
/** Skill icons are square: the ring lies over the corners. */
const ICON_SIZE = 66;
const SHADE = { fill: 0x000000, alpha: 0.7 };
const TOP_DEGREES = -90;
const UNPAID_COLOR = 0xc12533;

/** What a skill button shows. */
export class FightSkillFace extends BaseContainer {
  static readonly R = R;

  costLabel: Label;
  lock: Image;
  private icon: Image;
  private ring: Image;
  private noSkill: Image;
  private shade: Shape;
  private namePlate: Box;
  private nameBg: Image;
  private nameLabel: Label;

  /** Only a skill that is learned has its name shown. */
  setSkill(skill: SkillVo | undefined): void {
    this.icon.source = skill ? UrlManager.getSkillIconUrl(skill.icon) : '';
    this.ring.source = skill ? 'fightUI_json.skill_ring_png' : 'fightUI_json.none_png';
    this.noSkill.visible = !skill;
    this.costLabel.text = skill ? String(skill.costValue) : '';
    this.namePlate.visible = (skill?.hasStudyLv ?? 0) > 0;
    this.nameLabel.text = skill?.name ?? '';
    // Measured after the text is set, so the plate fits this name with 10 pixels to spare on
    // either side.
    this.nameBg.width = this.nameLabel.width + 20;
  }

  setPayable(canPay: boolean): void {
    this.costLabel.textColor = canPay ? ColorUtil.WHITE_NUM : UNPAID_COLOR;
  }

  /** Darkens this share of the disc, which clears clockwise from the top. */
  setShade(share: number): void {
    this.shade.clear();
    // A share of 0.25 leaves the sector from -90 to -180 degrees dark, the quarter that clears
    // last. At 1 a sector would end at the angle where it began, so a full circle is drawn
    // instead; at 0 or less the disc stays clear.
    if (share >= 1) this.shade.circle(R, R, R, SHADE);
    else if (share > 0) this.shade.sector(R, R, R, TOP_DEGREES, TOP_DEGREES - 360 * share, SHADE);
  }

  protected override configUI(): void {
    // Centres the icon: 47 - 33 = 14, so it covers 14 to 80 of the 94 pixels.
    const [size, iconAt] = [2 * R, R - ICON_SIZE / 2];
    this.set({ width: size, height: size, touchable: false });
    this.icon = this.add(new Image(), { x: iconAt, y: iconAt, width: ICON_SIZE, height: ICON_SIZE });
    this.ring = this.add(new Image());
    this.shade = this.add(new Shape(), { inLayout: false });
    this.lock = this.add(new Image('fightUI_json.lock_png'), { x: R - 18, y: R - 22, visible: false });
    this.noSkill = this.add(new Image('fightUI_json.no_skill_png'), { x: R - 30, y: R - 30 });
    this.namePlate = this.add(new Box(), { y: 72, width: size, height: 25 });
    this.nameBg = this.namePlate.add(new Image('bgSkin_json.bg_11_png', [65, 9, 1, 1]), {
      horizontalCenter: 0,
      height: 25,
    });
    this.nameLabel = this.namePlate.add(new Label(), { ...Label.OUTLINED, horizontalCenter: 0, y: 1, size: 22 });
    this.costLabel = this.add(new Label(), { y: -13, width: 92, size: 26, textAlign: 'center' });
    this.costLabel.filters = ColorUtil.BLACK_FILTER;
  }
}
