import type { BusDeployment, Deployment } from './Deployment';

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
};

export const busDeployment: BusDeployment = {
  citycode: '330799',
  error_txt: '../js/strings.xml',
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

/** Signs the calls, as the API server knows: 24 ASCII letters. Only the signing script carries it. */
export const salt = 'AbCdEfGhIjKlMnOpQrStUvWx';
