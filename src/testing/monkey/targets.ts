import { type Box, DataList, GameTouch, type Point, Rect, stage, TextLink } from '#engine';
import type { Random } from '../../../devserver/game/Random';
import { textsOf } from '../watch';

/** A place where a finger reaches something that listens. */
export interface Target extends Point {
  box: Box;
}

const TOUCHES = [GameTouch.TAP, GameTouch.BEGIN, GameTouch.END, TextLink.TYPE];
/** For a box that others partly cover, or that is touched by its pixels. */
const TRIES_PER_BOX = 6;
const LONGEST_CAPTION = 12;

/** A list hears the taps of all its cells, but each cell is worth a tap of its own. */
const takesTouches = (box: Box) =>
  TOUCHES.some((type) => box.hasEventListener(type)) || box.parent?.parent instanceof DataList;

function listeningBoxesIn(box: Box): Box[] {
  const shown = box.children.filter((child) => child.visible);
  return [...shown.filter(takesTouches), ...shown.flatMap(listeningBoxesIn)];
}

function reach(box: Box, random: Random): Target | undefined {
  const whole = Rect.around(box.getBounds().corners.map(({ x, y }) => box.localToStage(x, y)));
  const area = whole.intersection(new Rect(0, 0, stage.width, stage.height));
  for (let tries = 0; tries < TRIES_PER_BOX && !area.isEmpty; tries++) {
    const x = Math.floor(area.x + random.next() * area.width);
    const y = Math.floor(area.y + random.next() * area.height);
    if (box.contains(stage.fingers.targetAt(x, y))) return { box, x, y };
  }
  return undefined;
}

/** One of the things that a finger can reach now, a small button as likely as a whole map. */
export function chooseTarget(random: Random): Target | undefined {
  const boxes = listeningBoxesIn(stage);
  while (boxes.length > 0) {
    const [box] = boxes.splice(random.between(0, boxes.length - 1), 1);
    const target = reach(box, random);
    if (target) return target;
  }
  return undefined;
}

/** `BagPanel > SimpleButton "使用" at 640,360` */
export function describeTarget({ box, x, y }: Target): string {
  const classes: string[] = [];
  for (let part: Box | null = box; part && part !== stage; part = part.parent) classes.unshift(part.constructor.name);
  const path = classes.filter((name) => !['Box', 'Main', 'GameView'].includes(name)).join(' > ');
  const caption = textsOf(box).at(0)?.slice(0, LONGEST_CAPTION);
  return `${path}${caption ? ` "${caption}"` : ''} at ${x},${y}`;
}
