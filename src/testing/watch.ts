import { GameDispatcher } from '#core/app/GameDispatcher';
import { type Box, type DataEventType, type Emitter, Picture, stage, TextBox } from '#engine';
import { BaseEffect } from '#ui/effect/BaseEffect';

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

/** The texts and pictures that show inside a box, beside effects and running times. */
export function lookOf(box: Box): string[] {
  if (!box.visible || box instanceof BaseEffect) return [];
  const text = box instanceof TextBox ? box.text.replace(/\d+(?=[:分秒s])|(?<=:)\d+/g, 'N') : '';
  const own = box instanceof Picture ? box.source : text;
  return [...(own ? [own] : []), ...box.children.flatMap(lookOf)];
}

/** The data of every such event on the bus from now on. */
export function recordData<T>(type: DataEventType<T>): T[] {
  const raised: T[] = [];
  GameDispatcher.getInstance().addEventListener(type, ({ data }) => raised.push(data), raised);
  return raised;
}
