import { PopTabView } from '#ui/base/PopTabView';
import { BookManager } from '../BookManager';
import type { SectionList } from './SectionList';

/** A page of the collection book. It asks for its list at each showing, and lights what the answer names. */
export abstract class BookPageBase<Template extends { tid: number }> extends PopTabView {
  protected list: SectionList<Template>;

  constructor(private readonly page: number) {
    super();
  }

  protected override active(): void {
    this.listen(BookManager.getInstance(), BookManager.UPDATE_DATA, () => this.list.updateActive());
    this.list.updateActive();
    BookManager.getInstance().emit(BookManager.BOOK_REQ, this.page);
  }
}
