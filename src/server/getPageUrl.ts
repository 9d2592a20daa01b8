/** The address of a page on the server of `base`, without the path of `base`. */
export const getPageUrl = (base: string, path: string): string => new URL(base).origin + path;
