import type { DevelopmentSettings } from '../../deployment/development';

declare global {
  interface Window {
    /** Set by the development server, never by a shipped page. */
    developmentSettings?: DevelopmentSettings;
  }
}

/** Whether the page runs in a desktop browser for its developer. Shipped pages hold none of what hangs on it. */
export const isDevMode: boolean = import.meta.env.DEV && 'developmentSettings' in window;
