import type { Feature } from '#core/app/Feature';
import { OperationActivityBaseController } from './operation/OperationActivityBaseController';

export const activities: Feature = {
  controllers: [OperationActivityBaseController],
};
