/** With what a page runs in a desktop browser, without a phone. Only development builds read it. */
export interface DevelopmentSettings {
  api: string;
  token: string;
  cityname: string;
  cityappname: string;
  /** A session that the test server knows. */
  sessionId: string;
}

/** The city on the desk: `npm start` runs it beside the development server. */
export const developmentSettings: DevelopmentSettings = {
  api: '/city-api',
  token: 'morqel',
  cityname: '泓岭（测试）',
  cityappname: '泓岭行（测试）',
  sessionId: 'D3E5K0000000000000000000000TEST1',
};
