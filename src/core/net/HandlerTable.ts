interface CallBackVo {
  callBack: (message: never) => void;
  thisObject: unknown;
}

/** Handlers by message number, each pair of function and owner once, called in order of adding. */
export class HandlerTable {
  /** The lists are replaced, never changed, so a handler may add and remove handlers. */
  private readonly lists = new Map<number, readonly CallBackVo[]>();

  has(number: number): boolean {
    return this.lists.has(number);
  }

  add(number: number, callBack: (message: never) => void, thisObject: unknown): void {
    const list = this.lists.get(number) ?? [];
    if (list.some((it) => it.callBack === callBack && it.thisObject === thisObject)) return;
    this.lists.set(number, [...list, { callBack, thisObject }]);
  }

  remove(number: number, callBack: (message: never) => void, thisObject: unknown): void {
    const rest = this.lists.get(number)?.filter((it) => it.callBack !== callBack || it.thisObject !== thisObject);
    if (rest?.length) this.lists.set(number, rest);
    else this.lists.delete(number);
  }

  /** One feature's fault must not keep the message from the others. */
  call(number: number, message: unknown): void {
    for (const { callBack, thisObject } of this.lists.get(number) ?? []) {
      try {
        callBack.call(thisObject, message as never);
      } catch (error) {
        reportError(error);
      }
    }
  }
}
