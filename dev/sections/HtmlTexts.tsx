/*
 * Renders one piece of HTML with nested lists, inline styles, a link, a quotation and preformatted
 * text through HtmlText.
 */
import { HtmlText } from '../../src/ui/html/HtmlText';

/**
 * The last line starts at the margin on purpose: pre keeps white space, so indenting it would move
 * the text.
 */
const remark = `
  <h3>动态验证码说明</h3>
  <p>动态验证码每 <b>30 秒</b> 更换一次，请在<span style="color: #d9001b">有效时间内</span>输入。<small>过期后请等待下一组。</small></p>
  <ol>
    <li>打开验证器，点<mark>添加账户</mark>；</li>
    <li>扫描二维码，或输入密钥：
      <ul>
        <li>密钥区分大小写 <code>JBSWY3DPEHPK3PXPJBSWY3DPEHPK3PXP</code></li>
        <li>请把密钥抄写在<u>安全的地方</u></li>
      </ul>
    </li>
    <li>输入显示的 6 位数字。</li>
  </ol>
  <hr>
  <blockquote>客服人员<strong>不会</strong>向您索取验证码。</blockquote>
  <p style="text-align: center; font-size: 18px">每天 24 小时<sup>①</sup>在线，H<sub>2</sub>O</p>
  <p style="line-height: 2">详情见 <a href="https://example.com">帮助中心</a>，<q>安全第一</q>，<del>旧规则</del> <i>已停用</i>。</p>
  <center>谢谢</center>
  <pre>周一至周五  09:00
周末        10:00</pre>`;

export const HtmlTexts = () => <HtmlText html={remark} />;
