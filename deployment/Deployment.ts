/** Everything that differs between one operator's app and another's. */
export interface Deployment {
  /** API base, without a "/" at the end. */
  api: string;
  /** API token: goes into every request address and into the signature. */
  token: string;
  /** Package version tag: "α" an internal test build, "β" a release build. */
  versions: string;
  isProd: boolean;
  /** User source label of the package. */
  source: string;
  cityname: string;
  cityappname: string;
  /** Customer-service telephone number. */
  serviceTel: string;
  /** Host of the static description and share pages, without a "/" at the end. */
  staticWebHost: string;
  /** Path of the invitation page below the static pages. */
  invitePath: string;
  /** Writes the framework's log lines to the console; personal and secret values are masked. */
  logdebug: boolean;
  /** Milliseconds after which every request is given up; 0 leaves it to the call. */
  apiDelayTime: number;
}

/** What only the bus pages need. */
export interface BusDeployment {
  /** City code that every call of the bus pages carries. */
  citycode: string;
  /** Address of the error texts, seen from a bus page. */
  error_txt: string;
  /** Writes the log lines of the bus pages to the console; personal and secret values are masked. */
  log_status: boolean;
  /** Bucket of the object storage for reported photos, the host it is reached at, and the folder in it. */
  ossBucket: string;
  ossEndpoint: string;
  ossPath: string;
  /** App id of the WeChat official account in whose menu the bus pages stand. */
  appid: string;
  /** Leaves room for the status bar above the header of modal bus pages, on Android and on iOS. */
  alert_header1: boolean;
  alert_header2: boolean;
  /** Key of the map service that names a position. */
  mapKey: string;
  /** City codes of the deployments whose line page shows the server's own words about the fare. */
  citiesWithFareNotes: string[];
  /** City codes of the deployments whose line page marks the last bus. */
  citiesWithLastBus: string[];
  /** City codes of the deployments whose route plans show no fares. */
  citiesWithoutFares: string[];
}
