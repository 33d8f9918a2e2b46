/*
 * Collects a name and a country for a new guild and emits `REQ_CREATE_GUILD` once the name is
 * filled in and the gold suffices. Opening the panel resets both choices and shows the price. A
 * tap on a flag goes through `choose`, which stores the country and moves the frame together, so
 * the two cannot disagree.
 */
import { Image } from '#core/lib/Image';
import { SysParamConst } from '#core/role/SysParamConst';
import { SysParamManager } from '#core/role/SysParamManager';
import { Box, GameTouch } from '#engine';
import { MoneyType } from '#protocol';
import { Message } from '#ui/base/Message';
import { PopPanel } from '#ui/base/PopPanel';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { EditableText } from '#ui/widgets/EditableText';
import { Label } from '#ui/widgets/Label';
import { MoneyLine } from '#ui/widgets/MoneyLine';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import { MeleeConst } from '#war/melee/MeleeConst';
import { GuildManager } from '../../GuildManager';
import { guildWord, word } from '../guildTexts';

/**
 * Limits the input and is quoted in its prompt, so both change together.
 */
const MAX_NAME_LENGTH = 6;
/**
 * These numbers go into the picture names, the flag positions and the request. `flagX` expects
 * them to run on from 1 without gaps.
 */
const COUNTRIES = [1, 2, 3];
const MUTED = 0x8799b4;

/** Founds a guild: its name, its country and the price. */
export class GuildCreatePanel extends PopPanel {
  private input: EditableText;
  private country: number;
  private selection: Image;
  private price: MoneyLine;

  constructor() {
    super('', true, 2, 1);
    this.setSize(616, 470);
    this.setImgTitle('guild_create');
    this.setInnerBg(570, 296);
  }

  protected override configUI(): void {
    const caption = { x: 58, size: 24, textColor: MUTED };
    this.add(new Label(guildWord('guildName')), { ...caption, y: 112 });
    this.add(stretched('field'), { x: 184, y: 102, width: 360, height: 46 });
    this.input = this.add(new EditableText(), { x: 198, y: 111, width: 332, height: 30, size: 24 });
    // Besides `PLAIN_WORDS`, the ordinary space and the ideographic space U+3000 may be typed.
    this.input.set({ maxChars: MAX_NAME_LENGTH, restrict: `${EditableText.PLAIN_WORDS} \u3000` });
    this.input.prompt = guildWord('namePrompt', MAX_NAME_LENGTH);
    this.add(new Label(guildWord('country')), { ...caption, y: 232 });
    // Added before the flags, so that they are drawn on top of the frame.
    this.selection = this.add(new Image('itemSkin_json.item_select_1_png', [15, 15, 1, 1]), {
      width: 108,
      height: 148,
    });
    for (const country of COUNTRIES) this.addFlag(country);
    this.price = this.add(new MoneyLine(24), { x: 58, y: 398 });
    const button = this.add(new SimpleButton('btnSkin_json.btn_3_png', word('found')), { x: 400, y: 388, width: 150 });
    this.onSpendingTap(button, this.create);
  }

  protected override active(): void {
    this.input.text = '';
    // Gives `country` a value before the button can be used, so a request never lacks one.
    this.choose(COUNTRIES[0]);
    this.price.setData(guildWord('price'), MoneyType.GOLD_COIN, String(this.gold));
  }

  private get gold(): number {
    return SysParamManager.numberOf(SysParamConst.GUILD_CREATE_PRICE);
  }

  private addFlag(country: number): void {
    const place = this.add(new Box(), { x: this.flagX(country), y: 172, width: 96, height: 136 });
    place.add(new Image(`guildSkin_json.country_${country}_png`), { horizontalCenter: 0 });
    place.add(new Label(MeleeConst.getCountryName(country)), { horizontalCenter: 0, y: 106, size: 22 });
    place.addEventListener(GameTouch.TAP, () => this.choose(country), this);
  }

  private flagX(country: number): number {
    // Countries 1, 2 and 3 stand at x 190, 312 and 434.
    return 190 + 122 * (country - 1);
  }

  private choose(country: number): void {
    this.country = country;
    // The frame is 12 larger than a flag each way, so it starts 6 further left and 6 higher: for
    // country 2 at x 306, y 166.
    this.selection.move(this.flagX(country) - 6, 166);
  }

  private create(): void {
    const name = this.input.text;
    // A missing name is reported before the gold is looked at, and in either failing case nothing
    // is emitted.
    if (!name) Message.show(guildWord('nameMissing'));
    else if (MoneyUtil.judgeNeedMoneyCountByType(MoneyType.GOLD_COIN, this.gold))
      GuildManager.getInstance().emit(GuildManager.REQ_CREATE_GUILD, { name, nation: this.country });
  }
}
