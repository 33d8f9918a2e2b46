import type { Feature } from '#core/app/Feature';
import { NoticeController } from './notice/NoticeController';

export const social: Feature = {
  controllers: [NoticeController],
};
