/** Somebody's words about goods that they bought. */
export interface PastComment {
  /** How long ago. */
  hours: number;
  writer: string;
  star: number;
  /** May hold markup, as everything that people send. */
  content: string;
  photos?: number;
  isRecommended?: boolean;
}

const essay = [
  '用了一个月才来写。早上七点灌的开水，晚上七点还有点烫嘴，冬天在站台等车的时候特别管用。',
  '杯盖有两层，外面一层可以当小杯子，给孩子分水喝正好；里面一层按一下就能喝，不用拧开，坐公交晃也不会洒。',
  '清洗也方便，密封圈能拆下来，装回去的时候注意方向，装反了会漏水。',
  '唯一的小缺点是放进车上的杯架稍微有点紧，套个杯套就好了。颜色和图片上一样，同事看到都问在哪里买的。',
].join('');

/** What is said of the goods that everybody buys, the newest first. */
export const manyComments: PastComment[] = [
  { hours: 2, writer: '林晓', star: 5, content: essay, photos: 3, isRecommended: true },
  { hours: 5, writer: '赵志强', star: 5, content: '包装很好，第二天就到了。', photos: 1 },
  {
    hours: 9,
    writer: '好奇的人',
    star: 4,
    content: '<b>赞</b> 价格 < 预期 &amp; 质量好<img src="x" onerror="alert(\'comment\')">',
  },
  { hours: 20, writer: '泓岭老市民坐了三十年一路车的退休教师李建国和他的孙女', star: 5, content: '好' },
  { hours: 26, writer: '孙悦', star: 4, content: '送给爸爸的，他很喜欢。', photos: 9, isRecommended: true },
  { hours: 49, writer: '周敏', star: 3, content: `有一点点色差，客服态度不错。\n${essay}` },
  ...Array.from({ length: 18 }, (_, index) => ({
    hours: 60 + index * 31,
    writer: `乘客${3107 + index * 211}`,
    star: 5 - (index % 3),
    content: ['很实用，会回购。', '和描述一致。', '物流快，东西也好。', '一般般，对得起价格。'][index % 4]!,
    photos: index % 5 === 0 ? 2 : 0,
  })),
];
