import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';

/** The ways into the world's wars, and the functions that open them. */
export class MeleeEnterConst {
  static readonly WAR = 1;
  /** Has no card: it is entered by its own icon. */
  static readonly DEFENSE = 2;
  /** The cards of the world panel; 0 is one that is yet to come. */
  static readonly TYPE_LIST: readonly number[] = [MeleeEnterConst.WAR, 0, 0];

  /** 0 for a type without a function. */
  static getFunctionIdByType(type: number): number {
    if (type === MeleeEnterConst.WAR) return FunctionOpenConst.FUNOPEN_COUNTRY_WAR;
    return type === MeleeEnterConst.DEFENSE ? FunctionOpenConst.FUNOPEN_DEFENSE : 0;
  }

  static getFunctionIsOpenByType(type: number): boolean {
    const functionId = MeleeEnterConst.getFunctionIdByType(type);
    return functionId > 0 && FunctionOpenManager.getInstance().isOpen(functionId);
  }
}
