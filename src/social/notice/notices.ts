import type { Feature } from '#core/app/Feature';
import { NoticeController } from './NoticeController';

/** What the server has to tell. */
export const notices: Feature = {
  controllers: [NoticeController],
};
