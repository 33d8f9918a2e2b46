/** The description of one tab of a `TabBar`. `P` is what its window names its pages by. */
export class TabData<P = number> {
  constructor(
    public width: number,
    public height: number,
    public title: string,
    public upSource: string,
    public selectSource: string,
    /** Mirrors both pictures. */
    public isReversal = false,
    /** The label's size; 0 keeps the button's own. */
    public size = 0,
    public bold = false,
    public page?: P,
    /** Whether the up picture stays under the selected one. */
    public isShowAll = true,
    public isScale = true,
    _unused: unknown = null,
    /** The width at which the label wraps; 0 for none. */
    public labWidth = 0,
  ) {}
}
