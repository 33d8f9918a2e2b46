/** The words of the bag's own views. */
export const bagTexts = {
  1200: '容量',
  1201: '持有',
  1202: '使用等級：{0}',
  1203: '有效期至 {0}',
  1204: '{0}　已分配 {1}/{2}',
  1205: '合成進度：{0}',
};
