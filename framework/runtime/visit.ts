/** The time in which the page is in front. Being shown again starts a new visit. */
export const visit = {
  /** Nobody looks at a covered page: it is silent. The phone may load it anew as such. */
  isSeen: document.visibilityState === 'visible',
  wentBack: false,
};
