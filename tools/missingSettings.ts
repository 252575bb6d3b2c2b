import * as complete from '../deployment/simulatedCity';

/** The names of the settings that an operator's file lacks, such as "deployment.serviceTel". */
export function missingSettings(settings: Record<string, unknown>, form: object = complete): string[] {
  return Object.entries(form).flatMap(([name, value]) => {
    const own = settings[name];
    if (own === undefined) return [name];
    if (typeof value !== 'object' || Array.isArray(value)) return [];
    return missingSettings(own as Record<string, unknown>, value).map((key) => `${name}.${key}`);
  });
}
