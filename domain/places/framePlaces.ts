import { NoticePlace } from './cityPlaces';

/** What the pages behind the shell's home tabs know by name. They open all others without title-bar flags. */
export const framePlaces = { NoticePlace };
