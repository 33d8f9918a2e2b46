import { type RowOf, raw } from '#core/config/raw';
import { singleton } from '#core/lib/singleton';

const FRAME_ROW = { startFrame: raw.number, endFrame: raw.number, delay: raw.number };

/** The frames of one action in a figure's clip; `delay` is in ms per frame. */
export type ModelFrameConfigVo = RowOf<typeof FRAME_ROW>;

/** Knows which frames of a figure's clip show which action. */
export class ModelManager {
  private models = new Map<number, Map<string, ModelFrameConfigVo>>();

  static getInstance(): ModelManager {
    return singleton(ModelManager);
  }

  parseModelConfigData(table: unknown): void {
    this.models = raw.byId(raw.byName(raw.record(FRAME_ROW)))(table);
  }

  getModelFrame(model: number, action: string): ModelFrameConfigVo | undefined {
    return this.models.get(model)?.get(action);
  }
}
