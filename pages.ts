/** A page document of the web root. The build writes one for each row. */
export interface PageDocument {
  /** App folder and page name, as the shell opens it. */
  address: string;
  title: string;
  /** Configuration scripts, in the order in which the document loads them. */
  scripts: ConfigurationScript[];
  /** The module that starts the page. */
  entry: string;
  /** A file with what stands on the screen before any script has run; the view comes below it. */
  markup?: string;
  /** What its address says, for a page that needs it: the desk and the stories open it so. */
  example?: string;
}

/** A page without a script finds that script's settings empty. */
export type ConfigurationScript =
  /** Address and token of the API server, and the city's name. */
  | 'api'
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
    entry: 'city-app/home/main.ts',
    markup: 'city-app/home/header.html',
  },
  {
    address: 'city-app/service.html',
    title: '城市服务',
    scripts: ['api', 'js/sign.min', 'js/flexible', 'js/banner'],
    entry: 'city-app/service/main.ts',
  },
  {
    address: 'city-app/notice.html',
    title: '消息中心',
    scripts: cityScripts,
    entry: 'city-app/notice/main.ts',
  },
  {
    address: 'city-app/noticedetail.html',
    title: '通知详情',
    scripts: cityScripts,
    entry: 'city-app/noticedetail/main.ts',
  },
  {
    address: 'city-app/login.html',
    title: '登录',
    scripts: ['js/flexible', 'api', 'js/appmoduleconfig', 'js/sign.min'],
    entry: 'city-app/login/main.ts',
  },
  {
    address: 'city-app/bindphone.html',
    title: '绑定手机',
    scripts: cityScripts,
    entry: 'city-app/bindphone/main.ts',
  },
  {
    address: 'city-app/modifyloginpwd.html',
    title: '修改登录密码',
    scripts: [...cityScripts, 'js/taskconfig'],
    entry: 'city-app/modifyloginpwd/main.ts',
  },
  {
    address: 'city-app/setloginpwd.html',
    title: '设置登录密码',
    scripts: [...cityScripts, 'js/taskconfig'],
    entry: 'city-app/setloginpwd/main.ts',
  },
  {
    address: 'bus-app/SearchCar.html',
    title: '查公交',
    scripts: busScripts,
    entry: 'bus-app/SearchCar/main.ts',
  },
  {
    address: 'bus-app/SearchCar_search.html',
    title: '查公交',
    scripts: busScripts,
    entry: 'bus-app/SearchCar_search/main.ts',
    example: 'type=Bus&txt=1',
  },
  {
    address: 'bus-app/lineDetails.html',
    title: '线路规划',
    scripts: busScripts,
    entry: 'bus-app/lineDetails/main.ts',
  },
  {
    address: 'bus-app/routePlan.html',
    title: '',
    scripts: busScripts,
    entry: 'bus-app/routePlan/main.ts',
    example:
      'START_ADRESS=人民广场&START_LOACTION_LNG=119.65&START_LOACTION_LAT=29.08' +
      '&END_ADRESS=高铁南站&END_LOACTION_LNG=119.65&END_LOACTION_LAT=29.035983',
  },
  {
    address: 'bus-app/routeDetails.html',
    title: '',
    scripts: busScripts,
    entry: 'bus-app/routeDetails/main.ts',
  },
  {
    address: 'bus-app/search.html',
    title: '搜索',
    scripts: busScripts,
    entry: 'bus-app/search/main.ts',
  },
  {
    address: 'bus-app/wx_index.html',
    title: '搜索',
    scripts: busScripts,
    entry: 'bus-app/wx_index/main.ts',
  },
  {
    address: 'bus-app/siteDetails_search.html',
    title: '搜索',
    scripts: busScripts,
    entry: 'bus-app/siteDetails_search/main.ts',
  },
  {
    address: 'bus-app/Line.html',
    title: '',
    scripts: busScripts,
    entry: 'bus-app/Line/main.ts',
    example: 'BUS_DIRECTION=1&NAME=12&ID=1012',
  },
  {
    address: 'bus-app/Notice_detail.html',
    title: '',
    scripts: busScripts,
    entry: 'bus-app/Notice_detail/main.ts',
  },
  {
    address: 'bus-app/collection.html',
    title: '收藏',
    scripts: busScripts,
    entry: 'bus-app/collection/main.ts',
  },
  {
    address: 'bus-app/add_search_name.html',
    title: '自定义名称',
    scripts: busScripts,
    entry: 'bus-app/add_search_name/main.ts',
  },
  {
    address: 'bus-app/correction.html',
    title: '纠错',
    scripts: busScripts,
    entry: 'bus-app/correction/main.ts',
  },
  {
    address: 'bus-app/siteDetails.html',
    title: '',
    scripts: busScripts,
    entry: 'bus-app/siteDetails/main.ts',
    example: 'NAME=人民广场&ID=1301&START_LOACTION_LNG=119.65&START_LOACTION_LAT=29.08',
  },
];
