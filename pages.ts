/** A page document of the web root. The build writes one for each row; main.ts in the folder of its name starts it. */
export interface PageDocument {
  /** App folder and page name, as the shell opens it. */
  address: string;
  /** Empty where the page itself says what it is for, so that nothing else is read before. */
  title: string;
  /** Configuration scripts, in the order in which the document loads them. */
  scripts: ConfigurationScript[];
  /** A file with what stands on the screen before any script has run; the view comes below it. */
  markup?: string;
  /** What its address says, for a page that needs it: the desk and the stories open it so. */
  example?: string;
}

/** A page without a script finds that script's settings empty. */
export type ConfigurationScript =
  /** Address and token of the API server, and the city's name. */
  | 'api'
  /** What the page about the app says. */
  | 'js/abouttexts'
  /** Features that a deployment switches on, and the telephone number of its service. */
  | 'js/appmoduleconfig'
  /** The names of the ad slots. */
  | 'js/banner'
  /** What the bus pages alone are set to. */
  | 'js/busconfig'
  /** The size of a rem, which markup from outside is measured in. */
  | 'js/flexible'
  /** The pages that only open after a login. */
  | 'js/loginconfig'
  /** Addresses of the city's web pages, such as rules, and of pages to share. */
  | 'js/moduleloadurl'
  /** The rows of the page "my". */
  | 'js/my'
  /** Signs calls: needed by every page that makes one. */
  | 'js/sign.min'
  /** Which calls complete a point task: needed by the pages that make them. */
  | 'js/taskconfig';

/** What every page of city-app needs before it starts, and every bus page. */
const cityScripts: ConfigurationScript[] = ['js/flexible', 'api', 'js/sign.min'];
const busScripts: ConfigurationScript[] = ['api', 'js/banner', 'js/busconfig', 'js/sign.min'];

export const pages: PageDocument[] = [
  {
    address: 'city-app/home.html',
    title: '首页',
    scripts: ['js/flexible', 'api', 'js/banner', 'js/sign.min', 'js/taskconfig', 'js/loginconfig'],
    markup: 'city-app/home/header.html',
  },
  {
    address: 'city-app/service.html',
    title: '城市服务',
    scripts: ['api', 'js/appmoduleconfig', 'js/sign.min', 'js/flexible', 'js/banner'],
  },
  {
    address: 'city-app/notice.html',
    title: '消息中心',
    scripts: cityScripts,
  },
  {
    address: 'city-app/noticedetail.html',
    title: '通知详情',
    scripts: cityScripts,
  },
  {
    address: 'city-app/login.html',
    title: '登录',
    scripts: ['js/flexible', 'api', 'js/appmoduleconfig', 'js/sign.min'],
  },
  {
    address: 'city-app/bindphone.html',
    title: '绑定手机',
    scripts: cityScripts,
  },
  {
    address: 'city-app/modifyloginpwd.html',
    title: '修改登录密码',
    scripts: [...cityScripts, 'js/taskconfig'],
  },
  {
    address: 'city-app/setloginpwd.html',
    title: '设置登录密码',
    scripts: [...cityScripts, 'js/taskconfig'],
  },
  {
    address: 'city-app/my.html',
    title: '我',
    scripts: ['api', 'js/my', 'js/appmoduleconfig'],
  },
  {
    address: 'city-app/personalinfo.html',
    title: '个人资料',
    scripts: [...cityScripts, 'js/taskconfig'],
  },
  {
    address: 'city-app/nickname.html',
    title: '修改昵称',
    scripts: [...cityScripts, 'js/taskconfig'],
  },
  {
    address: 'city-app/iccard.html',
    title: '我的公交IC卡',
    scripts: cityScripts,
  },
  {
    address: 'city-app/settings.html',
    title: '设置',
    scripts: cityScripts,
  },
  {
    address: 'city-app/aboutus.html',
    title: '关于我们',
    scripts: ['api', 'js/abouttexts'],
  },
  {
    // The page that opens it says how the title bar reads.
    address: 'city-app/outpage.html',
    title: '',
    scripts: [],
  },
  {
    address: 'city-app/feedback.html',
    title: '问题反馈',
    scripts: cityScripts,
  },
  {
    address: 'city-app/membercenter.html',
    title: '会员中心',
    scripts: [...cityScripts, 'js/moduleloadurl', 'js/appmoduleconfig'],
  },
  {
    address: 'city-app/mypoint.html',
    title: '我的试豆',
    scripts: [...cityScripts, 'js/moduleloadurl'],
  },
  {
    address: 'city-app/ticketlist.html',
    title: '我的卡券',
    scripts: cityScripts,
  },
  {
    address: 'city-app/invalidticketlist.html',
    title: '失效卡券',
    scripts: cityScripts,
    example: 'state=2',
  },
  {
    address: 'city-app/ticketdetail.html',
    title: '卡券详情',
    scripts: cityScripts,
  },
  {
    address: 'city-app/addrlist.html',
    title: '',
    scripts: cityScripts,
  },
  {
    address: 'city-app/newaddr.html',
    title: '',
    scripts: cityScripts,
  },
  {
    address: 'buscard-app/cardcenter.html',
    title: '公交卡办理',
    scripts: cityScripts,
  },
  {
    address: 'buscard-app/binding.html',
    title: '公交卡绑定',
    scripts: [...cityScripts, 'js/taskconfig'],
  },
  {
    address: 'buscard-app/cardapply.html',
    title: '',
    scripts: cityScripts,
  },
  {
    address: 'buscard-app/cardpay.html',
    title: '办卡支付',
    scripts: cityScripts,
  },
  {
    address: 'buscard-app/paysuccess.html',
    title: '支付成功',
    scripts: cityScripts,
  },
  {
    address: 'buscard-app/subsuccess.html',
    title: '提交成功',
    scripts: cityScripts,
  },
  {
    address: 'buscard-app/carddetail.html',
    title: '办卡详情',
    scripts: cityScripts,
  },
  {
    address: 'buscard-app/cardrecord.html',
    title: '',
    scripts: cityScripts,
  },
  {
    address: 'buscard-app/consumerecord.html',
    title: '账单',
    scripts: cityScripts,
  },
  {
    address: 'buscard-app/consumedetail.html',
    title: '账单详情',
    scripts: [...cityScripts, 'js/appmoduleconfig'],
  },
  {
    address: 'buscard-app/cardinfo.html',
    title: '公交云卡',
    scripts: [...cityScripts, 'js/taskconfig'],
  },
  {
    address: 'buscard-app/bookmeal.html',
    title: '订餐',
    scripts: cityScripts,
  },
  {
    address: 'buscard-app/bookmealconfirm.html',
    title: '确认订单',
    scripts: cityScripts,
  },
  {
    address: 'buscard-app/bookmealrecord.html',
    title: '订单列表',
    scripts: cityScripts,
  },
  {
    address: 'buscard-app/virtualcardapply.html',
    title: '输入个人信息',
    scripts: [...cityScripts, 'js/banner'],
  },
  {
    address: 'buscard-app/applyprogress.html',
    title: '申请进度',
    scripts: cityScripts,
  },
  {
    address: 'buscard-app/recharge.html',
    title: '',
    scripts: ['js/flexible', 'js/banner', 'api', 'js/sign.min'],
  },
  {
    address: 'buscard-app/paymentsuccess.html',
    title: '刷卡成功',
    scripts: ['api', 'js/banner', 'js/sign.min', 'js/flexible', 'js/taskconfig'],
    example: 'bus=1&_tv=false',
  },
  {
    address: 'buscard-app/rechargesuccess.html',
    title: '充值中',
    scripts: ['api', 'js/banner', 'js/sign.min', 'js/flexible', 'js/appmoduleconfig'],
  },
  {
    address: 'shop-app/preorder.html',
    title: '确认订单',
    scripts: ['api', 'js/flexible', 'js/banner', 'js/sign.min'],
  },
  {
    address: 'shop-app/refundapplicate.html',
    title: '',
    scripts: ['api', 'js/flexible', 'js/sign.min'],
  },
  {
    address: 'shop-app/refunddetail.html',
    title: '退款详情',
    scripts: ['api', 'js/flexible', 'js/sign.min', 'js/appmoduleconfig'],
  },
  {
    address: 'shop-app/refundgoods.html',
    title: '退货退款',
    scripts: ['api', 'js/flexible', 'js/sign.min'],
  },
  {
    address: 'shop-app/refundlist.html',
    title: '售后服务',
    scripts: ['api', 'js/flexible', 'js/sign.min'],
  },
  {
    // Each result has a title of its own.
    address: 'shop-app/paysuccess.html',
    title: '',
    scripts: ['api', 'js/banner', 'js/flexible', 'js/sign.min'],
    example: 'biz=commonsuccess',
  },
  {
    address: 'shop-app/collection.html',
    title: '收藏的宝贝',
    scripts: [...cityScripts, 'js/appmoduleconfig'],
  },
  {
    address: 'shop-app/staffmall.html',
    title: '员工商城',
    scripts: cityScripts,
  },
  {
    // Its title is the name of the store.
    address: 'shop-app/staffstore.html',
    title: '',
    scripts: cityScripts,
  },
  {
    address: 'shop-app/commentary.html',
    title: '评价',
    scripts: cityScripts,
  },
  {
    address: 'shop-app/commentlist.html',
    title: '评价',
    scripts: cityScripts,
  },
  {
    address: 'shop-app/commentdetail.html',
    title: '评价详情',
    scripts: cityScripts,
  },
  {
    address: 'shop-app/trialcommentary.html',
    title: '试客评价',
    scripts: cityScripts,
  },
  {
    address: 'bus-app/SearchCar.html',
    title: '查公交',
    scripts: busScripts,
  },
  {
    address: 'bus-app/SearchCar_search.html',
    title: '查公交',
    scripts: busScripts,
    example: 'type=Bus&txt=1',
  },
  {
    address: 'bus-app/lineDetails.html',
    title: '线路规划',
    scripts: busScripts,
  },
  {
    address: 'bus-app/routePlan.html',
    title: '',
    scripts: busScripts,
    example:
      'START_ADRESS=人民广场&START_LOACTION_LNG=119.65&START_LOACTION_LAT=29.08' +
      '&END_ADRESS=高铁南站&END_LOACTION_LNG=119.65&END_LOACTION_LAT=29.035983',
  },
  {
    address: 'bus-app/routeDetails.html',
    title: '',
    scripts: busScripts,
  },
  {
    address: 'bus-app/search.html',
    title: '搜索',
    scripts: busScripts,
  },
  {
    address: 'bus-app/wx_index.html',
    title: '搜索',
    scripts: busScripts,
  },
  {
    address: 'bus-app/siteDetails_search.html',
    title: '搜索',
    scripts: busScripts,
  },
  {
    address: 'bus-app/Line.html',
    title: '',
    scripts: busScripts,
    example: 'BUS_DIRECTION=1&NAME=12&ID=1012',
  },
  {
    address: 'bus-app/Notice_detail.html',
    title: '',
    scripts: busScripts,
  },
  {
    address: 'bus-app/collection.html',
    title: '收藏',
    scripts: busScripts,
  },
  {
    address: 'bus-app/add_search_name.html',
    title: '自定义名称',
    scripts: busScripts,
  },
  {
    address: 'bus-app/correction.html',
    title: '纠错',
    scripts: busScripts,
  },
  {
    address: 'bus-app/siteDetails.html',
    title: '',
    scripts: busScripts,
    example: 'NAME=人民广场&ID=1301&START_LOACTION_LNG=119.65&START_LOACTION_LAT=29.08',
  },
  {
    address: 'bus-app/toPay.html',
    title: '电子票',
    scripts: cityScripts,
  },
  {
    address: 'bus-app/TicketDetails.html',
    title: '电子票详情',
    scripts: cityScripts,
  },
  {
    address: 'bus-app/paySuccess.html',
    title: '支付成功',
    scripts: [...cityScripts, 'js/banner'],
    example: 'pay=微信&number=2026010100001&time=2026年01月01日 12:00:00&money=6.00',
  },
  {
    address: 'bus-app/Ticket.html',
    title: '失效电子票',
    scripts: [...cityScripts, 'js/busconfig'],
  },
  {
    address: 'shop-app/sku.html',
    title: '商品详情',
    scripts: [...cityScripts, 'js/moduleloadurl'],
  },
  {
    address: 'shop-app/cart.html',
    title: '我的购物车',
    scripts: [...cityScripts, 'js/moduleloadurl', 'js/appmoduleconfig'],
  },
  {
    address: 'shop-app/couponchoose.html',
    title: '选择优惠券',
    scripts: cityScripts,
  },
  {
    address: 'shop-app/couponget.html',
    title: '领取优惠券',
    scripts: [...cityScripts, 'js/appmoduleconfig'],
  },
  {
    address: 'shop-app/orderlist.html',
    title: '我的订单',
    scripts: [...cityScripts, 'js/appmoduleconfig'],
  },
  {
    // As above, in a tab of the phone: never with recommended goods.
    address: 'shop-app/orderlisttab.html',
    title: '我的订单',
    scripts: cityScripts,
  },
  {
    address: 'shop-app/orderdetail.html',
    title: '订单详情',
    scripts: [...cityScripts, 'js/appmoduleconfig'],
  },
  {
    address: 'shop-app/logistics.html',
    title: '物流详情',
    scripts: cityScripts,
    example: 'biz=logisticsreceive',
  },
  {
    address: 'trial-app/trial.html',
    title: '试客',
    scripts: cityScripts,
  },
  {
    address: 'trial-app/dailytrial.html',
    title: '每日试',
    scripts: [...cityScripts, 'js/moduleloadurl'],
  },
  {
    // Its title is the name of the brand.
    address: 'trial-app/trialbrand.html',
    title: '',
    scripts: cityScripts,
    example: 'brandid=3003',
  },
  {
    address: 'trial-app/trialoptimum.html',
    title: '试客优选',
    scripts: cityScripts,
  },
  {
    address: 'trial-app/trialspeciallist.html',
    title: '专题',
    scripts: cityScripts,
  },
  {
    address: 'trial-app/trialskudetail.html',
    title: '每日试',
    scripts: [...cityScripts, 'js/moduleloadurl', 'js/taskconfig'],
  },
  {
    address: 'trial-app/trialpreorder.html',
    title: '确认订单',
    scripts: [...cityScripts, 'js/banner', 'js/taskconfig'],
  },
  {
    address: 'trial-app/trylucklist.html',
    title: '试手气',
    scripts: [...cityScripts, 'js/moduleloadurl'],
  },
  {
    address: 'trial-app/tryluckjoinrecord.html',
    title: '本期所有参与记录',
    scripts: cityScripts,
  },
  {
    address: 'trial-app/trylucksuccess.html',
    title: '试手气成功',
    scripts: [...cityScripts, 'js/moduleloadurl'],
  },
  {
    address: 'trial-app/tryluckrecord.html',
    title: '试手气记录',
    scripts: cityScripts,
  },
  {
    // As above, in a tab of the phone.
    address: 'trial-app/tryluckrecordtab.html',
    title: '试手气记录',
    scripts: cityScripts,
  },
  {
    address: 'trial-app/tryluckwinrecord.html',
    title: '往期中奖',
    scripts: cityScripts,
  },
  {
    address: 'trial-app/tryluckdetail.html',
    title: '试手气',
    scripts: [...cityScripts, 'js/moduleloadurl', 'js/taskconfig'],
    example: 'skuId=9102&issue=4',
  },
  {
    address: 'trial-app/tryluckpreorder.html',
    title: '确认订单',
    scripts: [...cityScripts, 'js/banner', 'js/taskconfig'],
  },
];
