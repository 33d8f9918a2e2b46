import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { Box, GameTouch } from '#engine';
import type { SubMasterSkillCfgVo } from '#subgenerals/growth/SubMasterSkillCfgVo';
import type { SubMasterConfigVo } from '#subgenerals/roster/SubMasterConfigVo';
import { AlignType } from '#ui/base/AlignType';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import { SubMasterSkillTips } from '../../shared/SubMasterSkillTips';
import { word } from '../cardTexts';
import { NAME_COLOR } from '../sections/SectionStyle';

const CENTRED = { horizontalCenter: 0 };
/** The line up to the skill before, by the place in the tree; the last serves all further places. */
const LINES = [
  { source: '' },
  { source: 'subMaster_json.line2_png', x: 44, y: -65, scaleX: 1 },
  { source: 'subMaster_json.line2_png', x: 48, y: -65, scaleX: -1 },
  { source: 'subMaster_json.line_png', x: 45, y: -107, scaleX: 1 },
];

/** One skill in the tree of a sub-general's card; a tap explains it. */
export class SubMasterTipsSkillGrid extends Box {
  private readonly line = this.add(new Image(), { touchable: false, inLayout: false });
  private readonly column = this.add(new Box(), { width: 93, height: 130 });
  private readonly icon: Image;
  private readonly lock: Image;
  private readonly levelGround: Image;
  private readonly levelLabel: Label;
  private readonly nameLabel: Label;
  private shown: { skillId: number; subGeneral: SubMasterConfigVo } | undefined;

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
    column.addEventListener(GameTouch.TAP, this.explain, this);
  }

  setData(skill: SubMasterSkillCfgVo, subGeneral: SubMasterConfigVo, place: number): void {
    const level = subGeneral.getSkillLvById(skill.tid);
    const isOpen = subGeneral.getSkillLvById(skill.preTid) >= skill.preLv;
    this.shown = { skillId: skill.tid, subGeneral };
    this.icon.source = UrlManager.getSubMasterSkillIconUrl(skill.icon);
    this.lock.visible = !isOpen;
    this.levelGround.visible = this.levelLabel.visible = isOpen;
    this.levelLabel.text = level > 0 ? `Lv.${level}` : word('notLearned');
    this.levelLabel.textColor = level > 0 ? ColorUtil.GREEN_NUM : ColorUtil.RED_NUM;
    this.nameLabel.set({ text: skill.name, textColor: isOpen ? ColorUtil.ORANGE_NUM : NAME_COLOR });
    this.line.set({ ...LINES[Math.min(place, LINES.length - 1)], filters: isOpen ? [] : [ColorUtil.GRAY_FILTER] });
  }

  private explain(): void {
    const { x, y } = this.localToStage(46, 10);
    if (this.shown) SubMasterSkillTips.show(this.shown.skillId, this.shown.subGeneral, x, y, AlignType.Bottom);
  }
}
