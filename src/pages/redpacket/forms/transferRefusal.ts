/** Shown to members whose grade may not send money. */
export const transferRefusal = '对不起，您暂时无法使用此功能，如有疑问请联系客服';
