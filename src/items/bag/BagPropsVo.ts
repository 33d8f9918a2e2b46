import type { PropsVo } from '../PropsVo';

/** What one cell of the bag window shows. */
export interface BagPropsVo {
  /** None in an empty cell. */
  readonly gPropsVo?: PropsVo;
  /** The cell has the locked look. */
  readonly gIsLook?: boolean;
}
