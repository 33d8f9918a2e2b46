/*
 * Shows how the city defense ended: a picture for first place or for any other, the country's
 * place in picture digits, its name, the player's own place and the awards. configUI builds the
 * widgets and show fills them from the message. A button opens the rankings by way of
 * GameDispatcher.
 */
import { FightWinBasePanel } from '#battle/shared/FightWinBasePanel';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import type { M_DEFENSE_END } from '#protocol';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { languageTexts } from '#ui/util/languageTexts';
import { ImageFront } from '#ui/widgets/ImageFront';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { AwardUtil } from '#welfare/shared/AwardUtil';
import { DefenseConst } from '../DefenseConst';

const word = languageTexts({
  countryRank: 100497,
  ranking: 100498,
  ownRank: 100499,
  place: 100500,
  ownPlace: 527,
  unranked: 1276,
});
const FIRST = 1;
/**
 * Each digit counts as 25 wide when the number is centred; the negative gap moves the digits
 * closer together.
 */
const DIGIT = { width: 25, gap: -5 };
const MIDDLE = 672;

/** The end of the city defense: the places of the player and of his country, and what they bring. */
export class DefenseFightResultView extends FightWinBasePanel {
  private isWon: boolean;
  private rank: ImageFront;
  private country: Label;
  private ownRank: Label;

  protected override get imgSucSource(): string {
    return `defenseSkin_json.defense_result_${this.isWon ? 1 : 2}_png`;
  }

  protected override get imgSucY(): number {
    // The two pictures sit at different heights: 32 for first place, 75 otherwise.
    return this.isWon ? 32 : 75;
  }

  protected override get effectId(): number {
    return 0;
  }

  override show({ country, countryRank, playerRank, awardList }: M_DEFENSE_END): void {
    const place = countryRank.value;
    // imgSucSource and imgSucY depend on isWon, so it gets its new value before the base class's
    // show runs.
    this.isWon = place === FIRST;
    super.show();
    this.gImgSuc.x = 426;
    this.rank.setText(place, 'front_active', DIGIT.gap);
    // Centres the number on MIDDLE by its count of digits: place 1 gives 672 - 12.5, rounded down
    // to 659, and place 12 gives 672 - 25 = 647.
    this.rank.x = Math.floor(MIDDLE - (DIGIT.width * String(place).length) / 2);
    this.country.htmlText = DefenseConst.getColorCountryName(country.value);
    this.ownRank.htmlText = ownRankText(playerRank.value);
    this.setAwardList(AwardUtil.fromMessage(awardList));
  }

  protected override configUI(): void {
    super.configUI();
    this.isWon = false;
    // Shared by the two centred lines: 340 plus half of 600 puts their middle at 640, the same as
    // that of the button below, 560 plus half of 160.
    const line = { x: 340, width: 600, textAlign: 'center', touchable: false } as const;
    this.country = this.gContentGp.add(new Label(), { ...line, y: 230, size: 28 });
    this.gContentGp.add(new Label(word('countryRank')), { x: 546, y: 279, size: 24, touchable: false });
    this.rank = this.gContentGp.add(new ImageFront(), { y: 273, touchable: false });
    this.ownRank = this.gContentGp.add(new Label(), { ...line, y: 319, size: 22 });
    const button = this.gContentGp.add(new SimpleButton('btnSkin_json.btn_3_png'), { x: 560, y: 352, width: 160 });
    button.label = word('ranking');
    this.onTap(button, () => GameDispatcher.getInstance().emit(EventName.OPEN_DEFENSE_RANK_PANEL));
    this.addAwardBar();
  }

  /** It ends no battle. */
  protected override sendFightOver(): void {}
}

/** Without a win the player has no place. */
function ownRankText(rank: number): string {
  // Only the value is coloured, not the caption. Rank 3 gives the ownRank caption and a
  // highlighted 3 with the place word; rank 0 gives the ownPlace caption and the highlighted word
  // for unranked.
  const highlight = (value: string) => HtmlUtil.color(value, '#edac00');
  return rank > 0 ? word('ownRank') + highlight(rank + word('place')) : word('ownPlace') + highlight(word('unranked'));
}
