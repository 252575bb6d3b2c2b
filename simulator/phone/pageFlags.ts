/** How a page address wants its page shown. */
export interface PageFlags {
  title: string;
  titleBar: boolean;
  refresh: boolean;
  backButton: boolean;
  /** File name of the icon on the title bar's right side. */
  menuIcon: string;
  /** CSS colours; empty for the phone's own. */
  titleColour: string;
  barColour: string;
  backColour: string;
  menuColour: string;
}

/** Reads the "_" flags of an address. A modal page draws its own title bar unless it asks for the phone's. */
export function pageFlags(address: URL, modal = false): PageFlags {
  const text = (key: string) => address.searchParams.get(key) ?? '';
  const flag = (key: string, otherwise: boolean) => (text(key) ? text(key) !== 'false' : otherwise);
  return {
    title: text('_t'),
    titleBar: flag('_tv', !modal),
    refresh: flag('_rv', false),
    backButton: flag('_bbv', true),
    menuIcon: text('_rm'),
    titleColour: colour(text('_tc')),
    barColour: colour(text('_bc')),
    backColour: colour(text('_bbc')),
    menuColour: colour(text('_mbc')),
  };
}

/** Addresses also carry colours without their "#". */
const colour = (text: string) => (/^([\da-f]{3}|[\da-f]{6})$/i.test(text) ? `#${text}` : text);
