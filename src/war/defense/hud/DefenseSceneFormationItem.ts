/*
 * Shows one team in a row: its coloured name, its state and a button to form or view it. The row
 * keeps no copy of the team but reads it from the manager whenever it is needed, and redraws when
 * the player info changes. While the team rests, a timer looks each second whether the rest is
 * over, then redraws the row and floats a bubble that says so.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { Timer } from '#core/lib/Timer';
import { Box } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { languageTexts } from '#ui/util/languageTexts';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { DefenseController } from '../control/DefenseController';
import { DefenseConst } from '../DefenseConst';
import type { DefenseFormationInfoVo } from '../DefenseFormationInfoVo';
import { DefenseManager } from '../DefenseManager';
import { restOf } from '../teams/teamState';
import { PaopaoType } from './PaopaoType';

const word = languageTexts({
  form: 100473,
  noTeam: 100474,
  view: 100475,
  resting: 100476,
  inCity: 100477,
  ready: 100478,
  rested: 100479,
});
const SIZE = { width: 293, height: 46 };
const TEXT = { y: 12, size: 22, touchable: false };

/** One of the player's teams: where it stands, or whether it rests. */
export class DefenseSceneFormationItem extends BaseContainer {
  private nameLabel: Label;
  private stateLabel: Label;
  private button: SimpleButton;

  /**
   * The id stays the same for the life of the row; the team behind it may come, change or go.
   */
  constructor(private readonly teamId: number) {
    super();
  }

  /** A team without generals is none. */
  private get team(): DefenseFormationInfoVo | undefined {
    const team = DefenseManager.getInstance().getFormationInfo(this.teamId);
    return team?.generalList.length ? team : undefined;
  }

  /**
   * The end of a rest is found by asking again, since the value depends on the time left and not
   * on a stored flag.
   */
  private get isResting(): boolean {
    return this.team !== undefined && restOf(this.team) > 0;
  }

  /**
   * The order matters: a rest is reported before any city, and `cityId` 0 means that the team
   * stands in none. A rested team with `cityId` 0 is ready, one with a known city shows that
   * city's name.
   */
  private get state(): string {
    const { team } = this;
    if (!team) return word('noTeam');
    if (this.isResting) return word('resting');
    if (team.cityId === 0) return word('ready');
    return word('inCity') + (DefenseManager.getInstance().getCityVo(team.cityId)?.cityName ?? '');
  }

  protected override configUI(): void {
    this.add(new Image('bgSkin_json.bg_15_png'), { ...SIZE, alpha: 0.6, touchable: false });
    // The box takes the taps for the whole row, as picture and labels are not touchable. The
    // button is added later and so lies above it.
    const area = this.add(new Box(), SIZE);
    this.nameLabel = this.add(new Label(), { ...TEXT, x: 8 });
    this.stateLabel = this.add(new Label(), { ...TEXT, textColor: 0x8799b4 });
    this.button = this.add(new SimpleButton('btnSkin_json.btn_2_png'), { x: 209, y: 4, width: 80, height: 38 });
    this.button.labelSize = 20;
    const bus = GameDispatcher.getInstance();
    this.onTap(this.button, () => bus.emit(EventName.OPEN_DEFENSE_FORMATION_PANEL, { type: 1, id: this.teamId }));
    this.onTap(area, () => {
      if (this.team) bus.emit(EventName.DEFENSE_FOCUS_TO_CITY, this.team.cityId);
    });
  }

  protected override active(): void {
    this.listen(DefenseManager.getInstance(), DefenseManager.EVENT_PLAYER_INFO_UPDATE, this.updateView);
    this.updateView();
  }

  private updateView(): void {
    this.nameLabel.htmlText = `${DefenseConst.getFormationColorName(this.teamId)}: `;
    // The width is known only once the name is set, so the state is placed after it.
    this.stateLabel.x = this.nameLabel.x + this.nameLabel.textWidth;
    this.stateLabel.text = this.state;
    this.button.label = word(this.team ? 'view' : 'form');
    // The timer runs only during a rest, so a row without a resting team costs nothing each
    // second.
    if (this.isResting) this.startTimer(Timer.SECOND, this.watchRest);
    else this.stopTimer(this.watchRest);
  }

  /**
   * The first tick after the rest redraws the row, which also stops this timer; hence the bubble
   * comes once for a rest and not every second.
   */
  private watchRest(): void {
    if (this.isResting) return;
    this.updateView();
    const html = word('rested', DefenseConst.getFormationColorName(this.teamId));
    DefenseController.getInstance().showPaopao(html, PaopaoType.TEAM_READY, this.teamId);
  }
}
