/** Runs something again and again while no other page covers this one. Gives what ends it. */
export function repeatInFront(run: () => void, everyMs: number): () => void {
  const end = new AbortController();
  let timer: ReturnType<typeof setInterval>;
  const stop = () => clearInterval(timer);
  const start = () => {
    stop();
    timer = setInterval(run, everyMs);
  };
  document.addEventListener('pause', stop, end);
  document.addEventListener('resume', start, end);
  end.signal.addEventListener('abort', stop);
  start();
  return () => end.abort();
}
