export const CampaignText = {
  NOT_REACHED: 1480,
  LEVEL: 1481,
  GUARD: 1482,
  DEFENDERS: 1483,
  DROPS: 1484,
  PLAYER_EXP: 1485,
  MASTER_EXP: 1486,
  FOOD_COST: 1487,
  FIGHT: 1488,
  CONQUERED: 1489,
} as const;

export const campaignTexts = {
  [CampaignText.NOT_REACHED]: '請先攻下{0}',
  [CampaignText.LEVEL]: '城池等級',
  [CampaignText.GUARD]: '守軍',
  [CampaignText.DEFENDERS]: '守城武將',
  [CampaignText.DROPS]: '可能獲得',
  [CampaignText.PLAYER_EXP]: '主公經驗',
  [CampaignText.MASTER_EXP]: '武將經驗',
  [CampaignText.FOOD_COST]: '消耗糧草',
  [CampaignText.FIGHT]: '出征',
  [CampaignText.CONQUERED]: '此城已歸我軍所有',
};
