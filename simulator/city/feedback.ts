import { addFeedback, feedbackTypes } from '../../contract/feedback';
import { answerUser, type CityPart, Refusal } from './answer';

const types = ['公交到站', '乘车码', '充值支付', '商城订单', '每日试用', '其他建议'].map((TYPE, index) => ({
  TYPE,
  TYPE_ID: String(index + 1),
}));

/** Takes what users have to say. Nobody answers yet. */
export const feedback: CityPart = () => [
  answerUser(feedbackTypes, () => ({ LIST: types })),
  answerUser(addFeedback, ({ TYPE_ID, CONTENT, PHONE_NO }) => {
    if (!types.some((type) => type.TYPE_ID === TYPE_ID)) throw new Refusal('FBK100001', '请选择问题类型');
    if (!CONTENT.trim()) throw new Refusal('FBK100002', '请输入反馈内容');
    if (PHONE_NO !== undefined && !/^1\d{10}$/.test(PHONE_NO))
      throw new Refusal('FBK100003', '手机号码格式错误');
    return {};
  }),
];
