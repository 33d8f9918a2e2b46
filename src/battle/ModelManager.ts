import { type RowOf, raw } from '#core/config/raw';
import { singleton } from '#core/lib/singleton';

const FRAME_ROW = { startFrame: raw.number, endFrame: raw.number, delay: raw.number };
const EQUIP_ROW = { model: raw.number, s_model: raw.number };
/** The one key of a model's row that is no action. */
const ITEM_KEY = 'item';

/** The frames of one action in a figure's clip; `delay` is in ms per frame. */
export type ModelFrameConfigVo = RowOf<typeof FRAME_ROW>;

interface Model {
  readonly actions: ReadonlyMap<string, ModelFrameConfigVo>;
  readonly hasItem: boolean;
}

const readFrames = raw.record(FRAME_ROW);

function readModel(row: unknown): Model {
  const cells = raw.byName((cell) => cell)(row);
  const actions = [...cells].filter(([key]) => key !== ITEM_KEY);
  return {
    actions: new Map(actions.map(([action, frames]) => [action, readFrames(frames)])),
    hasItem: raw.number(cells.get(ITEM_KEY)) === 1,
  };
}

/** Knows which frames of a figure's clip show which action, and which figure shows a piece of equipment. */
export class ModelManager {
  private models = new Map<number, Model>();
  private horses = new Map<number, Model>();
  private equipment = new Map<number, RowOf<typeof EQUIP_ROW>>();

  static getInstance(): ModelManager {
    return singleton(ModelManager);
  }

  parseModelConfigData(table: unknown): void {
    this.models = raw.byId(readModel)(table);
  }

  parseHorseModelConfigData(table: unknown): void {
    this.horses = raw.byId(readModel)(table);
  }

  parseTransformerConfigData(table: unknown): void {
    this.equipment = raw.byId(raw.record(EQUIP_ROW))(table);
  }

  getModelFrame(model: number, action: string): ModelFrameConfigVo | undefined {
    return this.models.get(model)?.actions.get(action);
  }

  getHorseModelFrame(model: number, action: string): ModelFrameConfigVo | undefined {
    return this.horses.get(model)?.actions.get(action);
  }

  /** Whether the figure has a layer of its own for what it carries. */
  getModelHasItem(model: number): boolean {
    return this.models.get(model)?.hasItem ?? false;
  }

  /** 0 for equipment that is not drawn. */
  getEquipModelId(equipTid: number, small = false): number {
    const row = this.equipment.get(equipTid);
    return (small ? row?.s_model : row?.model) ?? 0;
  }
}
