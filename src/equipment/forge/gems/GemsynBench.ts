/*
 * Shows the chosen gem below the one it becomes, with the held and needed counts, and carries a
 * synthesis from tap to request. `showGem` draws from the bag and the table at once and asks for
 * attributes if needed; these arrive in the manager, whose event has them drawn. A tap is checked,
 * plays its effects and leaves the request to a timer. A change of choice or leaving the page
 * cancels the steps still waiting.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { Box, type Timeout } from '#engine';
import { BagManager } from '#items/BagManager';
import { PropsVo } from '#items/PropsVo';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Message } from '#ui/base/Message';
import { Effect } from '#ui/effect/Effect';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import type { Label } from '#ui/widgets/Label';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { addCentred, showName } from '../../shared/forge/ForgePageBase';
import { BuildGemsynManager } from './BuildGemsynManager';
import { GemAttributes } from './GemAttributes';
import { word } from './gemTexts';

const MIDDLE = 196;
/** The middles of the two slots. */
const [UPPER_Y, LOWER_Y] = [108, 334];
const EFFECT = { melt: 10001, sparks: 10002, stream: 10003, form: 10004 };
/**
 * The last effect starts 500 ms after the tap, and the request leaves at 500 + 300 = 800 ms.
 */
const [MELT_MS, FORM_MS] = [500, 300];

/** The left of the synthesis page: the gem to be made over the chosen one, and the two buttons. */
export class GemsynBench extends BaseContainer {
  static readonly RESULT_POINT = { x: MIDDLE, y: UPPER_Y };

  composeButton: SimpleButton;
  keyButton: SimpleButton;
  private upperGrid: PropsGrid;
  private upperName: Label;
  private upperAttributes: GemAttributes;
  private lowerPart: Box;
  private lowerGrid: PropsGrid;
  private lowerName: Label;
  private lowerAttributes: GemAttributes;
  private countPlate: Image;
  private countLabel: Label;
  private topMark: Image;
  private underLayer: Box;
  /** The steps on the way from a tap to its request. */
  private pending: Timeout[];

  private get manager(): BuildGemsynManager {
    return BuildGemsynManager.getInstance();
  }

  /** Shows the chosen gem, and asks for its attributes unless they are at hand. */
  showGem(): void {
    const gem = this.manager.selectedGem;
    const row = gem && this.manager.getGemsynBaseVoByTid(gem.tid);
    const next = row?.nextTid ? new PropsVo(row.nextTid) : undefined;
    // Built from the template alone rather than from the bag's entry; the label below tells how
    // many are held.
    const material = gem && new PropsVo(gem.tid);
    // A gem with no next level takes the upper slot itself.
    this.upperGrid.setDataByPropVo(next ?? material);
    showName(this.upperName, next ?? material);
    this.lowerGrid.setDataByPropVo(material);
    showName(this.lowerName, material);
    this.topMark.visible = !!gem && !next;
    // The buttons sit in the lower part, so they vanish with it when there is nothing to make.
    this.lowerPart.visible = !this.topMark.visible;
    // Counted by template over the bag, as in `checkCanGemsyn`, so label and check agree: 2 held
    // of 3 needed reads 2/3 and fails both.
    const held = row ? BagManager.getInstance().getPropsCountByTid(row.tid) : 0;
    this.countLabel.htmlText = row ? HtmlUtil.condition(`${held}/${row.count}`, held >= row.count) : '';
    this.countPlate.visible = !!row;
    // Comes after `topMark` is set, which decides what the upper slot lists.
    this.showAttributes();
    // Two bag entries of one template share an answer. `tidAtt` changes only when the answer
    // arrives, so a redraw before then asks again.
    if (gem && gem.tid !== this.manager.tidAtt)
      GameDispatcher.getInstance().emit(EventName.BUILD_GET_STONE_ATT, gem.tid);
  }

  protected override configUI(): void {
    this.pending = [];
    // Added first so that it lies beneath the slots; the stream effects play in it.
    this.underLayer = this.add(new Box(), { touchable: false });
    this.upperName = addCentred(this, MIDDLE, 22);
    this.upperGrid = this.add(new PropsGrid(), { x: MIDDLE - 56, y: UPPER_Y - 56 });
    this.upperAttributes = this.add(new GemAttributes(), { x: MIDDLE, y: 172 });
    this.topMark = this.add(new Image('buildSkin_json.stoneMax_png'), { x: MIDDLE, y: LOWER_Y, centered: true });
    const lower = this.add(new Box());
    this.lowerPart = lower;
    lower.add(new Image('buildSkin_json.arrowUp_png'), { x: MIDDLE, y: 230, centered: true });
    this.lowerName = addCentred(lower, MIDDLE, 264, 20);
    this.lowerGrid = lower.add(new PropsGrid(), { x: MIDDLE - 42, y: LOWER_Y - 42, scale: 0.75 });
    const plate = { x: MIDDLE - 60, y: 382, width: 120, height: 24 };
    this.countPlate = lower.add(new Image('buildSkin_json.stoneAttBg_png'), plate);
    this.countLabel = addCentred(lower, MIDDLE, 384, 20);
    this.lowerAttributes = lower.add(new GemAttributes(), { x: MIDDLE, y: 414 });
    this.composeButton = lower.add(new SimpleButton('buildSkin_json.gemsynBtn_png'), { x: 46, y: 456 });
    this.keyButton = lower.add(new SimpleButton('buildSkin_json.gemsynKeyBtn_png'), { x: 212, y: 456 });
    this.onTap(this.composeButton, () => this.synthesise(BuildGemsynManager.ONCE));
    this.onTap(this.keyButton, () => this.synthesise(BuildGemsynManager.BY_KEY));
  }

  protected override active(): void {
    this.listen(this.manager, BuildGemsynManager.SELECTE_CHANGE, this.dropPending);
    this.listen(this.manager, BuildGemsynManager.UPDATE_STONE_ATT, ({ data }) => {
      // An answer about a gem that is no longer chosen draws nothing.
      if (data === this.manager.selectedGem?.tid) this.showAttributes();
    });
  }

  protected override deActive(): void {
    this.dropPending();
  }

  private showAttributes(): void {
    const { selectedGem, tidAtt, curAtt, nextAtt } = this.manager;
    // Attributes of another template count as none, so a newly chosen gem never shows the values
    // of the last one.
    const [present, next] = selectedGem?.tid === tidAtt ? [curAtt, nextAtt] : [[], []];
    // At the top level the upper slot holds the chosen gem itself and so lists its present
    // attributes.
    this.upperAttributes.show(this.topMark.visible ? present : next);
    this.lowerAttributes.show(present);
  }

  private passesChecks(): boolean {
    const { manager } = this;
    const gem = manager.selectedGem;
    // The manager's rule decides; the lines after it only find the message that explains a
    // refusal.
    if (manager.checkCanGemsyn(gem)) return true;
    const row = gem && manager.getGemsynBaseVoByTid(gem.tid);
    // An id of 0 means that nothing was chosen, any other id without a gem that the gem has left
    // the bag. A gem without a table row is refused without a message.
    if (!gem) Message.show(word(manager.selecteId === 0 ? 'noGemChosen' : 'gemGone'));
    else if (row) Message.show(word(row.nextTid === 0 ? 'topLevel' : 'tooFewGems'));
    return false;
  }

  private synthesise(type: number): void {
    if (!this.passesChecks()) return;
    for (const id of [EFFECT.melt, EFFECT.sparks]) this.play(id, LOWER_Y);
    // The second stream is mirrored by a negative scale, so the pair spreads to both sides of the
    // middle.
    for (const scaleX of [1, -1]) this.play(EFFECT.stream, LOWER_Y, this.underLayer).scaleX = scaleX;
    const request = () => GameDispatcher.getInstance().emit(EventName.BUILD_GEMSYN_STONE, { type });
    // Both steps are kept so that they can be cancelled together before the request leaves.
    this.pending.push(
      this.startTimeout(MELT_MS, () => this.play(EFFECT.form, UPPER_Y)),
      this.startTimeout(MELT_MS + FORM_MS, request),
    );
  }

  private play(id: number, y: number, layer: Box = this): Effect {
    return this.startEffect(Effect.createEffect(id).set({ touchable: false, needPlay: true }), MIDDLE, y, layer);
  }

  /** The request names the gem that is chosen when it leaves, which must be the one that was checked. */
  private dropPending(): void {
    // `splice(0)` empties the list as it hands over the steps, so none is cancelled twice.
    for (const step of this.pending.splice(0)) step.cancel();
  }
}
