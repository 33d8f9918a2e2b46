/** One way to obtain an item: the jump code of a screen, and the text of its button. */
export class PropsGetVo {
  constructor(
    readonly uiCode: number,
    readonly name: string,
  ) {}
}
