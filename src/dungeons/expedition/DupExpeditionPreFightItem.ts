import { PrepFightItem } from '#battle/shared/PrepFightItem';

/** A general in the list of the expedition's army selection. */
export class DupExpeditionPreFightItem extends PrepFightItem {}
