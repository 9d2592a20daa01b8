/** A yes or no that the server writes as a letter. */
export interface YNEnum {
  readonly code: 0 | 1;
  readonly descrip: string;
  readonly flag: boolean;
}

export const YNEnum = {
  fromString: (text: string | undefined): YNEnum =>
    text === 'Y' ? { code: 1, descrip: '是', flag: true } : { code: 0, descrip: '否', flag: false },
};
