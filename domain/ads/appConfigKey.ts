/** The app's settings with those of the ad slots, and the day they came. The home page stores them; banners and bus pages read them. */
export const APP_CONFIG_KEY = 'amzzg7ymauq46n1qvv';
