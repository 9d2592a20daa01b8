/** Replaces each "{name}" with its value, one name at a time: a value may contain a later placeholder. */
export const fillPlaceholders = (
  template: string,
  values: Readonly<Record<string, string | undefined>>,
): string =>
  Object.entries(values).reduce(
    (text, [name, value]) => text.replaceAll(`{${name}}`, () => value ?? ''),
    template,
  );
