/** What the operator wants users to read for a result code. */
interface ErrorText {
  key: string;
  text: string;
}

/** The operator's texts; none when the file cannot be read. */
export const errorTexts = (file: string): Promise<ErrorText[]> =>
  new Promise((done) => {
    // A shell may open pages as files, and fetch reads none.
    const request = new XMLHttpRequest();
    request.open('GET', file);
    request.overrideMimeType('text/xml');
    request.onloadend = () => {
      const entries = request.responseXML?.querySelectorAll('[key]') ?? [];
      done(
        [...entries].map((entry) => ({ key: entry.getAttribute('key')!, text: entry.textContent.trim() })),
      );
    };
    request.send();
  });
