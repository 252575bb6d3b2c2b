import { defineGlobals } from '../defineGlobals';

const isAndroid = /android|linux/.test(navigator.userAgent.toLowerCase());

defineGlobals({
  isAndroid,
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
  APP_CARD_PAYMENT_SUCCESS_THIRD_SOURCE: isAndroid ? 'gxut13736488160159hisjri' : 'szqr63532984643291yvlfif',
  APP_LINE_PLAN_THIRD_SOURCE: isAndroid ? 'cbdc18727970174289hulwsk' : 'hnod93303788637809lnzugr',
});
