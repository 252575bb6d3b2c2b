/** A page, or a view inside a page, that others can lead to. Places are compared by identity. */
export interface Place {
  /** The short word that names the place in its family. */
  readonly token: string;
  /** The portable name of the place's page; a view that exists only inside a page has none. */
  readonly module?: string;
  /** The page asks the shell for its pull-down refresh. */
  readonly rv?: boolean;
  /** The page draws its own title bar. */
  readonly titleHidden?: boolean;
}

/** The places that the pages of one app family know by their module tokens. */
export type PlaceFamily = readonly Place[];

/** The place whose module token is exactly this text. */
export const placeForModuleUrl = (family: PlaceFamily, moduleToken: string): Place | undefined =>
  family.find((place) => place.module === moduleToken);
