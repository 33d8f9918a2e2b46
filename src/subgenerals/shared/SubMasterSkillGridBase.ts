import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { Box, GameTouch } from '#engine';
import { SubMasterSkillTips } from '#items/shared/SubMasterSkillTips';
import { AlignType } from '#ui/base/AlignType';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import { SubMasterSkillManager } from '../growth/SubMasterSkillManager';
import type { SubMasterConfigVo } from '../roster/SubMasterConfigVo';
import { word } from '../subTexts';

const CENTRED = { horizontalCenter: 0 };
const CLOSED_COLOR = 0x8799b4;
/** The line up to the skill before, by the place in the tree; the last serves all further places. */
const LINES = [
  { source: '' },
  { source: 'subMaster_json.line2_png', x: 44, y: -65, scaleX: 1 },
  { source: 'subMaster_json.line2_png', x: 48, y: -65, scaleX: -1 },
  { source: 'subMaster_json.line_png', x: 45, y: -107, scaleX: 1 },
];

/** One skill in a sub-general's tree, with the line that leads to it. Add the last first: lines pass under cells. */
export abstract class SubMasterSkillGridBase extends Box {
  private readonly line = this.add(new Image(), { touchable: false, inLayout: false });
  private readonly column = this.add(new Box(), { width: 93, height: 130 });
  private readonly icon: Image;
  private readonly lock: Image;
  private readonly levelGround: Image;
  private readonly levelLabel: Label;
  private readonly nameLabel: Label;
  private shown: [skillId: number, subGeneral: SubMasterConfigVo] | undefined;

  constructor() {
    super();
    const { column } = this;
    column.add(new Image('subMaster_json.skillGridBg_png'), CENTRED);
    this.icon = column.add(new Image(), { ...CENTRED, y: 7, width: 79, height: 79 });
    this.lock = column.add(new Image('subMaster_json.skillLock_png'), { ...CENTRED, y: -2 });
    this.levelGround = column.add(new Image('bgSkin_json.bg_caption_png'), { ...CENTRED, y: 82 });
    this.levelGround.set({ width: 106, height: 21 });
    column.add(new Image('subMaster_json.skillNameBg_png'), { ...CENTRED, y: 102 });
    this.levelLabel = column.add(new Label(), { ...CENTRED, y: 82, size: 20, stroke: 2 });
    this.nameLabel = column.add(new Label(), { ...CENTRED, y: 106, size: 20 });
    column.addEventListener(GameTouch.TAP, () => this.shown && this.onSkillTap(...this.shown));
  }

  /** `connector` is the kind of the line; the skill's place in the tree gives the right one. */
  setData(skillId: number, subGeneral: SubMasterConfigVo, isOpen: boolean, connector: number): void {
    const skill = SubMasterSkillManager.getInstance().getSkillBaseVo(skillId);
    if (!skill) return;
    const level = subGeneral.getSkillLvById(skillId);
    this.shown = [skillId, subGeneral];
    this.icon.source = UrlManager.getSubMasterSkillIconUrl(skill.icon);
    this.lock.visible = !isOpen;
    this.levelGround.visible = this.levelLabel.visible = isOpen;
    this.levelLabel.text = level > 0 ? `Lv.${level}` : word('notLearned');
    this.levelLabel.textColor = level > 0 ? ColorUtil.GREEN_NUM : ColorUtil.RED_NUM;
    this.nameLabel.set({ text: skill.name, textColor: isOpen ? ColorUtil.ORANGE_NUM : CLOSED_COLOR });
    this.line.set({ ...LINES[Math.min(connector, LINES.length - 1)], filters: isOpen ? [] : [ColorUtil.GRAY_FILTER] });
  }

  /** The first skill stands alone on top, the others in two branches below it. */
  moveToPlace(place: number): void {
    if (place === 0) this.move(170, 2);
    else this.move(68 + ((place - 1) % 2) * 204, 167 + 160 * Math.floor((place - 1) / 2));
  }

  protected abstract onSkillTap(skillId: number, subGeneral: SubMasterConfigVo): void;

  protected explain(skillId: number, subGeneral: SubMasterConfigVo): void {
    const { x, y } = this.localToStage(46, 10);
    SubMasterSkillTips.show(skillId, subGeneral, x, y, AlignType.Bottom);
  }
}
