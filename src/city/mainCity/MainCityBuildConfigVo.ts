import { raw } from '#core/config/raw';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import type { FunctionOpenVo } from '#guide/FunctionOpenVo';

const readRow = raw.record({
  systemId: raw.number,
  name: raw.text,
  posX: raw.number,
  posY: raw.number,
  ui_code: raw.number,
  namePosX: raw.number,
  namePosY: raw.number,
});

/** One building of the main city: where it stands and which function it opens. */
export class MainCityBuildConfigVo {
  id = 0;
  /** The id of its function. */
  systemId = 0;
  name = '';
  /** The middle of its picture, in the city's pixels. */
  posX = 0;
  posY = 0;
  /** The jump code that a tap opens; 0 for none. */
  uiCode = 0;
  /** The middle of its name plate, in the city's pixels. */
  namePosX = 0;
  namePosY = 0;

  get isOpened(): boolean {
    return this.uiCode !== 0 && FunctionOpenManager.getInstance().isOpen(this.systemId);
  }

  get openConfigVo(): FunctionOpenVo | null {
    return FunctionOpenManager.getInstance().getFunctionOpenVo(this.systemId);
  }

  parseData(id: number, row: unknown): this {
    const { ui_code: uiCode, ...fields } = readRow(row, String(id));
    return Object.assign(this, { id, uiCode }, fields);
  }
}
