/** The address of a picture that shows its name. */
export const cityPicture = (name: string, width = 690, height = 300): string =>
  `/city-pictures/${width}x${height}/${name}.svg`;
