import type { LogTypeEntry } from '#host/HostPage';

/** The tabs and log types of the debug panel. The page names a type by its position in `getTypeList`. */
export class DebugConst {
  static readonly TAB_LOG = 0;

  static readonly TYPE_ALL = 0;
  static readonly TYPE_INFO = 1;
  static readonly TYPE_WARN = 2;
  /** Logged errors, and those that nobody caught. */
  static readonly TYPE_ERROR = 3;

  static getTypeList(): LogTypeEntry[] {
    return [
      { type: DebugConst.TYPE_ALL, value: '全部' },
      { type: DebugConst.TYPE_INFO, value: '訊息' },
      { type: DebugConst.TYPE_WARN, value: '警告' },
      { type: DebugConst.TYPE_ERROR, value: '錯誤' },
    ];
  }
}
