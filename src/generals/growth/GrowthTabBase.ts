import type { GameEvent, GameTouch } from '#engine';
import { RequestTipBaseView } from '#ui/base/RequestTipBaseView';
import { PriceUtil } from '#ui/util/PriceUtil';
import { MasterManager } from '../data/MasterManager';
import type { MasterVo } from '../data/MasterVo';
import { MasterBaseTabView } from '../shared/MasterBaseTabView';
import { type Word, word } from './growthTexts';

/** The part of a tab that the portrait leaves. */
export const TAB_AREA = { x: 322, y: 32, width: 536, height: 587 };

/** The base of the growth tabs. They keep their general's id, since the roster replaces its records. */
export abstract class GrowthTabBase extends MasterBaseTabView {
  protected masterId: number;
  /** The tab is drawn again whenever the roster changes, which must not move a tutorial on. */
  private isGuideDue: boolean;
  private help: Word | undefined;

  protected get general(): MasterVo | undefined {
    return MasterManager.getInstance().getMasterVoById(this.masterId);
  }

  /** False while the tab still waits for what it shows. */
  protected get isComplete(): boolean {
    return true;
  }

  override setMasterId(masterId: number): void {
    this.masterId = masterId;
    this.redraw();
  }

  protected abstract draw(general: MasterVo): void;

  /** The tutorial's step: once for each visit, when the tab is drawn. */
  protected showGuide(): void {}

  protected override configUI(): void {
    super.configUI();
    this.masterId = 0;
  }

  protected override active(): void {
    this.isGuideDue = true;
  }

  protected redraw(): void {
    this.withGeneral(this.draw);
    if (!this.isGuideDue || !this.isComplete) return;
    this.isGuideDue = false;
    this.showGuide();
  }

  protected withGeneral(action: (this: this, general: MasterVo) => void): void {
    const { general } = this;
    if (general) action.call(this, general);
  }

  /** A handler that acts only on an event about the general shown. */
  protected ifShown(action: (this: this, general: MasterVo) => void) {
    return ({ data }: GameEvent<{ masterId: number }>) => {
      if (data.masterId === this.masterId) this.withGeneral(action);
    };
  }

  /** For `active`: acts whenever the bag or the purse has changed. */
  protected followAmounts(action: (this: this, general: MasterVo) => void): void {
    for (const listener of PriceUtil.hearAmounts(() => this.withGeneral(action), this)) this.whileActive(listener);
  }

  protected addHelp(text: Word): void {
    this.help = text;
    this.showBtnRequestion();
  }

  protected override onClickRequestionHandler(touch: GameTouch): void {
    super.onClickRequestionHandler(touch);
    const { x, y } = this.localToStage(630, 27);
    if (this.help) RequestTipBaseView.setContent(word(this.help), x, y);
  }
}
