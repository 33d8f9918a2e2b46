import { Container } from 'pixi.js';
import { Emitter } from '../events/Emitter';
import { captured, eventType, type GameEvent } from '../events/GameEvent';
import type { Box } from './Box';

type Same<A, B> = (<T>() => T extends A ? 1 : 2) extends <T>() => T extends B ? 1 : 2 ? true : false;
type IsSettable<T, K extends keyof T> = K extends `_${string}`
  ? false
  : T[K] extends (...args: never[]) => unknown
    ? false
    : Same<Pick<T, K>, { -readonly [P in K]: T[P] }>;

/** Any choice of the settable properties of a `T`. */
export type Props<T> = { [K in keyof T as IsSettable<T, K> extends true ? K : never]?: T[K] };

/** The part of `Box` that is a tree: parent and children, entering and leaving the stage, events that travel. */
export abstract class TreeNode extends Emitter {
  /** Raised on a box and then on all it holds when it comes onto the stage, also on a move between parents. */
  static readonly ADDED_TO_STAGE = eventType('addedToStage');
  /** The counterpart of `ADDED_TO_STAGE`; the two strictly alternate. */
  static readonly REMOVED_FROM_STAGE = eventType('removedFromStage');

  /** Free for the owner's use. */
  name = '';
  _parent: Box | null = null;
  _children: Box[] = [];
  _onStage = false;
  readonly _view: Container = this._createView();

  get parent(): Box | null {
    return this._parent;
  }

  /** The children from the bottom up. Copy the list before adding or removing while you walk it. */
  get children(): readonly Box[] {
    return this._children;
  }

  get numChildren(): number {
    return this._children.length;
  }

  get onStage(): boolean {
    return this._onStage;
  }

  /** Sets several properties, in the order given. */
  set<T extends Box>(this: T, props: Props<T>): T;
  /** Inside a subclass the compiler cannot list the properties of `this`; those of every box still work. */
  set(props: Props<Box>): this;
  set(props: object): this {
    return Object.assign(this, props);
  }

  /** Sets up a child and puts it on top: `this.icon = this.add(new Picture(key), { x: 12, verticalCenter: 0 })`. */
  add<T extends Box>(child: T, props?: Props<T>): T {
    return this.addChild(Object.assign(child, props));
  }

  /** Puts a box on top of the children, taking it from its former parent. */
  addChild<T extends Box>(child: T): T {
    return this.addChildAt(child, this._children.length);
  }

  /** Puts a box at an index; one that is negative or too large means on top. */
  addChildAt<T extends Box>(child: T, index: number): T {
    if (child._parent === this._box) {
      this.setChildIndex(child, index);
      return child;
    }
    if (child.contains(this._box)) throw new Error('A box cannot be put inside itself');
    child.removeFromParent();
    // Its listeners for leaving the stage may have given it a new parent.
    (child._parent as Box | null)?._detach(child);
    const at = index < 0 ? this._children.length : Math.min(index, this._children.length);
    this._children.splice(at, 0, child);
    this._view.addChildAt(child._view, at);
    child._parent = this._box;
    child._parentChanged();
    this._childrenChanged();
    child._syncStage();
    return child;
  }

  /** Takes a child off; a box that is not a child is left alone. */
  removeChild(child: Box): void {
    if (child._parent !== this._box) return;
    this._detach(child);
    child._syncStage();
  }

  removeChildren(): void {
    for (const child of this._children.toReversed()) this.removeChild(child);
  }

  removeFromParent(): void {
    this._parent?.removeChild(this._box);
  }

  /** The child's place from the bottom; -1 for a box that is not a child. */
  getChildIndex(child: Box): number {
    return this._children.indexOf(child);
  }

  /** Moves a child among its siblings without any stage event; a negative or too large index means on top. */
  setChildIndex(child: Box, index: number): void {
    const from = this._children.indexOf(child);
    const last = this._children.length - 1;
    const to = index < 0 ? last : Math.min(index, last);
    if (from < 0 || from === to) return;
    this._children.splice(from, 1);
    this._children.splice(to, 0, child);
    this._reordered();
  }

  /** Orders the children from the bottom up; equal ones keep their order. Cheap enough for every frame. */
  sortChildren(compare: (a: Box, b: Box) => number): void {
    const children = this._children;
    let moved = false;
    // Insertion sort: from one frame to the next the list is nearly sorted.
    for (let i = 1; i < children.length; i++) {
      const child = children[i];
      let at = i;
      for (; at > 0 && compare(children[at - 1], child) > 0; at--) children[at] = children[at - 1];
      children[at] = child;
      moved ||= at !== i;
    }
    if (moved) this._reordered();
  }

  /** Whether the box is this one or lies anywhere inside it. */
  contains(box: Box): boolean {
    for (let node: Box | null = box; node; node = node._parent) if (node === this._box) return true;
    return false;
  }

  /** A bubbling event first goes down from the stage as `captured(type)`, then up from this box. */
  override dispatchEvent(event: GameEvent<unknown>): void {
    if (!event.bubbles) {
      super.dispatchEvent(event);
      return;
    }
    event.target = this;
    const path = this._path();
    const capturedType = captured(eventType(event.type));
    for (let i = path.length - 1; i >= 0 && !event._stopped; i--) path[i]._notify(capturedType, event);
    for (let i = 0; i < path.length && !event._stopped; i++) path[i]._notify(event.type, event);
  }

  /** Every node is a `Box`; the class is only written in several files. */
  get _box(): Box {
    return this as unknown as Box;
  }

  get _depth(): number {
    return this._parent ? this._parent._depth + 1 : 0;
  }

  /** This box and its ancestors, the root last. */
  _path(): Box[] {
    const path: Box[] = [];
    for (let node: Box | null = this._box; node; node = node._parent) path.push(node);
    return path;
  }

  _createView(): Container {
    return new Container();
  }

  abstract _parentChanged(): void;

  abstract _childrenChanged(): void;

  abstract _stageChanged(): void;

  _detach(child: Box): void {
    this._children.splice(this._children.indexOf(child), 1);
    this._view.removeChild(child._view);
    child._parent = null;
    child._parentChanged();
    this._childrenChanged();
  }

  /** Listeners may move boxes meanwhile, so each box asks its parent anew instead of being told. */
  _syncStage(): void {
    const onStage = this._parent?._onStage ?? false;
    if (onStage === this._onStage) return;
    this._onStage = onStage;
    this._stageChanged();
    this.emit(onStage ? TreeNode.ADDED_TO_STAGE : TreeNode.REMOVED_FROM_STAGE);
    if (this._children.length > 0) for (const child of [...this._children]) child._syncStage();
  }

  _reordered(): void {
    const view = this._view;
    for (let i = 0; i < this._children.length; i++) view.children[i] = this._children[i]._view;
    const group = view.renderGroup ?? view.parentRenderGroup;
    if (group) group.structureDidChange = true;
    this._childrenChanged();
  }
}
