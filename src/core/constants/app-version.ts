/** The app's version, which stands only here: what the server is told, and what every asset address carries. */
export const APP_VERSION = '2.0.6';
