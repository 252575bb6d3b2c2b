/** Whether a browser has loaded this page anew for somebody who came back to it. */
export function hasComeBack(): boolean {
  const [arrival] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[];
  return arrival?.type === 'back_forward';
}
