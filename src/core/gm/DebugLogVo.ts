/** One line of the debug log. */
export class DebugLogVo {
  constructor(
    readonly type: number,
    readonly content: string,
  ) {}
}
