const refused = ['javascript:', 'data:', 'blob:', 'file:', 'vbscript:', 'about:'];

/** Opens a web or app address outside the client. Refuses addresses that could run code inside it. */
export const openUrl = async (address: string) => {
  const { protocol, href } = new URL(address);
  if (refused.includes(protocol)) throw new Error('an address that is not opened');
  if (globalThis.Capacitor?.isNativePlatform()) {
    const { AppLauncher } = await import('@capacitor/app-launcher');
    const { completed } = await AppLauncher.openUrl({ url: href });
    if (!completed) throw new Error('no application opens the address');
    return;
  }
  window.open(href, '_blank', 'noopener,noreferrer');
};
