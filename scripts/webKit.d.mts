export const findMissingForWebKit: () => readonly string[];
