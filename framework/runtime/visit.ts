/** The time in which the page is in front. Being shown again starts a new visit. */
export const visit = {
  /** Nobody looks at a covered page: it is silent. */
  isSeen: true,
  wentBack: false,
};
