/*
 * Draws one achievement as a row of a list and sends the claim for it. The parts are built once,
 * and whenever the row gets a record they are filled again from it, so one row can serve different
 * achievements. While the row is active, bus events make it fetch its record anew from
 * AchieveManager. A tap on the button only emits a request; the row changes when the manager
 * announces the new state.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { Box, Scroller, stopTweens } from '#engine';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { Message } from '#ui/base/Message';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import { UIProgressBar } from '#ui/widgets/UIProgressBar';
import { AwardGrid } from '../shared/AwardGrid';
import { achieveGuide } from '../window/welfareGuides';
import { word } from '../window/welfareTexts';
import { AchieveManager } from './AchieveManager';
import type { AchieveVo } from './AchieveVo';

const SIZE = { width: 872, height: 130 };
const SLIDE_MS = 150;
/**
 * Shared by the progress box, its track and the squeeze of the label, which must agree for the
 * text to stay above the bar.
 */
const PROGRESS_WIDTH = 190;

/** One achievement: what it asks and gives, and its progress, its claim button or its seal. */
export class AchieveItem extends BaseItemRenderer<AchieveVo> {
  claimButton: SimpleButton;

  /** Holds all that slides. */
  private group: Box;
  private nameLabel: Label;
  private description: Label;
  private awards: AwardGrid;
  private progressGroup: Box;
  private progressLabel: Label;
  private bar: UIProgressBar;
  private seal: Image;
  private selection: Image;

  /** Slides in from the right after `delay` ms. */
  playMove(delay: number): void {
    // A slide still running from an earlier call would go on changing x and alpha against the new
    // one.
    stopTweens(this.group);
    this.group.set({ x: SIZE.width, alpha: 0 });
    // With a delay of 80 the row stays unseen at the right for 80 ms and is in place at 230 ms.
    this.startTween(this.group).wait(delay).to({ x: 0, alpha: 1 }, SLIDE_MS);
  }

  reset(): void {
    this.selected = false;
  }

  protected override configUI(): void {
    this.set(SIZE);
    const group = this.add(new Box(), SIZE);
    // Must be set before the two helper methods below are called, since both add their parts to
    // this field.
    this.group = group;
    group.add(stretched('card'), { ...SIZE, alpha: 0.6 });
    this.nameLabel = group.add(new Label(), { x: 24, y: 18, size: 26, textColor: 0xecab00 });
    this.description = group.add(new Label(), { x: 24, y: 58, width: 300, size: 24, lineSpacing: 5, wordWrap: true });
    this.addAwardArea();
    this.addProgress();
    this.claimButton = group.add(new SimpleButton('btnTxtSkin_json.btn_rec_png'), { x: 697, y: 34 });
    this.seal = group.add(new Image('iconSkin_json.icon_seal_ylq_png'), { x: 694, y: 15 });
    this.selection = group.add(new Image('signIn_json.selection_png', [14, 14, 2, 2]), SIZE);
    // The frame covers the whole row and is added last, so it would take the taps meant for the
    // claim button if it were touchable.
    this.selection.set({ visible: false, touchable: false });
    this.onTap(this.claimButton, this.claim);
  }

  protected override active(): void {
    this.listenBus(EventName.UPDATE_ACHIEVE_PANEL, this.refresh);
    this.listenBus(EventName.UPDATE_CITY_MAP, this.refresh);
  }

  protected override dataChanged(): void {
    const { achieveName, des, award, progress, isClaimable, isClaimed } = this.data;
    // New data can come in the middle of a slide. Without these two lines a row filled then could
    // stay shifted or half transparent, so it is put at its final place at once.
    stopTweens(this.group);
    this.group.set({ x: 0, alpha: 1 });
    this.nameLabel.htmlText = achieveName;
    this.description.htmlText = des;
    this.awards.show(award);
    const current = HtmlUtil.color(progress.current, ColorUtil.RED_STR);
    this.progressLabel.htmlText = `${HtmlUtil.color(word('progress'), '#8799B3')}${current}/${progress.total}`;
    // Narrows a text that is wider than the bar and never stretches a short one: at a width of 250
    // the scale is 190 / 250 = 0.76, at 120 it stays 1.
    this.progressLabel.scaleX = Math.min(1, PROGRESS_WIDTH / this.progressLabel.width);
    this.bar.setValue(progress.current, progress.total);
    // Exactly one of the progress, the button and the seal shows, because the two flags come from
    // one state and cannot both be true.
    this.progressGroup.visible = !isClaimable && !isClaimed;
    this.claimButton.set({ visible: isClaimable }).setBubble(isClaimable);
    this.seal.visible = isClaimed;
  }

  protected override selectedChanged(): void {
    this.selection.visible = this.selected;
  }

  private addAwardArea(): void {
    const { group } = this;
    group.add(stretched('well'), { x: 340, y: 12, width: 300, height: 105, alpha: 0.6 });
    group.add(new Image('signIn_json.awardCaption_png'), { x: 348, y: 27 });
    const area = group.add(new Scroller(), { x: 386, width: 250, height: 130, scrollPolicyH: 'off' });
    this.awards = area.content.add(new AwardGrid({ isSmall: true, hasNames: true }), { x: 10, y: 13 });
  }

  private addProgress(): void {
    const place = this.group.add(new Box(), { x: 667, y: 34, width: PROGRESS_WIDTH });
    this.progressGroup = place;
    this.progressLabel = place.add(new Label(), { size: 22, horizontalCenter: 0 });
    const track = place.add(stretched('barTrack'), { y: 36, width: PROGRESS_WIDTH });
    const fill = place.add(stretched('barFill'), { x: 2, y: 38 });
    this.bar = new UIProgressBar(fill, track);
  }

  private refresh(): void {
    // A full list from the server makes new records, so the row looks its own up by id instead of
    // keeping the old object. If the id is gone, the old record stays in place.
    this.data = AchieveManager.getInstance().getAchieveVoById(this.data.id) ?? this.data;
  }

  private claim(): void {
    // The state is read at the moment of the tap, and nothing is sent unless the record is
    // claimable.
    if (!this.data.isClaimable) {
      Message.show(word('notAchieved'));
      return;
    }
    GameDispatcher.getInstance().emit(EventName.REQ_GET_ACHIEVE_AWARD, { achievementId: this.data.id });
    achieveGuide.finish();
  }
}
