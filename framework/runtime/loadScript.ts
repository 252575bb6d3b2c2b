import { withValues } from './withValues';
/** Loads a plain script, such as an outside service's. */
export const loadScript = (address: string): Promise<void> =>
  new Promise((resolve, reject) => {
    const script = withValues(document.createElement('script'), { src: address });
    script.onload = () => resolve();
    script.onerror = reject;
    document.head.append(script);
  });
