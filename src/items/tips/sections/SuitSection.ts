/*
 * Shows the suit that a piece of equipment belongs to. The item's id leads to its suit, and the
 * wearer's equipment is matched against the suit's pieces. The resulting count colours the
 * heading, marks the worn pieces and decides whether the two-piece and four-piece bonuses are in
 * force. An item without a suit hides the section.
 */
import { Box } from '#engine';
import type { EquipSuitBaseVo } from '#equipment/forge/EquipSuitBaseVo';
import { EquipSuitManager } from '#equipment/forge/EquipSuitManager';
import { RoleEquipManager } from '#equipment/forge/RoleEquipManager';
import { OtherPlayerManager } from '#generals/data/OtherPlayerManager';
import { SkillManager } from '#generals/data/skills/SkillManager';
import { SubRoleEquipManager } from '#subgenerals/equipment/SubRoleEquipManager';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import { PropsManager } from '../../PropsManager';
import type { PropsVo } from '../../PropsVo';
import { word } from '../cardTexts';
import { LabelGrid } from './LabelGrid';
import { type SectionStyle, VALUE_COLOR } from './SectionStyle';
import { TipSection } from './TipSection';
import { bonusLines, withoutMarkup } from './tipTexts';

/** What a number of pieces gives. */
class BonusLine extends Box {
  private readonly caption: Label;
  private readonly bonus: Label;

  constructor(private readonly style: SectionStyle) {
    super();
    // The bonus wraps within what is left beside the caption: on the card 394 - 8 - 96 = 290.
    const { width, inset, textSize: size, suitTextX: x } = style;
    this.caption = this.add(new Label(), { size });
    this.bonus = this.add(new Label(), { x, size, width: width - inset - x, lineSpacing: 8, wordWrap: true });
  }

  show(caption: string, lines: readonly string[], isActive: boolean): void {
    const color = isActive ? VALUE_COLOR : this.style.inactiveColor;
    this.caption.htmlText = HtmlUtil.color(caption, color);
    this.bonus.htmlText = HtmlUtil.color(lines.join('\n'), color);
  }
}

/** The suit of a piece of equipment: which pieces its wearer has on, and what two and four of them give. */
export class SuitSection extends TipSection<PropsVo> {
  /**
   * These fields can read `style` because the base constructor has set it before they are
   * initialised.
   */
  private readonly pieces = new LabelGrid(this.style.textSize, 125, 33);
  private readonly twoPieces = new BonusLine(this.style);
  private readonly fourPieces = new BonusLine(this.style);

  constructor(style: SectionStyle) {
    super(style);
    // No title goes to the base class, which therefore takes the heading out of the layout. It is
    // put back here, as `fill` writes the suit's name into it.
    this.heading.inLayout = true;
    this.body.add(new Box()).add(this.pieces, { x: style.suitPiecesX });
    this.body.add(this.twoPieces);
    this.body.add(this.fourPieces);
  }

  protected override fill(item: PropsVo): boolean {
    const suits = EquipSuitManager.getInstance();
    // An item without an equipment row is looked up as suit 0; if that finds no suit, the section
    // is left out.
    const suit = suits.getEquipSuitBaseVoByTid(suits.getEquipBaseVoByTid(item.tid)?.suitId ?? 0);
    if (!suit) return false;
    const { name, equipList, suitList2 } = suit;
    const worn = wornWith(item)
      .map(({ tid }) => tid)
      .filter((tid) => equipList.includes(tid));
    // The count is measured against the first bonus: two pieces if the suit has a two-piece bonus,
    // otherwise the full set. With three of four worn and such a bonus, 3 is compared with 2 while
    // the text reads 3/4.
    const countColor = ColorUtil.getConditionColorStr(worn.length, suitList2.length > 0 ? 2 : equipList.length);
    this.heading.htmlText = name + HtmlUtil.color(`（${worn.length}/${equipList.length}）`, countColor);
    this.pieces.showTexts(equipList.flatMap((tid) => this.pieceName(tid, worn.includes(tid))));
    this.twoPieces.show(word('twoPieces'), bonusLines(suitList2), worn.length >= 2);
    this.showFourPieces(suit, worn.length >= 4);
    return true;
  }

  /**
   * Gives an array so that `flatMap` drops a piece without a configuration. Such a piece still
   * counts in the heading's total.
   */
  private pieceName(tid: number, isWorn: boolean): string[] {
    const piece = PropsManager.getInstance().getPropConfigData(tid);
    return piece ? [HtmlUtil.color(piece.name, isWorn ? ColorUtil.GREEN_STR : this.style.inactiveColor)] : [];
  }

  private showFourPieces({ suitList4, skillList }: EquipSuitBaseVo, isActive: boolean): void {
    const skills = skillList.map((id) => SkillManager.getInstance().getSkillDes(id)).filter(Boolean);
    // Skill texts in force lose their own markup, so that the value colour covers them as a whole.
    const lines = [...bonusLines(suitList4), ...(isActive ? skills.map(withoutMarkup) : skills)];
    // A suit with neither four-piece attributes nor skill texts leaves no empty row.
    this.fourPieces.visible = this.fourPieces.inLayout = lines.length > 0;
    this.fourPieces.show(word('fourPieces'), lines, isActive);
  }
}

/** All that the item's wearer has on. */
function wornWith({ generalId, isMaster, isMySelf }: PropsVo): readonly PropsVo[] {
  // Without a wearer nothing counts as worn, so the heading shows 0 and both bonuses are grey.
  if (generalId <= 0) return [];
  if (isMySelf) return (isMaster ? RoleEquipManager : SubRoleEquipManager).getInstance().getEquipByRoleId(generalId);
  const others = OtherPlayerManager.getInstance();
  return (isMaster ? others.getMasterVoById(generalId) : others.getSubMasterVoById(generalId))?.equipList ?? [];
}
