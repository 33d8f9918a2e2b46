import { singleton } from '#core/lib/singleton';

/** Opens the one panel of a class, and gives it to be filled. */
export function opened<Panel extends { open(): void }>(type: new () => Panel): Panel {
  const panel = singleton(type);
  panel.open();
  return panel;
}
