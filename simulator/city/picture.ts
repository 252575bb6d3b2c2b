import { escapeText } from '../../tools/escapeText';
import type { City } from './answer';

const PATH = '/city-pictures/';

/** The address of a picture that shows a title, for everything in the city that needs one. */
export const picture = (city: City, title: string, width: number, height: number): string =>
  `${city.url}${PATH}${width}x${height}/${encodeURIComponent(title)}.svg`;

/** Draws the picture of an address; the same title always gets the same colours. */
export function drawPicture(pathname: string): string {
  const [size = '', name = ''] = pathname.slice(PATH.length).split('/');
  const [width = 100, height = 100] = size.split('x').map(Number);
  const title = decodeURIComponent(name).replace(/\.svg$/, '');
  const hue = [...title].reduce((sum, character) => sum + character.codePointAt(0)! * 7, 190) % 360;
  const fontSize = Math.min(height * 0.26, (width * 0.8) / Math.max(title.length, 1));
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}">
<linearGradient id="sky" x2="1" y2="1">
<stop stop-color="hsl(${hue} 75% 62%)"/><stop offset="1" stop-color="hsl(${hue + 35} 80% 74%)"/>
</linearGradient>
<rect width="100%" height="100%" fill="url(#sky)"/>
<circle cx="${width * 0.88}" cy="${height * 0.2}" r="${height * 0.42}" fill="#fff" opacity=".16"/>
<circle cx="${width * 0.1}" cy="${height * 1.02}" r="${height * 0.5}" fill="#fff" opacity=".12"/>
<text x="50%" y="50%" fill="#fff" font-family="sans-serif" font-weight="600" font-size="${fontSize}" text-anchor="middle" dominant-baseline="central">${escapeText(title)}</text>
</svg>`;
}
