/** Characters that nearly every screen shows; the loader has them drawn while the player reads the bulletin. */
export const COMMON_GLYPHS = [
  '0123456789+-/%:.()，。：！？（）',
  '主公武將軍兵士陣營城國戰鬥力攻擊防禦生命速度技能屬性等級經驗品質階星',
  '元寶銀幣糧草道具裝備碎片材料獎勵禮包商店購買出售使用消耗獲得擁有數量',
  '確定取消領取已未可不足前往挑戰掃蕩升強化合成招募開啟解鎖完成任務活動',
  '每日今天時間分秒次剩餘免費刷新排名第章關卡副本儲值累計最大當前下一萬',
].join('');
