/** Puts values in the place of "{name}", one name after the other: a value may itself hold a later name. */
export const fillPlaceholders = (
  template: string,
  values: Readonly<Record<string, string | undefined>>,
): string =>
  Object.entries(values).reduce(
    (text, [name, value]) => text.replaceAll(`{${name}}`, () => value ?? ''),
    template,
  );
