// Layout scaling: one rem is a tenth of the viewport's width.
const root = document.documentElement;
const scale = () => {
  root.style.fontSize = `${root.clientWidth / 10}px`;
};
root.dataset.dpr = String(Math.min(3, Math.max(1, Math.floor(window.devicePixelRatio || 1))));
scale();
addEventListener('resize', scale);
addEventListener('pageshow', scale);
