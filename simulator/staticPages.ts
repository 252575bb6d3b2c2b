type Text = [title: string, text: string];

/** What the city explains, by the end of its page's address. */
const texts: Record<string, Text> = {
  'trial/trialdailydesc.html': [
    '每日试说明',
    '每天几场，先到先得。用试豆或少量现金申请，收到后请写下您的感受。',
  ],
  'trial/tryluckdesc.html': [
    '试手气说明',
    '选择人次，用试豆参与。人次满后系统抽出一个幸运号码，没有中奖的试豆不退还。',
  ],
  'bean/beandesc.html': ['试豆说明', '乘车、签到和完善资料都能得到试豆，可以用来申请试用和试手气。'],
  'vip/memberlevelrule.html': ['会员等级说明', '成长值越高，等级越高，能享受的权益也越多。'],
  'vip/memberranking.html': ['会员排行', '每周一更新，前十名获得双倍试豆。'],
  'vip/privilegedesc.html': ['会员权益说明', '达到相应的等级后自动生效，不用另外申请。'],
  'cloudcard/cloudcarddesc.html': ['公交云卡说明', '上车时打开二维码，对准扫码机即可，一人一码。'],
  'cloudcard/staffcarddesc.html': ['员工卡说明', '可以乘车、订餐，也可以在员工商城购物。'],
  'cloudcard/cloudcardagreement.html': ['公交云卡使用协议', '请妥善保管手机，不要把二维码交给他人使用。'],
};

/** The title and the text of a page of the city's static host. An article brings its own along. */
export function staticPage({ pathname, searchParams }: URL): Text {
  const [title, text] = texts[pathname.split('/').slice(-2).join('/')] ?? ['说明', decodeURI(pathname)];
  return [searchParams.get('title') ?? title, searchParams.get('text') ?? text];
}
