import type {
  AboutTexts,
  AdSlots,
  BusDeployment,
  Deployment,
  ErrorTexts,
  Features,
  OutsideAdSlots,
} from './Deployment';

/** The city on the desk. An operator's build names a file like this one in DEPLOYMENT. */
export const deployment: Deployment = {
  api: '/city-api',
  token: 'morqel',
  versions: 'α',
  isProd: true,
  source: 'GoogleMarket',
  cityname: '泓岭',
  cityappname: '泓岭行',
  serviceTel: '0000-12345',
  staticWebHost: '',
  invitePath: 'invite/invite.html',
  logdebug: true,
  apiDelayTime: 0,
  // A real city adds its time zone, such as "utcOffset: 480". This one has that of its desk, as the simulated phone tells.
};

export const features: Features = {
  NEED_RECOMMEND: false,
  NEED_SERVICE: false,
  NEED_POINT_TASK: false,
  NEED_DISCOUNT_LOGO: true,
  NEED_RECORD_POINT: false,
  NEED_THIRD_ADS: false,
  NEED_COMPLAINT: false,
};

export const aboutTexts: AboutTexts = {
  app_introduction:
    '泓岭行由泓岭公交集团运营：查实时公交、买车票、刷码乘车、给公交卡充值，还有商城和每日试用。',
  app_website: 'https://www.hongling.example',
  app_operator: '泓岭公共交通集团有限公司',
  app_supporter: '泓岭市智慧出行服务中心',
};

export const adSlots: AdSlots = {
  APP_HOME_MIDDLE_BANNER: 'app_home_middle_banner',
  APP_VIRTUAL_APPLY_SUCCESS: 'app_virtual_apply_success',
  APP_CARD_RECHARGE_SUCCESS: 'app_card_recharge_success',
  APP_CARD_PAYMENT_SUCCESS: 'app_card_payment_success',
  APP_VIRTUAL_RECHARGE: 'app_virtual_recharge',
  APP_VIRTUAL_STAFF_RECHARGE: 'app_virtual_staff_recharge',
  APP_BOOK_MEAL: 'app_book_meal',
  APP_PAYMENT_SUCCESS: 'app_payment_success',
  APP_BUS_CARD_PAYMENT_SUCCESS: 'app_card_payment_success_big',
  APP_GIFT_LIST: 'app_gift_list',
  APP_ROUTE_DETAIL: 'app_route_detail',
  APP_ROUTE_PLANNING_DETAIL: 'app_route_planning_detail',
  APP_SERVICE_BANNER: 'app_service_banner',
  APP_BUSROUTE_DETAIL: 'app_busroute_detail',
};

export const outsideAdSlots: Record<'android' | 'ios', OutsideAdSlots> = {
  android: {
    APP_CARD_PAYMENT_SUCCESS_THIRD_SOURCE: 'gxut13736488160159hisjri',
    APP_LINE_PLAN_THIRD_SOURCE: 'cbdc18727970174289hulwsk',
  },
  ios: {
    APP_CARD_PAYMENT_SUCCESS_THIRD_SOURCE: 'szqr63532984643291yvlfif',
    APP_LINE_PLAN_THIRD_SOURCE: 'hnod93303788637809lnzugr',
  },
};

export const busDeployment: BusDeployment = {
  citycode: '330799',
  error_txt: '../strings.xml',
  log_status: true,
  // The desk keeps the photos: browsers look for *.localhost at home.
  ossBucket: 'photos',
  ossEndpoint: `localhost:${globalThis.location?.port}`,
  ossPath: 'desk/photos/bus/',
  appid: 'wx0000000000000000',
  alert_header1: false,
  alert_header2: false,
  mapKey: '',
  citiesWithFareNotes: [],
  citiesWithLastBus: [],
  citiesWithoutFares: [],
};

export const errorTexts: ErrorTexts = {
  400001: '请求未通过校验，请核对手机时间后重试',
  400003: '服务器开小差了，请稍后再试',
  400004: '登录已失效，请重新登录',
  400011: '服务器开小差了，请稍后再试',
  BUS100001: '没有找到这条线路',
  BUS100002: '请选择问题类型并填写问题描述',
  WX100001: '微信授权已失效，请重新登录',
};

/** Signs the calls, as the API server knows: 24 ASCII letters. Only the signing script carries it. */
export const salt = 'AbCdEfGhIjKlMnOpQrStUvWx';
