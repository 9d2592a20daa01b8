// @vitest-environment jsdom
import { expect, it } from 'vitest';
import { mount } from '../../testing/mount';
import { cleanTree } from './cleanTree';
import { HtmlView } from './HtmlView';
import { readTree, type StyledElement, type TreeOptions } from './readTree';

/** A tree in one line: p['a', b['c']]. */
const outline = (node: StyledElement | string): string =>
  typeof node === 'string'
    ? JSON.stringify(node)
    : `${node.marker ?? node.name}[${node.children.map(outline).join(' ')}]`;

const outlineBody = (html: string, options?: TreeOptions) =>
  cleanTree(readTree(html, options)).children.map(outline).join();

it.each<[html: string, tree: string, options?: TreeOptions]>([
  ['a<br>b', 'body["a" "b"]'],
  ['<title>t</title><p>a<!-- b --></p><table><tr><td>c</table>', 'body[p["a"]]'],
  ['<p>\n  a \t<b> b</b></p>', 'body[p[" a " b["b"]]]'],
  ['<p>a</p>\n<p> </p>\n<i>b</i> <i>c</i>', 'body[p["a"] p[] i["b"] " " i["c"]]'],
  ['<pre>a\n  b</pre>', 'body[pre["a\\n  b"]]'],
  [
    '<ol><li>a</li><li>b<ul><li>c</li></ul><ol><li>d</li></ol></li><li>e</li></ol><li>f</li>',
    'body[ol[1.["a"] 2.["b" ul[•["c"]] ol[1.["d"]]] 3.["e"]] •["f"]]',
  ],
  ['<q>a<q>b</q></q>', 'body[q["\\"" "a" q["b"] "\\""]]'],
  ['a<b style="display: none">b </b> c', 'body["a" " c"]'],
  ['<constructor>a</constructor><font color="red">b</font>', 'body[font["b"]]'],
  ['<p>a</p>b', 'body["b"]', { blacklistedElements: ['p'] }],
])('cleans %s', (html, tree, options) => {
  expect(outlineBody(html, options)).toBe(tree);
});

it("prefers styles of selectors to attributes, and those to the tag's own", () => {
  const { children } = readTree('<mark style="color: red; font-weight: bold">a</mark>', {
    style: { mark: { fontWeight: 300 }, body: { margin: 0 } },
  });
  const [body] = children;
  expect(body).toMatchObject({
    style: { margin: 0 },
    children: [{ style: { color: 'red', fontWeight: 300, backgroundColor: 'transparent' } }],
  });
});

it('renders only the words of a hostile text', async () => {
  const { place } = await mount(
    <HtmlView
      html={`<body onload="x()"><script>x()</script><a href="javascript:x()" onclick="x()">甲</a>
          <img src="x" onerror="x()"><form action="/x"><input name="password"></form><iframe src="/x"></iframe>
          <p style="position: fixed; background: url(/x); color: url(/x); font-family: 'y; top: 0'">乙</p>
          <svg><script>x()</script></svg>${'<div>'.repeat(1000)}丙`}
    />,
  );
  expect(place.textContent?.replace(/\s+/g, '')).toBe('甲乙丙');
  for (const element of place.querySelectorAll('*')) {
    expect(['DIV', 'SPAN']).toContain(element.tagName);
    expect(['', 'class', 'style', 'class,style']).toContain(element.getAttributeNames().join());
  }
  expect(place.innerHTML).not.toMatch(/url|fixed|top/);
});
