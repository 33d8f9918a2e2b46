import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Label } from '#ui/widgets/Label';
import { PaopaoType } from './PaopaoType';

const SIZE = { width: 271, height: 153 };

/** A bubble that points the player to a city or to one of his teams. */
export class DefenseTipPaopao extends BaseContainer {
  private label: Label;
  private type: number;
  private target: readonly number[];

  /** `target` is a city for a lost one, a team that has rested, or a team and the city that it could hold. */
  setData(html: string, type: number, target: readonly number[]): void {
    this.label.htmlText = html;
    this.type = type;
    this.target = target;
  }

  protected override configUI(): void {
    this.set(SIZE);
    this.add(new Image('guideSkin_json.guide_pao_2_png', [60, 52, 1, 1]), SIZE);
    this.label = this.add(new Label(), { x: 30, y: 34, width: 215, size: 22, lineSpacing: 4, touchable: false });
    this.onTap(this, this.follow);
  }

  private follow(): void {
    const bus = GameDispatcher.getInstance();
    const [first, cityId] = this.target;
    if (this.type === PaopaoType.LOST_CITY) bus.emit(EventName.DEFENSE_FOCUS_TO_CITY, first);
    else if (this.type === PaopaoType.TEAM_READY) {
      bus.emit(EventName.OPEN_DEFENSE_FORMATION_PANEL, { type: 2, id: first });
    } else {
      bus.emit(EventName.DEFENSE_FOCUS_TO_CITY, cityId);
      bus.emit(EventName.SEND_DEFENSE_CITY_INFO, cityId);
    }
  }
}
