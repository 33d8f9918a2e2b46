import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { Message } from '#ui/base/Message';
import { CheckBox } from '#ui/widgets/CheckBox';
import { Label } from '#ui/widgets/Label';
import { AutoWarManager } from '../AutoWarManager';
import type { AutoWarGuildVo } from './AutoWarGuildVo';
import { word } from './autoWarTexts';

const [WIDTH, HEIGHT] = [566, 50];
const MOST_GUILDS = 3;
const STRIPES = ['bgSkin_json.bg_15_png', 'bgSkin_json.bg_11_png'];

/** A guild that the player can choose as a target. */
export class AutoWarGuildItem extends BaseItemRenderer<AutoWarGuildVo> {
  private stripe: Image;
  private box: CheckBox;
  private guildName: Label;
  private cityCount: Label;

  protected override configUI(): void {
    this.set({ width: WIDTH, height: HEIGHT });
    this.stripe = this.add(new Image(), { width: WIDTH, height: HEIGHT, alpha: 0.5 });
    this.box = this.add(new CheckBox(), { x: 16, y: 4 });
    this.box.addEventListener(CheckBox.CHANGE, this.onTicked, this);
    this.add(new Image('autoWarSkin_json.autoWar_flag_png'), { x: 86, y: 5 });
    this.guildName = this.add(new Label(), { x: 130, y: 14, width: 240, size: 22 });
    this.cityCount = this.add(new Label(), { x: 400, y: 14, width: 140, size: 22, textAlign: 'center' });
  }

  protected override dataChanged(): void {
    const { index, isSelect, guildName, ownNum } = this.data;
    this.stripe.source = STRIPES[index % STRIPES.length];
    this.box.onlySelected = isSelect;
    this.guildName.text = guildName;
    this.cityCount.text = String(ownNum);
  }

  private onTicked(): void {
    if (this.box.selected && AutoWarManager.getInstance().selectGuildList.length >= MOST_GUILDS) {
      Message.show(word('threeGuilds'));
      this.box.onlySelected = false;
      return;
    }
    this.data.isSelect = this.box.selected;
    GameDispatcher.getInstance().emit(EventName.COUNTRY_WAR_CHANGE_GUILD);
  }
}
