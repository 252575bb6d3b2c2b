import { escapeText } from './escapeText';

/** The file in which pages look up what users read for a result code. */
export const errorTextsFile = (texts: Readonly<Record<string, string>>): string => `<?xml version="1.0"?>
<properties>
${Object.entries(texts)
  .map(([code, text]) => `  <entry key="${escapeText(code)}">${escapeText(text)}</entry>`)
  .join('\n')}
</properties>
`;
