/*
 * Shows what a declaration of war on one city would cost and how many the guild has made, and
 * passes the player's decision on. `setData` supplies the city and draws everything once from what
 * the managers hold. Opening then requests the guild's count and funds, and each answer redraws
 * just its own line. The button emits the city's id on the bus and closes the panel.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { SysParamConst } from '#core/role/SysParamConst';
import { SysParamManager } from '#core/role/SysParamManager';
import { NOBODY } from '#protocol';
import { GuildManager } from '#social/GuildManager';
import { PopPanel } from '#ui/base/PopPanel';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { languageTexts } from '#ui/util/languageTexts';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { CountryWarManager } from '../CountryWarManager';
import type { CityVo } from '../cities/CityVo';
import { declarationWord } from './declarationTexts';

const word = languageTexts({ nobody: 708 });

const [WIDTH, HEIGHT] = [608, 400];

/** Declares war on one city for the player's guild. */
export class CountryWarDeclarePanel extends PopPanel {
  private city: CityVo | undefined;
  private picture: Image;
  private cityName: Label;
  private owner: Label;
  private cost: Label;
  private declared: Label;

  constructor() {
    super('', true, 2, 1);
    this.setSize(WIDTH, HEIGHT);
    this.setImgTitle('declareWar');
    this.setInnerBg(561, 220);
  }

  /**
   * Has to run for each city, because the same panel is opened again and would otherwise still
   * show, and declare war on, the previous one. The city is stored first, since `updateCost` reads
   * it from the field.
   */
  setData(city: CityVo): void {
    this.city = city;
    this.picture.source = city.cityModel;
    this.cityName.text = city.cityName;
    // The owner's name goes into `htmlText`, so it is escaped to keep a character such as `<` from
    // being read as markup. The city's name goes into plain `text` and needs no escaping.
    const holder = city.ownerId === NOBODY ? word('nobody') : HtmlUtil.escape(city.ownerName);
    this.owner.htmlText = declarationWord('owner', HtmlUtil.color(holder, ColorUtil.RED_STR));
    this.updateCost();
    this.updateCount();
  }

  protected override configUI(): void {
    this.picture = this.add(new Image(), { x: 165, y: 190, centered: true });
    const line = (y: number, size = 22) => this.add(new Label(), { x: 300, y, width: 270, size });
    this.cityName = line(108, 28);
    this.cityName.textColor = ColorUtil.BUTTON_YELLOW;
    this.owner = line(160);
    this.cost = line(200);
    this.declared = line(240);
    const button = this.add(new SimpleButton('btnSkin_json.btn_3_png', declarationWord('declare')), { y: 314 });
    button.horizontalCenter = 0;
    this.onTap(button, this.declare);
  }

  protected override active(): void {
    const guild = GuildManager.getInstance();
    // Both listeners are set before their requests go out, so that even an immediate answer is
    // drawn.
    this.listenBus(EventName.UPDATE_GUILD_DECLARE_DATA, this.updateCount);
    GameDispatcher.getInstance().emit(EventName.REQ_GUILD_DECLARE_DATA);
    // The last declaration has taken from the funds, and so do the other officers.
    this.listen(guild, GuildManager.GUILD_DETAILED_INFO_COMPLETE, this.updateCost);
    guild.emit(GuildManager.REQ_GUILD_DETAILED_INFO);
  }

  private updateCost(): void {
    // Without a guild record the funds count as 0. A cost of 500 against funds of 300 fails the
    // condition, while funds of exactly 500 meet it.
    const cost = this.city?.cost ?? 0;
    const fund = GuildManager.getInstance().guildVo?.fund ?? 0;
    this.cost.htmlText = declarationWord('cost', HtmlUtil.condition(MoneyUtil.formatMoney(cost), fund >= cost));
  }

  private updateCount(): void {
    const most = SysParamManager.numberOf(SysParamConst.MAX_GUILD_DECLARE_COUNT);
    this.declared.text = declarationWord('declared', CountryWarManager.getInstance().declareTimes, most);
  }

  private declare(): void {
    // The panel closes without waiting for an answer; a refusal or success has to be reported
    // elsewhere.
    if (this.city) GameDispatcher.getInstance().emit(EventName.COUNTRY_WAR_DECLARE, this.city.id);
    this.close();
  }
}
