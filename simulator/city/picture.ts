import type { icons } from 'lucide';
import { escapeText } from '../../tools/escapeText';

/** What can be drawn above a title. */
export type Drawing = keyof typeof icons;

const PATH = '/city-pictures/';

/** The address of a picture that shows a title, for everything in the city that needs one. */
export const picture = (
  city: { readonly url: string },
  title: string,
  width: number,
  height: number,
  drawing?: Drawing,
): string =>
  `${city.url}${PATH}${width}x${height}/${drawing ? `${drawing}/` : ''}${encodeURIComponent(title)}.svg`;

/** Draws the picture of an address; the same title always gets the same colours. */
export async function drawPicture(pathname: string): Promise<string> {
  const [size = '', ...names] = pathname.slice(PATH.length).split('/');
  const [width = 100, height = 100] = size.split('x').map(Number);
  const title = decodeURIComponent(names.pop() ?? '').replace(/\.svg$/, '');
  const icon = await iconMarkup(names[0]);
  const hue = [...title].reduce((sum, character) => sum + character.codePointAt(0)! * 7, 190) % 360;
  // Goods stand side by side: theirs are quieter.
  const colour = icon ? 38 : 78;
  const fontSize = Math.min(height * (icon ? 0.1 : 0.26), (width * 0.8) / Math.max(title.length, 1));
  const side = Math.min(width, height) * 0.46;
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}">
<linearGradient id="sky" x2="1" y2="1">
<stop stop-color="hsl(${hue} ${colour}% 62%)"/><stop offset="1" stop-color="hsl(${hue + 35} ${colour}% 74%)"/>
</linearGradient>
<rect width="100%" height="100%" fill="url(#sky)"/>
<circle cx="${width * 0.88}" cy="${height * 0.2}" r="${height * 0.42}" fill="#fff" opacity=".16"/>
<circle cx="${width * 0.1}" cy="${height * 1.02}" r="${height * 0.5}" fill="#fff" opacity=".12"/>
<svg x="${(width - side) / 2}" y="${height * 0.2}" width="${side}" height="${side}" viewBox="0 0 24 24" fill="none" stroke="#fff" stroke-width="1.2" stroke-linecap="round" stroke-linejoin="round">${icon}</svg>
<text x="50%" y="${icon ? 80 : 50}%" fill="#fff" font-family="sans-serif" font-weight="600" font-size="${fontSize}" text-anchor="middle" dominant-baseline="central">${escapeText(title)}</text>
</svg>`;
}

/** There are thousands of icons: they are loaded when the first is wanted. */
async function iconMarkup(name: string | undefined): Promise<string> {
  if (!name) return '';
  const { icons } = await import('lucide');
  const shapes = icons[name as Drawing] ?? [];
  return shapes
    .map(([tag, attributes]) => {
      const pairs = Object.entries(attributes).map(([key, value]) => `${key}="${value}"`);
      return `<${tag} ${pairs.join(' ')}/>`;
    })
    .join('');
}
