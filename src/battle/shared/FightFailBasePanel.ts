/*
 * Plays the entry of a defeat and offers links to other parts of the game. `show` opens the panel,
 * locks it against closing, empties it, starts the title and rebuilds the row of links. A tap on a
 * link closes the panel in the same way as an ordinary close, but announces the link's code in
 * place of the battle's kind. `gIconList` holds the links now on show, and subclasses may move
 * them after `show`.
 */
import { Image } from '#core/lib/Image';
import { MasterManager } from '#generals/data/MasterManager';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { Effect } from '#ui/effect/Effect';
import { PrepFightBattleConst } from '../prebattle/PrepFightBattleConst';
import { FightResultBasePanel, type ResultLook } from './FightResultBasePanel';

const LOOK: ResultLook = {
  ornament: 'fightResultSkin_json.fightResult_9_png',
  drum: 'fightResultSkin_json.drumFail_png',
  titleLine: 'fightResultSkin_json.lineFail_png',
};
const FAIL_EFFECT = 10036;
const FLAG_EFFECT = 10037;
const TITLE_Y = 52;
/**
 * `middleX` is the x given to an icon in the middle of the row, and `step` is the distance from
 * one icon to the next.
 */
const LINKS = { middleX: 555, y: 265, step: 200 };

/** The base of the defeat panels: the defeat, and links to the ways of growing stronger that are open. */
export class FightFailBasePanel extends FightResultBasePanel {
  /** The words below the title, which a subclass chooses. */
  protected gImgWord: Image;
  protected gLine1: Image;
  protected gImgFail: Image;
  protected gImgStep: Image;
  protected gImgStar: Image;
  protected gImgXiuLian: Image;
  protected gImgEquipStreng: Image;
  /** The links that are shown. */
  protected gIconList: Image[];

  protected override get look(): ResultLook {
    return LOOK;
  }

  /** Opens the panel, without awards: a subclass calls it first and then draws its result. */
  show(_result?: unknown): void {
    this.open();
    // Locked before the entry starts; the end of `playEffectFail` unlocks it.
    this.gCanClose = false;
    this.clean();
    this.playEffectFail();
    this.checkIcon();
  }

  protected override configUI(): void {
    super.configUI();
    this.gIconList = [];
    // Gets no parent here, because `playEntry` adds the title to the panel itself, outside the
    // content that fades in.
    this.gImgFail = new Image('fightResultSkin_json.fightFail_png');
    this.gImgWord = this.gGroupBg.add(new Image(), { x: 200, y: 220 });
    this.gLine1 = this.gGroupBg.add(new Image('fightResultSkin_json.fightResult_3_png'), { x: 306, y: 420 });
    // The links are made with their handlers but without a parent; `checkIcon` adds those that are
    // open.
    this.gImgStep = this.makeLink('dupSkin_json.step_icon_png', this.onImageStrengHandler);
    this.gImgStar = this.makeLink('dupSkin_json.star_icon_png', this.onImageStarHandler);
    this.gImgXiuLian = this.makeLink('dupSkin_json.xiulian_icon_png', this.onImageXiuLianHandler);
    this.gImgEquipStreng = this.makeLink('dupSkin_json.equipstreng_icon_png', this.onImageEquipStrengHandler);
  }

  protected override active(): void {
    // Inserting at the title line's own index pushes that line up by one, so the flag effect is
    // drawn just beneath it.
    const belowTitleLine = this.gGroupBg.getChildIndex(this.gImgTitle);
    this.startEffect(Effect.createEffect(FLAG_EFFECT), 646, 202, this.gGroupBg, belowTitleLine);
  }

  protected playEffectFail(): void {
    // The callback comes when the content has faded in, 900 + 300 ms after the start; until then
    // taps on links have no effect either.
    this.playEntry(this.gImgFail, TITLE_Y, () => {
      this.gCanClose = true;
    });
    this.startEffect(Effect.createEffect(FAIL_EFFECT).set({ needPlay: true }), 646, 360);
  }

  /** Shows the links whose functions are open to the player's best general, in a centred row. */
  protected checkIcon(): void {
    // Takes off the links of the previous showing, since a different set may be open now. The
    // icons and their tap handlers live on for reuse.
    for (const icon of this.gIconList) icon.removeFromParent();
    const masterId = MasterManager.getInstance().maxLvGeneralId;
    const links: [Image, funId: number][] = [
      [this.gImgStep, FunctionOpenConst.FUNOPEN_JINJIE],
      [this.gImgStar, FunctionOpenConst.FUNOPEN_AWAKEN],
      [this.gImgXiuLian, FunctionOpenConst.FUNOPEN_XIULIAN],
      [this.gImgEquipStreng, FunctionOpenConst.FUNOPEN_BUILD_STRENG],
    ];
    this.gIconList = links
      .filter(([, funId]) => FunctionOpenManager.getInstance().isOpen(funId, false, masterId))
      .map(([icon]) => icon);
    // Three links start at 555 - 1 * 200 = 355 and stand at 355, 555 and 755; two stand at 455 and
    // 655. With none, the loop below adds nothing.
    const left = LINKS.middleX - ((this.gIconList.length - 1) / 2) * LINKS.step;
    // Sets only `x`, so an icon keeps the height it got from `makeLink` or from a subclass.
    for (const [index, icon] of this.gIconList.entries()) this.gGroupBg.add(icon, { x: left + index * LINKS.step });
  }

  /** Shows these words, centred. */
  protected setWord(source: string, y = this.gImgWord.y): void {
    // The pivot in the middle of the picture's width keeps words of any length centred. Without
    // `y` the picture stays at its present height.
    this.gImgWord.set({ source, x: this.width / 2, y, pivot: { x: 0.5, y: 0 } });
  }

  protected onImageStrengHandler(): void {
    this.takeLink(PrepFightBattleConst.TYPE_MATSER_STEP);
  }

  protected onImageStarHandler(): void {
    this.takeLink(PrepFightBattleConst.TYPE_MATSER_STAR);
  }

  protected onImageXiuLianHandler(): void {
    this.takeLink(PrepFightBattleConst.TYPE_MATSER_XIULIAN);
  }

  protected onImageEquipStrengHandler(): void {
    this.takeLink(PrepFightBattleConst.TYPE_EQUIP_STRENG);
  }

  protected onImageLvlHandler(): void {
    this.takeLink(PrepFightBattleConst.TYPE_MATSER_LVLUP);
  }

  protected onImagePubHandler(): void {
    this.takeLink(PrepFightBattleConst.TYPE_PUB);
  }

  private takeLink(code: number): void {
    // The announcement is passed as a callback so that `closeWith` can drop it when the panel may
    // not close yet, and can send it after closing but before the close event.
    this.closeWith(() => this.announceOver(code));
  }

  private makeLink(source: string, handler: () => void): Image {
    const icon = new Image(source).set({ y: LINKS.y });
    this.onTap(icon, handler);
    return icon;
  }
}
