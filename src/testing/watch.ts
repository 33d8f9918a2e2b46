import { GameDispatcher } from '#core/app/GameDispatcher';
import { type Box, type DataEventType, type Emitter, stage, TextBox } from '#engine';

/** The types of the events raised from now on, in their order. */
export function recordEvents<Payloads extends readonly unknown[]>(
  types: readonly [...{ [I in keyof Payloads]: DataEventType<Payloads[I]> }],
  emitter: Emitter = GameDispatcher.getInstance(),
): string[] {
  const raised: string[] = [];
  for (const type of types) emitter.addEventListener(type, () => raised.push(type), raised);
  return raised;
}

/** Every text that shows inside a box. */
export function textsOf(box: Box = stage): string[] {
  if (!box.visible) return [];
  const own = box instanceof TextBox && box.text ? [box.text] : [];
  return [...own, ...box.children.flatMap((child) => textsOf(child))];
}

/** The data of every such event on the bus from now on. */
export function recordData<T>(type: DataEventType<T>): T[] {
  const raised: T[] = [];
  GameDispatcher.getInstance().addEventListener(type, ({ data }) => raised.push(data), raised);
  return raised;
}
