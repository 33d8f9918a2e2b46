/*
 * Draws one side of the competition's duel: a head, a name and a power figure. Face and power are
 * set by separate calls, because the player's side shows the power of his own general, while the
 * opponent's face comes from a config template and his power from the chosen task.
 */
import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import { MasterVo } from '#generals/data/MasterVo';
import { HeadMode, MasterHeadGrid } from '#generals/shared/MasterHeadGrid';
import { ImageFront } from '#ui/widgets/ImageFront';
import { Label } from '#ui/widgets/Label';

/** A general's head over his name and power, 200 x 250. */
export class CompetitionRival extends Box {
  private readonly head = this.add(new MasterHeadGrid(), { horizontalCenter: 0 });
  private readonly nameLabel = this.add(new Label(), { y: 124, size: 24, horizontalCenter: 0, ...Label.OUTLINED });
  private readonly power: ImageFront;

  constructor(font: string, gap: number) {
    super();
    // The head and the name are already added by the field initialisers; this width is what they
    // are centred in.
    this.set({ width: 200, height: 250 });
    this.add(new Image('dupCompetition_json.power_png'), { y: 176, horizontalCenter: 0 });
    this.power = this.add(new ImageFront('', font, gap), { y: 212, horizontalCenter: 0 });
  }

  show({ tid, colorName }: MasterVo): void {
    this.head.show(tid, HeadMode.PLAIN, false);
    this.nameLabel.htmlText = colorName;
  }

  /** One without a row changes nothing. */
  showTemplate(tid: number): void {
    const row = MasterManager.getInstance().getAllMasterConfigVo().get(tid);
    if (row) this.show(MasterVo.fromConfig(row));
  }

  showPower(power: number): void {
    this.power.setText(power);
  }
}
