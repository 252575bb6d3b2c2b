/** How the user's sex is called, by the user record's values. */
export const SEX_LABELS: Record<string, string> = { 1: '男', 2: '女' };
