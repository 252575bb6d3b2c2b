/** The target, after it got the values: Object.assign() that knows the target's names and types. */
export const withValues = <Target extends object>(target: Target, values: Partial<NoInfer<Target>>): Target =>
  Object.assign(target, values);
