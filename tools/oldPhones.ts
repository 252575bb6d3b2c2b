// What the oldest phones lack: Android's WebView 88 and Safari 15.4. Newer syntax is written out by the build, and types
// know what the language had by then, but not what browsers had. Whoever has a new phone would notice nothing: what we
// have come across stands here, and more of it belongs here.

const SCRIPTS = [
  // Looks behind in a regular expression: these stop the whole script.
  /\(\?<[=!]/,
  /\.at\(-/,
  /\.(findLast|findLastIndex|toReversed|toSorted|toSpliced|randomUUID)\b/,
  /\.(checkVisibility|requestSubmit|showPicker|(show|hide|toggle)Popover)\b/,
  /\b(structuredClone|requestIdleCallback)\(/,
  /\b(Object\.(hasOwn|groupBy)|Map\.groupBy|Array\.fromAsync|Promise\.(try|withResolvers))\b/,
  /\b(AbortSignal\.(abort|any|timeout)|URL\.(canParse|parse))\b/,
  // To set these changes nothing there: only the attributes do.
  /\.(inert|role)=[^=]/,
];

const STYLES = [
  // Nested rules.
  /(^|[{};])[^@{};]+\{[^{};]*\{/,
  /[{;][\w-]+:[^{};]*;[^{};]*\{/,
  /@(container|layer|property|scope|starting-style)\b/,
  /@media[^{]*[<>]/,
  // In :is() what is unknown does no harm.
  /(?<!:is\([^{]*):has\(/,
  /[{;](translate|rotate|scale):/,
  /overflow(-[xy])?:[^;}]*\bclip\b/,
  /(align-\w+|justify-content): ?(start|end)\b/,
  /\d[dls]v(h|w|min|max)\b/,
  /\b(color|color-mix|hwb|lab|lch|light-dark|oklab|oklch)\(/,
];

/** What stands behind "@supports" is left out where it is unknown. */
const SUPPORTS = /@supports[^{]*\{([^{}]*\{([^{}]*\{[^{}]*\})*[^{}]*\})*[^{}]*\}/g;

function refuse(text: string, lacking: RegExp[]): void {
  for (const each of lacking) {
    const found = each.exec(text);
    if (found) throw new Error(`Old phones don't know this: ${text.slice(found.index, found.index + 80)}`);
  }
}

export const checkScript = (script: string): void => refuse(script, SCRIPTS);

/** Takes styles without comments and indentation. */
export const checkStyles = (styles: string): void =>
  refuse(styles.replace(/\$\{[^}]*\}/g, '0').replace(SUPPORTS, ''), STYLES);
