/** The address of a page on the same server as `base`, whose own path is dropped. */
export const getPageUrl = (base: string, path: string): string => new URL(base).origin + path;
