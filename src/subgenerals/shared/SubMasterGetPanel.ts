/*
 * Tells the player which sub-general has been obtained, and adds a notice when the roster has no
 * more room. Callers go through showTip, which fills the one shared panel from a template id and
 * then opens it, so a later call replaces what an earlier one showed. The parts that configUI
 * makes have to exist before anything is drawn into them.
 */
import { Image } from '#core/lib/Image';
import { SoundUtil } from '#core/lib/SoundUtil';
import { singleton } from '#core/lib/singleton';
import { RosterLimitUtil } from '#items/RosterLimitUtil';
import { SucBasePanel } from '#ui/base/SucBasePanel';
import { Label } from '#ui/widgets/Label';
import { SubMasterManager } from '../roster/SubMasterManager';
import { SubMasterGrid } from './SubMasterGrid';

/** In this mode the roster counts as full only above its limit. */
const FULL_ABOVE_LIMIT = 2;

/** Announces a sub-general that the player has obtained, and stays until it is tapped away. */
export class SubMasterGetPanel extends SucBasePanel {
  private headGrid: SubMasterGrid;
  private nameLabel: Label;
  private rosterFull: Image;

  constructor() {
    super('', true, -1, -1);
    this.setSize(1064, 475);
  }

  static getInstance(): SubMasterGetPanel {
    return singleton(SubMasterGetPanel);
  }

  static showTip(tid: number, mode = 0): void {
    const panel = SubMasterGetPanel.getInstance();
    panel.drawSubGeneral(tid, mode);
    panel.open();
  }

  protected override get titleRes(): string {
    return 'suc_get';
  }

  override open(): void {
    super.open();
    SoundUtil.playEffectSound('general_get');
  }

  protected override configUI(): void {
    super.configUI();
    this.gImgBg.height = 633;
    const content = this.gContentGp.set({ y: 50 });
    content.add(new Image('subPubSkin_json.bg_3_png'), { x: 442, y: 70 });
    this.headGrid = content.add(new SubMasterGrid(), { x: 476, y: 96 });
    this.nameLabel = content.add(new Label(), { x: 442, y: 228, width: 180, size: 26, textAlign: 'center' });
    this.rosterFull = content.add(new Image('subPubSkin_json.tip_png'), { centered: true, x: 532, y: 324 });
  }

  private drawSubGeneral(tid: number, mode: number): void {
    const roster = SubMasterManager.getInstance();
    const limit = RosterLimitUtil.maxSubMasters;
    const count = roster.subMasterListLen;
    // The cell leaves out its own name, since nameLabel shows it below.
    this.headGrid.show(tid, 2, false);
    this.nameLabel.htmlText = roster.getSubMasterConfigVo(tid)?.colorName ?? '';
    // With one sub-general and a limit of 1, mode 0 shows the notice because 1 >= 1, while mode 2
    // hides it until there are two.
    this.rosterFull.visible = mode === FULL_ABOVE_LIMIT ? count > limit : count >= limit;
  }
}
