import { deployment } from '../../deployment/current';
import { defineGlobals } from '../defineGlobals';

// Absolute also where the static host is the one that serves the pages.
const BASE_URL = new URL(`${deployment.staticWebHost}/zdk/static/zdk30/`, location.href).href;
const TEST_BASE_URL = `${BASE_URL}test`;
const isProd = window.isProd ?? true;
const SHARE_BASE_URL = isProd ? BASE_URL : TEST_BASE_URL;
const privilege = (type: string) => `${BASE_URL}vip/privilegedesc.html?type=${type}`;

defineGlobals({
  isProd,
  BASE_URL,
  TEST_BASE_URL,
  SHARE_BASE_URL,
  trial_sku_desc_url: `${BASE_URL}trial/trialdailydesc.html`,
  trial_sku_share_url: `${SHARE_BASE_URL}share/trial/sharetrialskudetail.html`,
  tryluck_sku_desc_url: `${BASE_URL}trial/tryluckdesc.html`,
  tryluck_sku_share_url: `${SHARE_BASE_URL}share/trial/sharetryluckdetail.html`,
  sku_share_url: `${SHARE_BASE_URL}share/shop/sharesku.html`,
  coupon_get_url: 'shop-app/couponget.html',
  my_point_desc_url: `${BASE_URL}bean/beandesc.html`,
  member_level_url: `${BASE_URL}vip/memberlevelrule.html`,
  member_ranking_url: `${BASE_URL}vip/memberranking.html`,
  priviege_url_badge: privilege('badge'),
  priviege_url_bean: privilege('bean'),
  priviege_url_birth: privilege('birth'),
  priviege_url_coupon: privilege('coupon'),
  priviege_url_ticket: privilege('ticket'),
  priviege_url_try: privilege('try'),
  invite_rule_url: `${BASE_URL}invite/inviterule.html`,
  invite_to_register_url: `${BASE_URL}invite/invitetoregister.html`,
  invite_url: BASE_URL + deployment.invitePath,
  cloud_card_desc: `${BASE_URL}cloudcard/cloudcarddesc.html`,
  staff_card_desc: `${BASE_URL}cloudcard/staffcarddesc.html`,
  cloud_card_agreement: `${BASE_URL}cloudcard/cloudcardagreement.html`,
});
