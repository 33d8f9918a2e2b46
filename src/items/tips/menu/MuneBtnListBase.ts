import { Box, eventType, GameTouch } from '#engine';
import { SimpleButton } from '#ui/widgets/SimpleButton';

export const CHANGE_SKIN = 'tipsSkin_json.change_png';
export const UNLOAD_SKIN = 'tipsSkin_json.unload2_png';
export const BUILD_SKIN = 'tipsSkin_json.build_png';

/** What one kind of button looks like and does. */
export interface MenuAction<T> {
  skin: string;
  hasDot?(record: T): boolean;
  run(record: T): void;
}

/** The action menu of a card: one picture button for each kind asked for. */
export abstract class MuneBtnListBase<Kind extends number, T> extends Box {
  /** A button has done its work; the payload is its kind. */
  static readonly CLICK_TYPE = eventType<number>('CLICK_TYPE');

  protected abstract readonly actions: Record<Kind, MenuAction<T>>;
  private readonly buttons = new Map<Kind, SimpleButton>();

  constructor(private readonly isHorizontal = false) {
    super();
  }

  setTypeList(kinds: readonly Kind[], record: T, width = 137, height = 66, gap = 8): void {
    this.reset();
    for (const [index, kind] of kinds.entries()) {
      const { skin, hasDot, run } = this.actions[kind];
      const place = this.isHorizontal ? { x: index * (width + gap) } : { y: index * (height + gap) };
      const button = this.add(new SimpleButton(skin), { width, height, ...place });
      if (hasDot?.(record)) button.addBubble();
      const onTap = () => {
        run(record);
        this.emit(MuneBtnListBase.CLICK_TYPE, kind);
      };
      button.addEventListener(GameTouch.TAP, onTap, this);
      this.buttons.set(kind, button);
    }
  }

  getBtnByType(kind: Kind): SimpleButton | undefined {
    return this.buttons.get(kind);
  }

  reset(): void {
    for (const button of this.buttons.values()) button.removeBubble();
    this.buttons.clear();
    this.removeChildren();
  }
}
