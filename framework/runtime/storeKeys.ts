// The entries of the web view's store through which pages speak to one another. Every key stands here once.

/** The session id. Written by the login views, emptied by a logout; read by every page. */
export const SESSION_KEY = 'VENMARSESSION';

/** The user record, a JSON object. Written by the login and profile pages; read by every page. */
export const USER_KEY = 'VENMARUSERBEAN';

/** Undone point tasks: trigger id to task id. Rebuilt by the login and point-task pages; read after calls. */
export const UNDONE_TASKS_KEY = 'waognqvljwrsqgslotzz8kbfraiygu15pjx';

/** The outer page to show. Written by whoever opens the outer-page host; read by the host. */
export const OUT_PAGE_KEY = 'outpagejo';

/** The app configuration with the ad settings. Written by the home page; read by banners and bus pages. */
export const APP_CONFIG_KEY = 'amzzg7ymauq46n1qvv';

/** The card application under way, with the identity number. Written by the cloud-card page; read by its progress page. */
export const CARD_APPLICATION_KEY = 'oqzqztxm87738pi';

/** What belongs to the user and leaves the phone with the session. */
export const PERSONAL_KEYS = [UNDONE_TASKS_KEY, CARD_APPLICATION_KEY];
