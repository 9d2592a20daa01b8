import { createHash } from 'node:crypto';
import { expect, it } from 'vitest';
import { PlayModeData } from './PlayModeData';

/** JSON with sorted keys, so that only the content counts. */
const canonical = (value: unknown): string =>
  JSON.stringify(value, (_, part) =>
    part && typeof part === 'object' && !Array.isArray(part)
      ? Object.fromEntries(Object.entries(part).sort(([a], [b]) => (a < b ? -1 : 1)))
      : part,
  );

/*
 * The catalogues must match the server's bar for bar, since odds and bets refer to these codes and texts. After a
 * change on both sides, update the digest here.
 */
it.each([
  ['SSC', '90c06dbd654876072447f01a822b60a5020ba1f191927684316bfe16bb8ea5d4'],
  ['lhpl5', '90c06dbd654876072447f01a822b60a5020ba1f191927684316bfe16bb8ea5d4'],
  ['qxssc', '7e455927e18544f51760ec1855bae886d571e53ffadc60a5648f967f99a1b617'],
  ['pl5', '7e455927e18544f51760ec1855bae886d571e53ffadc60a5648f967f99a1b617'],
  ['HK6', 'd11879267ce6f0dfb2610375955e2cf68358b0e20f69cf7794e9655b84ea8bb0'],
  ['amhk6', 'eb9500a4935b9823335df947658b897a323870c843d4fce486686dda19ccdfbd'],
  ['wfhk6', '31d61378cd9f24ddb35b83bee550a49fef880db012a9f75c1e9466ad29e687b1'],
  ['B11x5', '7842f33e5d1441422ffe6c9b1072cae4383ddaa5e7e7f87408e6ee0c8941f44c'],
  ['wf11x5', '07310b7efafff718d006d15a46805668457419be4ca9d4bdbb9720b1888d71aa'],
  ['FC3D', 'e9cb9a4b4ecbbd6bd31654ce49db8cc1bacbe751be512fc34687a8fce34595ec'],
  ['fc3d1', 'b0cc3ed5737c22a4ef2c3ebde5306934571e003b215f8fb9dd6fc75b3eb7bead'],
  ['K3', '402985148216ca5343de7138a74334000be426e743f0e6b53a2a16b0fec6d342'],
  ['PK10', '6e1f9887f5e16da1cffaa3df3c52dcc5feec49f4849a5e3fbad9ac159a112c9f'],
  ['B28', 'a6ba4ad7cb30a62e3c1f3e541cb07b7f6ef1d396a4e765baaa11b1c1c1be07aa'],
] as const)('has the complete catalogue %s', async (name, digest) => {
  const catalogue = await PlayModeData[name].load();
  expect(createHash('sha256').update(canonical(catalogue)).digest('hex')).toBe(digest);
});
