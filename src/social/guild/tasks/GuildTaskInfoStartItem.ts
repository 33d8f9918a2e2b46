/*
 * Writes one demand of a task as a line of text and colours it by whether the generals chosen at
 * that moment satisfy it. It does not listen for changes, so its owner has to call it again after
 * each new choice.
 */
import { Image } from '#core/lib/Image';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import { GuildManager } from '../../GuildManager';
import { GuildTaskUtil } from './GuildTaskUtil';

/** One condition of the selected task, green once the chosen generals meet it. */
export class GuildTaskInfoStartItem extends BaseContainer {
  private label: Label;

  setData(condition: number, kind: number, value: number): void {
    const { chosenGenerals, taskLimit } = GuildManager.getInstance();
    // The limit matters for the level condition alone: two generals of sufficient level on a task
    // for three still leave the line red.
    const isMet = GuildTaskUtil.isMetBy(chosenGenerals, { condition, kind, value }, taskLimit);
    this.label.text = GuildTaskUtil.getConditionText(condition, kind, value);
    this.label.textColor = isMet ? ColorUtil.GREEN_NUM : ColorUtil.RED_NUM;
  }

  protected override configUI(): void {
    this.add(new Image('guildSkin_json.task_star_png'));
    this.label = this.add(new Label(), { x: 36, y: 2, size: 24 });
  }
}
