import { WebInterfaceUtil } from '../app/WebInterfaceUtil';
import { singleton } from '../lib/singleton';

/** Until the first entry the loading view lies over the whole game; it steps aside while anything here needs the player. */
export class LoadingCover {
  private readonly shown = new Set<object>();

  static getInstance(): LoadingCover {
    return singleton(LoadingCover);
  }

  set(view: object, isShown: boolean): void {
    if (isShown) this.shown.add(view);
    else this.shown.delete(view);
    WebInterfaceUtil.setLoadingCovered(this.shown.size > 0);
  }
}
