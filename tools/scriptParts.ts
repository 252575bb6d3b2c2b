// Plain scripts know no import(…), which documents in files could not use either. Both parts come as modules that say
// "exports" and "require".

/**
 * A script that loads its later part from beside itself, once it is needed. One that failed to load is tried anew. A page
 * that is open while the city gets a newer build finds none, and not one that fits others.
 */
export const pagePart = (code: string, version: string): string => `
(function (exports, address) {
  let part;
  const require = () => part ||= new Promise((done, fail) => {
    const script = document.createElement('script');
    script.src = address.replace(/js$/, '${version}.js');
    script.onload = () => done(laterPart(exports));
    script.onerror = () => { part = undefined; fail(Error(script.src)) };
    document.head.append(script);
  });
  ${code}
})({}, document.currentScript.src)`;

/** The later part uses the modules of the page that has loaded it. */
export const laterPart = (code: string): string => `
var laterPart = function (page) {
  const exports = {}, require = () => page;
  ${code}
  return exports;
}`;
