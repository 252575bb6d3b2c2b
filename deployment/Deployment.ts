/** Everything that differs between one operator's app and another's. */
export interface Deployment {
  /** API base, without a "/" at the end. */
  api: string;
  /** API token: goes into every request address and into the signature. */
  token: string;
  /** Signing salt shared with the API server: 24 ASCII letters. */
  salt: string;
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
