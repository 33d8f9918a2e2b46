/** The ids of the interior's built-in words. */
export enum InteriorText {
  /**
   * The members below count up from here, to 1472 for the last. Inserting one in the middle shifts
   * the ids after it.
   */
  INFO = 1460,
  UPGRADE,
  SPEED,
  REMOVE,
  OVERVIEW,
  BUILD,
  AT_LIMIT,
  QUEUES,
  IDLE,
  ADD_QUEUE,
  ASK_ADD_QUEUE,
  BUILD_TIME,
  BUILD_COST,
}

/**
 * The Record type demands a text for each id, so a new member without one does not compile.
 */
export const interiorTexts: Record<InteriorText, string> = {
  [InteriorText.INFO]: '詳情',
  [InteriorText.UPGRADE]: '升級',
  [InteriorText.SPEED]: '加速',
  [InteriorText.REMOVE]: '拆除',
  [InteriorText.OVERVIEW]: '一覽',
  [InteriorText.BUILD]: '建造',
  [InteriorText.AT_LIMIT]: '此類建築已達上限，請先升級官府',
  [InteriorText.QUEUES]: '建造隊列 {0}/{1}',
  [InteriorText.IDLE]: '空閒中',
  [InteriorText.ADD_QUEUE]: '增加隊列',
  [InteriorText.ASK_ADD_QUEUE]: '是否開啟第{0}個建造隊列？',
  [InteriorText.BUILD_TIME]: '建造時間：',
  [InteriorText.BUILD_COST]: '建造花費：',
};
