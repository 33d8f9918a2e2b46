/*
 * Lists the generals in a mount's exclusive list, one line each, stacked by the height each line
 * turns out to have. A rider in a later form is traced back to his base id, since the list is
 * compared with that id. Owners without a configuration are dropped, and without any owner the
 * section is hidden.
 */
import { HorseManager } from '#equipment/mounts/HorseManager';
import { UpQualityManager } from '#generals/data/growth/UpQualityManager';
import { MasterManager } from '#generals/data/MasterManager';
import type { PropsVo } from '../../PropsVo';
import { HorseExclusiveTipsItem } from './HorseExclusiveTipsItem';
import { LineList } from './LineList';
import type { SectionStyle } from './SectionStyle';
import { TipSection } from './TipSection';

/** The generals that a mount is made for. Their later forms count as well, and are named when they ride it. */
export class HorseExclusiveSection extends TipSection<PropsVo> {
  private readonly lines = this.body.add(new LineList(() => new HorseExclusiveTipsItem().fit(this.style)));

  constructor(style: SectionStyle) {
    super(style, 'exclusiveGenerals');
  }

  protected override fill({ tid, generalTid }: PropsVo): boolean {
    const row = HorseManager.getInstance().getBaseVoByTid(tid);
    if (!row) return false;
    const owners = row.exclusiveList.filter((owner) => MasterManager.getInstance().getMasterConfigVo(owner));
    const rider = UpQualityManager.getInstance().getBaseTidByTargetTid(generalTid);
    let y = 0;
    this.lines.show(owners, (line, owner) => {
      line.setData(owner === rider ? generalTid : owner, row.attList, owner === rider);
      line.y = y;
      // Read after `setData`, because the texts decide the height.
      y += line.height + 10;
    });
    return owners.length > 0;
  }
}
