/** A page document of the web root. The build writes one for each row. */
export interface PageDocument {
  /** App folder and page name, as the shell opens it. */
  address: string;
  title: string;
  /** Configuration scripts, in the order in which the document loads them. */
  scripts: ConfigurationScript[];
  /** The module that starts the page. */
  entry: string;
}

export type ConfigurationScript =
  | 'api'
  | 'js/appmoduleconfig'
  | 'js/banner'
  | 'js/busconfig'
  | 'js/flexible'
  | 'js/loginconfig'
  | 'js/moduleloadurl'
  | 'js/my'
  | 'js/sign.min'
  | 'js/taskconfig';

export const pages: PageDocument[] = [
  {
    address: 'city-app/notice.html',
    title: '消息中心',
    scripts: ['js/flexible', 'api', 'js/sign.min'],
    entry: 'city-app/notice/main.ts',
  },
  {
    address: 'city-app/noticedetail.html',
    title: '通知详情',
    scripts: ['js/flexible', 'api', 'js/sign.min'],
    entry: 'city-app/noticedetail/main.ts',
  },
];
