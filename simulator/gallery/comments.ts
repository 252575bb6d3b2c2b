import { html } from 'lit';
import type { BuyerComment } from '../../domain/comments/BuyerComment';
import '../../domain/comments/CommentCell';
import '../../domain/comments/CommentIntroModule';
import '../../domain/comments/CommentStar';
import { cityPicture } from './cityPicture';
import type { Section } from './Section';

const picture = (name: string) => {
  const address = cityPicture(name, 300, 300);
  return { small: address, big: address };
};

const short: BuyerComment = {
  id: '1',
  rank: 0,
  icon: '',
  writer: '赵志强',
  time: '2018-03-09 14:05:00',
  text: '包装很好，第二天就到了。',
  pictures: [],
};

const long: BuyerComment = {
  ...short,
  icon: cityPicture('晓', 80, 80),
  writer: '泓岭老市民坐了三十年一路车的退休教师李建国',
  text: '早上七点灌的开水，晚上七点还有点烫嘴，冬天在站台等车的时候特别管用。'.repeat(4),
  pictures: ['茶壶', '茶杯', '茶叶', '雨伞', '背包'].map(picture),
};

const cell = (comment: BuyerComment) => html`<comment-cell .comment=${comment}></comment-cell>`;

export const comments: Section = {
  title: '评价',
  content: html`
    <h3>comment-cell</h3>
    ${cell(short)} ${cell(long)} ${cell({ ...long, rank: 1 })}
    <h3>comment-cell preview</h3>
    <div class="card"><comment-cell preview .comment=${{ ...long, rank: 1 }}></comment-cell></div>
    <h3>comment-intro-module</h3>
    <comment-intro-module class="card" .count=${24} .comment=${long}></comment-intro-module>
    <h3>comment-star</h3>
    <div class="card inside"><comment-star starLevel="4"></comment-star></div>
  `,
};
