import { Image } from '#core/lib/Image';
import { Message } from '#ui/base/Message';
import { Label } from '#ui/widgets/Label';
import type { DupBaseVo } from '../main/DupBaseVo';
import { DupMainManager } from '../main/DupMainManager';
import type { StageState } from '../main/DupVo';
import { DupPathItemBase } from './DupPathItemBase';
import { word } from './materialTexts';

/** For an even and for an odd `sort`. */
const PLACES = [
  { line: { x: 80, y: -10 }, buttonX: 0, lockX: 8, nameX: 30, markX: 45 },
  { line: { x: 85, y: 0 }, buttonX: 95, lockX: 102, nameX: 122, markX: 130 },
];

/** By `sort`, not by id. Nothing without the kind's record or the row of its current stage. */
function stateOf({ type, sort }: DupBaseVo): StageState | undefined {
  const manager = DupMainManager.getInstance();
  const dup = manager.getDupVoByType(type);
  if (dup?.currentId === 0) return 'passed';
  const current = dup && manager.getBaseVoById(dup.currentId);
  if (!current) return undefined;
  if (sort === current.sort) return 'current';
  return sort < current.sort ? 'passed' : 'locked';
}

/** A numbered stage of a material kind. Its tap only refuses: the list that holds it makes the choice. */
export class DupBaseItem extends DupPathItemBase {
  private caption: Label;
  private passedMark: Image;

  protected override configUI(): void {
    super.configUI();
    this.caption = this.add(new Label(), { y: 48, size: 24, touchable: false });
    this.passedMark = this.add(new Image('dupSkin_json.haspass_png'), { y: 60, touchable: false });
    this.onTap(this, this.refuse);
  }

  protected override dataChanged(): void {
    const stage = this.data;
    this.caption.text = stage ? word('stageNumber', stage.sort) : '';
    if (!stage) return;
    const places = PLACES[stage.sort % 2];
    const state = stateOf(stage);
    this.drawPath(stage, places);
    this.caption.x = places.nameX;
    this.passedMark.set({ x: places.markX, visible: state === 'passed' });
    this.lock.visible = state === 'locked' || (state === 'current' && this.isAboveLevel(stage));
  }

  private refuse(): void {
    const stage = this.data;
    if (!stage) return;
    if (stateOf(stage) === 'locked') Message.show(word('passEarlierStages'));
    else if (this.isAboveLevel(stage)) Message.show(word('needsLevel', stage.enterLv));
  }
}
