import { Image } from '#core/lib/Image';
import { DupConst } from '#protocol';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { Label } from '#ui/widgets/Label';
import { DupCruSadeManager } from '../crusade/DupCruSadeManager';
import { DupCutAreaManager } from '../cutArea/DupCutAreaManager';
import { DupStepManager } from '../step/DupStepManager';
import { DupTrialManager } from '../trial/DupTrialManager';
import type { DupGossipRankVo } from './DupGossipRankVo';
import type { DupRankedManagerBase } from './DupRankedManagerBase';
import { RANK_GREY } from './rankTexts';

const ROW = { width: 803, height: 44 };
const COLUMNS = [
  { x: 0, width: 170 },
  { x: 170, width: 213 },
  { x: 350, width: 260 },
  { x: 580, width: 210 },
];

function stageNameOf({ dupType, value }: DupGossipRankVo): string {
  const managers: Record<number, { getInstance(): DupRankedManagerBase } | undefined> = {
    [DupConst.TYPE_CRUSADE]: DupCruSadeManager,
    [DupConst.TYPE_STEP]: DupStepManager,
    [DupConst.TYPE_CUTAREA]: DupCutAreaManager,
    [DupConst.TYPE_TRIAL]: DupTrialManager,
  };
  return managers[dupType]?.getInstance().getStageName(value) ?? String(value);
}

/** A row of a dungeon's ranking: rank, name, furthest stage and power. */
export class DupTuPoRankItem extends BaseItemRenderer<DupGossipRankVo | undefined> {
  private stripe: Image;
  private columns: Label[];

  protected override configUI(): void {
    this.set(ROW);
    this.stripe = this.add(new Image('dupSkin_json.tupoRank_kuang_png'), ROW);
    const look = { y: 11, size: 22, textColor: RANK_GREY, textAlign: 'center' } as const;
    this.columns = COLUMNS.map((place) => this.add(new Label(), { ...place, ...look }));
  }

  protected override dataChanged(): void {
    const entry = this.data;
    if (!entry) return;
    this.stripe.visible = entry.rank % 2 === 0;
    const values = [entry.rank, entry.playerName, stageNameOf(entry), entry.power];
    for (const [index, column] of this.columns.entries()) column.text = String(values[index]);
  }
}
